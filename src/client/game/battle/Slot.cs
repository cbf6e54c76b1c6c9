namespace Game;

/// <summary>A place on a part's model into which another part fits.</summary>
public class Slot : Component
{
    [Authored] public PartSub slotEnable = PartSub.WeaponLight;
    [Authored] public SlotShowPosition showPosition;

    /// <summary>The middle of the arc in degrees.</summary>
    [Authored] public float rotate;

    /// <summary>The width of the arc.</summary>
    [Authored] public float range = 90;

    [Authored] public bool isStarUpUnlock;
    [Authored] public bool isLevelUpUnlock;
    [Authored] public int starRequire;
    [Authored] public int levelRequire;
    public Part? partPlugin;

    /// <summary>Whether it is open on a part of this star and level.</summary>
    public bool IsUnlock(int star, int level) =>
        (!isStarUpUnlock && !isLevelUpUnlock) || (isStarUpUnlock && star >= starRequire) || (isLevelUpUnlock && level >= levelRequire);

    public bool ShowInLayer(SlotLayer slotLayer) => throw new NotImplementedException();
    public void ShowRange() => throw new NotImplementedException();
    public void HideRange(bool fade) => throw new NotImplementedException();
}
