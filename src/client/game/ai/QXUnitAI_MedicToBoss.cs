namespace Game;

/// <summary>Follows a boss and heals it by a beam; without one it looks for another.</summary>
public sealed class QXUnitAI_MedicToBoss : QXUnitAI
{
    private const float interval = 0.5f;

    /// <summary>The medic may fall back so far behind its boss.</summary>
    private const float farthest = 500;

    private Unit? boss;
    private float timer;

    private SkillMedicLinkToBoss? skill => unit.skillList.Get("MedicLinkToBoss") as SkillMedicLinkToBoss;

    /// <summary>By its name this medic would be a boss, and the tally of a mission's bosses would overflow.</summary>
    protected override bool isBoss => false;

    public void SetBoss(Unit boss)
    {
        this.boss = boss;
        if (skill is { } link) link.boss = boss;
    }

    protected override void OnInit()
    {
        boss = null;
        timer = 0;
    }

    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        FindBoss();
        if (boss != null && boss.isAlive) return StopOrGoOn(!IsBackOf(boss.position.y, -farthest));
        var ship = DetectTarget(m_AttackTargetUnit, attackDistance);
        m_AttackTargetUnit = ship.Living() ?? CanAttckEnemyBaseOrTurret();
        return StopOrGoOn(ship == null);
    }

    /// <summary>Takes the last boss in the list of its side to follow; its beam stays with the one that it was given.</summary>
    private void FindBoss()
    {
        timer -= Time.step;
        if (timer > 0) return;
        timer = interval;
        if (hasBossInReach) return;
        for (var node = UnitManager.GetUnits(unit.playerId).First; node is not null; node = node.Next)
            if (CanFollow(node.Value)) boss = node.Value;
    }

    private bool hasBossInReach =>
        boss != null && boss.isAlive && (skill is null || KestDir2D.DistanceLessThan(boss.position, unit.position, skill.radius));

    /// <summary>Medics of its own kind are named like bosses, but are none.</summary>
    private bool CanFollow(Unit other) => other.isAlive && other.name != unit.name && QXUtils.IsBoss(other);
}
