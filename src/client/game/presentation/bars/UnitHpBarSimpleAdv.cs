namespace Game;

/// <summary>The small bars of ordinary ships: hull and shield.</summary>
public sealed class UnitHpBarSimpleAdv : ShieldedHpBar
{
    protected override Vector3 OffsetFrom(Vector3 extents, int playerTurretPos) => new(-145 - extents.x, extents.y + 95);
}
