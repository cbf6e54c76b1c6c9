namespace Game;

/// <summary>Throws one flame at whatever lies in its arc; buffs don't make it burn longer.</summary>
public class FlameShooter : WeaponDPCAR
{
    protected RangeFlamer? m_MyFlamer;

    protected virtual float burnTime => duration;

    protected override void OnStart()
    {
        if (!isInBattle) return;
        m_MyFlamer = Mount<RangeFlamer>("Flamer", 1, flamer => flamer.Init(_myUnit!)).FirstOrDefault();
        base.OnStart();
    }

    protected override bool FireImp()
    {
        if (m_MyFlamer == null) return false;
        m_MyFlamer.Attack(_attackInfoBuffed!, burnTime, _weaponInfo!.attackArc);
        return true;
    }

    protected override bool IsCastingBreakOff() => !m_MyFlamer!.IsAttacking();
    protected override void StopFireImp() => m_MyFlamer!.EndAttack();
}
