namespace Game;

/// <summary>A boss that holds a line before the middle of the field and calls others in waves.</summary>
public sealed class QXUnitAI_Boss2a : QXUnitAI_Summoner
{
    private const float cycle = 8, summonTime = 3;

    private float t1;

    protected override bool isBoss => true;
    protected override bool hasBossMusic => true;

    public override bool CmdUpdate_FreeAttack(Cmd cmd, bool firstIn) => StandAndFire(Detect() != null);

    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        t1 = (t1 + Time.step) % cycle;
        if (t1 < summonTime) _Summon();
        if (!IsNearHome(bossKeepMoveDis) && Detect() != null) return StandAndFire(true);
        unit.Fire(FireControl.Release);
        if (IsFrontOf(holdLine, 0)) Halt();
        else Advance();
        return true;
    }

    private Unit? Detect() => m_AttackTargetUnit = DetectTarget(m_AttackTargetUnit, attackDistance);
}
