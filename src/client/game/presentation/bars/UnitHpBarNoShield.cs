/*
 * Fits a hull-only bar to a building by asking TurretLayout for both the stretch of the hull gauge
 * and the offset, from the unit's extents and turret slot.
 */
namespace Game;

/// <summary>The bar of towers, bases and turrets: the hull alone.</summary>
public sealed class UnitHpBarNoShield : UnitHpBarBase
{
    protected override bool isOnBuilding => true;

    public override IUnitHpBar Init(Unit unit, int playerTurretPos = -1)
    {
        _gnHp.stretch = TurretLayout.Apply(panel, unit.bound.extents, playerTurretPos, iconHp);
        return base.Init(unit, playerTurretPos);
    }

    protected override Vector3 OffsetFrom(Vector3 extents, int playerTurretPos) => TurretLayout.OffsetFrom(extents, playerTurretPos);
}
