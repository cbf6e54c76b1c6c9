namespace Game;

/// <summary>Base of what follows the display level for as long as it is enabled.</summary>
public abstract class DisplayEffectLevelSwitch : Component, IDisplayEffectLevelChangeObserver
{
    public abstract void OnLevelChange(DisplayEffectLevel level);

    protected override void OnEnable() => SystemOptionHelper.RegisterDisplayEffectLevelChangeObserver(this);
    protected override void OnDisable() => SystemOptionHelper.RemoveDisplayEffectLevelChangeObserver(this);
}
