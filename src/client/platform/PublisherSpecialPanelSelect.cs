namespace Game;

/// <summary>Shows, where the channel wants a notice, the child that is named after its publisher, or else the first.</summary>
public sealed class PublisherSpecialPanelSelect : Component
{
    /// <summary>The channel's setting that switches the notice on.</summary>
    [Authored] public string appConfigName = "ChHealthGameAdvice";

    protected override void OnStart() => StartRoutine(Select());

    private IEnumerator<Wait> Select()
    {
        yield return Wait.Until(() => KestAppTool.cfg.isLoaded);
        if (KestAppTool.GetAppConfigBool(appConfigName)) ShowVariant(KestAppTool.publisherName);
        else sceneObject.SetActive(false);
    }

    private void ShowVariant(string publisher)
    {
        var variants = sceneObject.children;
        foreach (var variant in variants) variant.SetActive(variant.name == publisher);
        if (variants.Count > 0 && !variants.Any(variant => variant.activeSelf)) variants[0].SetActive(true);
    }
}
