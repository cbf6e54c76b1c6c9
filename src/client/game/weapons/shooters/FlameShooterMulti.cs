/*
 * Mounts up to one RangeFlamer per fire point at the start of a battle, then starts and ends them
 * all together.
 */
namespace Game;

/// <summary>Throws a flame from each fire point.</summary>
public sealed class FlameShooterMulti : WeaponDPC
{
    private RangeFlamer[] m_MyFlamers = [];

    protected override void OnStart()
    {
        if (!isInBattle) return;
        // OfType drops the nulls of flames that couldn't be made.
        m_MyFlamers = [.. Mount<RangeFlamer>("Flamer", _firePoints.Count, flamer => flamer.Init(_myUnit!)).OfType<RangeFlamer>()];
        base.OnStart();
    }

    protected override bool FireImp()
    {
        foreach (var flamer in m_MyFlamers) flamer.Attack(_attackInfoBuffed!, durationBuffed, _weaponInfo!.attackArc);
        return m_MyFlamers.Length > 0;
    }

    /// <summary>
    /// The first stands for all, as they start together with equal duration.
    /// </summary>
    protected override bool IsCastingBreakOff() => !m_MyFlamers[0].IsAttacking();

    protected override void StopFireImp()
    {
        foreach (var flamer in m_MyFlamers) flamer.EndAttack();
    }
}
