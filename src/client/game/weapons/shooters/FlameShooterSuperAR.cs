namespace Game;

/// <summary>The flame of a boss, which turns red while the boss mends itself.</summary>
public sealed class FlameShooterSuperAR : FlameShooter
{
    protected override float burnTime => durationBuffed;

    public override void OnBuffChange()
    {
        base.OnBuffChange();
        if (m_MyFlamer == null) return;
        var isMending = _myUnit!.buffList.Get("BossRestoreHp") is not null;
        m_MyFlamer.SetColor(isMending ? new Color(1, 0, 0, 1) : Common.factions[_myUnit.faction].mainColor);
    }
}
