namespace Game;

/// <summary>Shows an object only at the richer display levels.</summary>
public sealed class DisplayEffectLevelObjectSwitch : DisplayEffectLevelSwitch
{
    [Authored] public SceneObject target = null!;

    /// <summary>The poorest level that shows it.</summary>
    [Authored] public DisplayEffectLevel levelRequire;

    public override void OnLevelChange(DisplayEffectLevel level) => target.SetActive(level <= levelRequire);
}
