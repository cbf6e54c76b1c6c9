/*
 * Fits the hull and shield gauges to a building, or to a player's turret when playerTurretPos is
 * zero or more, with TurretLayout giving place and length.
 */
namespace Game;

/// <summary>The bars of buildings with a shield.</summary>
public sealed class UnitHpBar : ShieldedHpBar
{
    private bool isTurret;

    protected override float deadHideTime => 0.25f;
    protected override bool isOnBuilding => true;

    public override IUnitHpBar Init(Unit unit, int playerTurretPos = -1)
    {
        isTurret = playerTurretPos >= 0;
        // Both bars share one factor: extents.x of 80 gives 1.6, 20 gives the minimum of 0.5, and
        // a turret gets 1.5.
        _gnHp.stretch = _gnShield.stretch = TurretLayout.Apply(panel, unit.bound.extents, playerTurretPos, iconHp, iconShield);
        return base.Init(unit, playerTurretPos);
    }

    protected override Vector3 OffsetFrom(Vector3 extents, int playerTurretPos) => TurretLayout.OffsetFrom(extents, playerTurretPos);

    protected override void WithoutShield() => HideShield();

    protected override void ShowIcon(bool works)
    {
        if (works || !isTurret) base.ShowIcon(works);
        else HideIcon();
    }
}
