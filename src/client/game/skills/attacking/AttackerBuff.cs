namespace Game;

/// <summary>Base of buffs that hear of the attacks of their unit and of the damage that these do.</summary>
public abstract class AttackerBuff : Buff
{
    protected override void OnNew()
    {
        SetKind(BuffGainType.Buf, BuffGetMode.SkillPassive);
        attackOnEffect = true;
    }

    /// <summary>Whether an attack comes from the part that carries its skill.</summary>
    protected bool IsOfOwnPart(AttackInfo info) => info.srcPart != null && info.srcPart == srcSkill?.part;
}
