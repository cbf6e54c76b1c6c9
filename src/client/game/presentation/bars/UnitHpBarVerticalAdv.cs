namespace Game;

/// <summary>Bars to the right of a unit, towards the middle of the field.</summary>
public sealed class UnitHpBarVerticalAdv : ShieldedHpBar
{
    protected override Color brokenColor => barShield.color;

    protected override Vector3 OffsetFrom(Vector3 extents, int playerTurretPos) => new(200, unit!.position.y < 0 ? 150 : -150);

    protected override void ShowIcon(bool works)
    {
        if (works) base.ShowIcon(true);
        else HideIcon();
    }
}
