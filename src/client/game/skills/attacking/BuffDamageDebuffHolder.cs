namespace Game;

/// <summary>Hands the debuff of its skill to each hull that the skill's part damages.</summary>
public sealed class BuffDamageDebuffHolder : AttackerBuff
{
    public override void OnDamageOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    {
        if (isValidAndWork && srcSkill is SkillAttackPassiveDebuff skill && IsOfOwnPart(info))
            CreateAndAdd(target.ownUnit, skill, skill.debuffName, BuffGetMode.Normal);
    }
}
