namespace Game;

/// <summary>Lets the part of its skill hit harder where the target's hull is low.</summary>
public sealed class BuffAttackAddTHL : AttackerBuff
{
    [Attr("attackAddPercent")] public int attackAddPercent;
    [Attr("targetHpLessPerent")] public float targetHpLessPerent;

    public override void OnAttackOn(TargetPick target, Vector3 attackFromPos, AttackInfo info, AttackInfo infoAE,
        IDamageSource? damageSource)
    {
        var hit = target.ownUnit!;
        if (IsOfOwnPart(info) && hit.curHp < targetHpLessPerent * hit.hp / 100)
            infoAE.attack = Percent.Of(100 + attackAddPercent, info.attack);
    }
}
