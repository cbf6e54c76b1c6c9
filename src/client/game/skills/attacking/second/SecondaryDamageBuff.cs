namespace Game;

/// <summary>Base of buffs by which each hit of a part strikes the same point once more, a moment later.</summary>
public abstract class SecondaryDamageBuff(IDamageSource damageSource) : AttackerBuff
{
    private const float delay = 0.1f;

    /// <summary>Second hits that have landed, to be used again.</summary>
    private readonly Stack<SecondHit> spare = [];

    private readonly IDamageSource source = damageSource;

    /// <summary>Made at the first hit of each attachment.</summary>
    private AttackInfo? _attackInfo;

    protected abstract int AttackAfter(AttackInfo firstHit);
    protected abstract Unit? AttackerOf(Skill skill);

    protected override void OnInit() => _attackInfo = null;

    public override void OnAttackOn(TargetPick target, Vector3 attackFromPos, AttackInfo info, AttackInfo infoAE,
        IDamageSource? damageSource)
    {
        if (!IsOfOwnPart(info)) return;
        _attackInfo ??= MakeAttack(srcSkill!, AttackAfter(info));
        if (!spare.TryPop(out var hit)) hit = new SecondHit(this);
        hit.Plan(target, attackFromPos);
    }

    private AttackInfo MakeAttack(Skill skill, int attack)
    {
        var damageType = skill.attr.info.GetEnumCombin("damageType", DamageType.Normal);
        var info = new AttackInfo { attack = attack, damageType = damageType, srcBuff = this, srcSkill = skill };
        AntiListInfo.ApplyDefaultBase(info.antiList, damageType);
        info.CalcF();
        return info;
    }

    /// <summary>Has a pick of its own, as the weapon fills its one anew for the next hit.</summary>
    private sealed class SecondHit
    {
        private readonly SecondaryDamageBuff buff;
        private readonly TargetPick pick = new();
        private readonly Action land;
        private Vector3 from;

        internal SecondHit(SecondaryDamageBuff buff)
        {
            this.buff = buff;
            land = Land;
        }

        internal void Plan(TargetPick target, Vector3 attackFromPos)
        {
            target.CopyTo(pick);
            from = attackFromPos;
            Tweens.Call(delay, land).Unscaled();
        }

        private void Land()
        {
            if (buff._attackInfo is { attack: > 0, srcSkill: { } skill } info && skill.unit != null)
                info.AttackOn(pick, from, buff.AttackerOf(skill), skill.unit.faction, buff.source);
            pick.Clear();
            buff.spare.Push(this);
        }
    }
}
