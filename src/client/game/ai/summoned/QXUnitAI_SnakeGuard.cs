/*
 * Moves the unit along a ring around its summoner's last known place. CmdUpdate_Stop does the
 * moving; the two attack commands run it first, then choose a target and fire. Once the summoner
 * is gone, only the motion goes on.
 */
namespace Game;

/// <summary>Circles its summoner, spins and fires; when the summoner is gone it circles the place where that was.</summary>
public sealed class QXUnitAI_SnakeGuard : QXUnitAI_Summoned
{
    private float radius = 500;
    private bool buildPosLeftOrRight;
    private Vector2 _lastSummonerPos;

    protected override void OnInit()
    {
        _lastSummonerPos = (summonerUnit.Living() ?? unit).position;
        if (summonerUnit != null) radius = summonerUnit.boundRadius * 1.5f;
    }

    public override bool CmdUpdate_FreeAttack(Cmd cmd, bool firstIn) => CmdUpdate_QXMove(cmd, firstIn);

    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        CmdUpdate_Stop(cmd, firstIn);
        if (!isSummonerThere) return true;
        m_AttackTargetUnit = DetectTarget2(m_AttackTargetUnit, attackDistance) ?? CanAttckEnemyBaseOrTurret();
        LockOn(m_AttackTargetUnit);
        unit.FireIf(m_AttackTargetUnit != null);
        return true;
    }

    public override bool CmdUpdate_Stop(Cmd cmd, bool firstIn)
    {
        if (isSummonerThere) _lastSummonerPos = summonerUnit!.position;
        // The side is read only on firstIn, so the sense of circling holds while the command runs
        // on.
        if (isSummonerThere && firstIn) buildPosLeftOrRight = isOnTheLeft;
        sceneObject.angle += Time.step * unit.engine.rotateSpeed;

        var outwards = (Vector2)sceneObject.position - _lastSummonerPos;
        var halfStep = Time.step * unit.engine.moveSpeed / 2;
        var heading = Angle.Of(outwards) + (buildPosLeftOrRight ? halfStep : -halfStep) / MathF.PI;
        // Closes on the ring by at most halfStep a frame: at 320 with radius 300 and halfStep 5,
        // it goes to 315.
        var distance = outwards.length + Math.Clamp(radius - outwards.length, -halfStep, halfStep);
        PlaceOnField(_lastSummonerPos + Angle.Direction(heading) * distance);
        return true;
    }
}
