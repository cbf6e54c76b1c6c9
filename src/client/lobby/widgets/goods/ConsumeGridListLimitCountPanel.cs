namespace Game;

/// <summary>A list of costs that has room for the first few only.</summary>
public class ConsumeGridListLimitCountPanel : ConsumeGridListPanel
{
    [Authored] public int maxCount = 3;

    /// <summary>Says that there are more.</summary>
    [Authored] public SceneObject goOtherConsumeHidden = null!;

    public override void Show(IReadOnlyList<IConsume>? consumes, Action<ConsumeGridPanel>? refreshCallback)
    {
        base.Show(consumes?.Take(maxCount).ToList(), refreshCallback);
        if (consumes is not null) goOtherConsumeHidden.SetActive(consumes.Count > maxCount);
    }
}
