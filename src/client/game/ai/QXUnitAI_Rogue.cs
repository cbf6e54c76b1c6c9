/*
 * Steers a unit that walks its lane until a short timer runs out, then teleports past the last
 * enemy. CmdUpdate_QXMove counts the timer and calls JumpBehind, which pushes the cast and a new
 * move and keeps the enemy in skillTarget. CmdUpdate_CastSkill waits for the teleport to end,
 * casts, and engages that enemy if it is within attackDistance. hasCast blocks a second jump until
 * the component is enabled again.
 */
namespace Game;

/// <summary>Jumps behind the last enemy of its lane, once in its life, and then fights from there.</summary>
public sealed class QXUnitAI_Rogue : QXUnitAI
{
    public const int SkillCast = 101;

    private const float behind = 150;

    /// <summary>In a lane battle it doesn't jump to enemies that are still so near to their base.</summary>
    private const float farHalf = 1500;

    private Unit? skillTarget;
    private float castReadyTimer = 0.5f;
    private float inMoveStateTimer;
    private bool hasCast;

    protected override void OnCreate()
    {
        base.OnCreate();
        RegCmd(SkillCast, CmdUpdate_CastSkill);
    }

    protected override void OnEnable() => hasCast = false;

    /// <summary>
    /// Gives 0 to 0.2 seconds, or 0.2 to 0.4 in a lane battle, which run down only during QXMove.
    /// </summary>
    protected override void OnInit() => castReadyTimer = KestRandom.Range(0f, 0.2f) + (QXBattle.isBattleQX ? 0.2f : 0);

    public override bool IsStartCruiseModeFreeAttack() => hasCast && inMoveStateTimer <= 5 && base.IsStartCruiseModeFreeAttack();

    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        castReadyTimer = MathF.Max(castReadyTimer - Time.step, 0);
        if (firstIn)
        {
            skillTarget = null;
            inMoveStateTimer = 0;
        }
        inMoveStateTimer += Time.step;
        // Comes before the isBusy check, so being busy doesn't delay the jump; returning false
        // ends this move for the pushed commands.
        if (!hasCast && castReadyTimer == 0 && LastEnemy() is { } last)
        {
            JumpBehind(last);
            return false;
        }
        if (isBusy) return true;
        m_AttackTargetUnit = DetectTarget2(m_AttackTargetUnit, attackDistance) ?? CanAttckEnemyBaseOrTurret();
        if (m_AttackTargetUnit != null) UnitAttack(m_AttackTargetUnit);
        else UnitMoveTo(laneEnd);
        return true;
    }

    private Unit? LastEnemy()
    {
        if (enemies?.Last is not { } node || !IsOnField(node.Value)) return null;
        var last = node.Value;
        var y = last.unit.sceneObject.position.y;
        // Multiplying by forward measures towards the enemy's side: with forward -1, y = -1600
        // gives 1600 and no jump, while exactly 1500 still allows it.
        return QXBattle.isBattleQX && y * forward > farHalf ? null : last.unit;
    }

    private void JumpBehind(Unit enemy)
    {
        PushCmd(SkillCast, 0);
        PushCmd(QXMove, 0);
        skillTarget = enemy;
        hasCast = true;
        var place = unit.sceneObject.position;
        var y = enemy.sceneObject.position.y + forward * behind;
        // MathF.Abs keeps the lower bound from exceeding the upper for either sign of moveEndPosY,
        // as Math.Clamp throws when they are swapped.
        if (QXBattle.isBattleQX) y = Math.Clamp(y, -MathF.Abs(moveEndPosY), MathF.Abs(moveEndPosY));
        else y += enemy.boundRadius;
        unit.Teleport(new Vector3(place.x, y, place.z), KestMath.Z(-unit.sceneObject.up, 1));
    }

    private bool CmdUpdate_CastSkill(Cmd cmd, bool firstIn)
    {
        if (unit.inTelport) return true;
        unit.skillList.Get("Rogue")?.Cast();
        if (skillTarget == null) skillTarget = DetectTarget2(null, attackDistance);
        if (skillTarget == null || !KestDir2D.DistanceLessThan(unit.position, skillTarget.position, attackDistance)) return false;
        m_AttackTargetUnit = skillTarget;
        Engage(skillTarget, advances: false);
        return false;
    }

    public override bool CmdUpdate_FreeAttack(Cmd cmd, bool firstIn)
    {
        if (!isBusy) Hunt(DetectTarget2(m_AttackTargetUnit, QXConst.battleAllSearchDis));
        return true;
    }
}
