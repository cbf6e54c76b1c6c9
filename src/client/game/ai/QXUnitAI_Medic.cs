namespace Game;

/// <summary>Marches with its lane and mends the shields of those around it; it stops for enemies, but doesn't fight them.</summary>
public sealed class QXUnitAI_Medic : QXUnitAI
{
    /// <summary>The medic casts for a friend this much inside of the skill's radius.</summary>
    private const float closeness = 0.9f;

    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        _CastSkill();
        return StopOrGoOn(SearchLane() != null);
    }

    public override bool CmdUpdate_FreeAttack(Cmd cmd, bool firstIn)
    {
        m_AttackTargetUnit = DetectTarget(m_AttackTargetUnit, QXConst.battleAllSearchDis);
        var isFar = m_AttackTargetUnit != null && !KestDir2D.DistanceLessThan(unit.position, m_AttackTargetUnit.position, attackDistance);
        unit.MoveTo(isFar ? KestMath.Z(m_AttackTargetUnit!.position, 1) : default);
        return true;
    }

    protected override void OnInit() => TakeOverSkill();

    /// <summary>From now on the skill waits until it is needed.</summary>
    private SkillMedicShield? TakeOverSkill()
    {
        if (unit.skillList.Get("MedicShield") is not SkillMedicShield skill) return null;
        skill.autoCast = false;
        return skill;
    }

    private void _CastSkill()
    {
        if (TakeOverSkill() is not { } skill || skill.GetSkillState() != SkillState.Ready) return;
        for (var node = friends?.Last; node is not null; node = node.Previous)
        {
            if (node.Value == this || !IsHurt(node.Value.unit, skill.radius * closeness)) continue;
            skill.Cast();
            return;
        }
    }

    private bool IsHurt(Unit friend, float distance) =>
        friend.shield != null && friend.shield.curHp < friend.shield.hp
            && KestDir2D.DistanceLessThan(friend.position, unit.position, distance);
}
