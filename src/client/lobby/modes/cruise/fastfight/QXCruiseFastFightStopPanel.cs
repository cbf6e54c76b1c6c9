namespace Game;

/// <summary>The row of the enemy at which a run of fast fights has stopped.</summary>
public sealed class QXCruiseFastFightStopPanel : Component
{
    [Authored] public Text textTitle = null!;

    public void Show(int idx)
    {
        textTitle.text = $"#{idx}";
        sceneObject.SetActive(true);
    }

    public void Hide() => sceneObject.SetActive(false);
}
