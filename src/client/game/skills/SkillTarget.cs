namespace Game;

/// <summary>What a skill is cast at.</summary>
public sealed class SkillTarget
{
    public SkillTargetType type;

    /// <summary>The target when it is one unit.</summary>
    public Unit? single;

    public bool DistanceCheck(Vector3 caster, float distance) =>
        type != SkillTargetType.SingleEnemy
            || (single != null && single.isAlive && (caster - single.position).lengthSquared < distance * distance);

    public void FromUnit(Unit unit)
    {
        if (type == SkillTargetType.SingleEnemy) single = unit;
    }

    public void Clear() => single = null;
}
