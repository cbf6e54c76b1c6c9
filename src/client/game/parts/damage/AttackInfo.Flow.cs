namespace Game;

/// <content>What happens when the attack reaches its target.</content>
public sealed partial class AttackInfo
{
    public void AttackOn(TargetPick pick, Vector3 attackFromPos, Unit? fromUnit, int fromFaction, IDamageSource? damageSource) =>
        AttackOn(pick, attackFromPos, fromUnit, Const.NONE_EFFECT, fromFaction, default, damageSource);

    public void AttackOn(
        TargetPick pick, Vector3 attackFromPos, Unit? fromUnit, string hitEffectName, int fromFaction, IDamageSource? damageSource) =>
        AttackOn(pick, attackFromPos, fromUnit, hitEffectName, fromFaction, default, damageSource);

    /// <summary>Runs the hooks of both sides and passes the damage through shield, armour and hull.</summary>
    public void AttackOn(
        TargetPick pick, Vector3 attackFromPos, Unit? fromUnit, string hitEffectName, int fromFaction, Color hitEffectColor,
        IDamageSource? damageSource)
    {
        if (hs == 0) CalcF();
        var hit = new AttackHit(pick, attackFromPos, fromUnit, damageSource, hitEffectName, fromFaction, hitEffectColor);
        if (pick.isNone) hit.ShowEffect();
        else if (!IsIgnore(pick.ownUnit!) && RunHooks(pick, attackFromPos, fromUnit, damageSource) is { } info) hit.Run(info);
    }

    /// <summary>Returns the record that tells the damage of this hit; null when there is none.</summary>
    private AttackInfo? RunHooks(TargetPick pick, Vector3 attackFromPos, Unit? fromUnit, IDamageSource? damageSource)
    {
        var target = pick.ownUnit!;
        var tellsAttacker = triggerAttackOnEffect && fromUnit != null && fromUnit.isAlive && fromUnit.buffList.hasAttackOnEffect;
        var tellsTarget = triggerAttackByEffect && target.buffList.hasAttackByEffect;
        var info = this;
        var oldAttack = attack;
        if (tellsAttacker || tellsTarget)
        {
            if (infoAE is null) _GenEffectInfo();
            info = infoAE!;
            MiniCopyTo(info);
        }
        if (tellsAttacker) fromUnit!.buffList.OnAttackOn(pick, attackFromPos, this, info, damageSource);
        if (tellsTarget && target.buffList.OnAttackBy(fromUnit, pick, attackFromPos, this, info, damageSource)) return null;
        if (info.attack > 0) return info;
        KestLog.Error($"info.attack<=0, oldAttack={Numbers.Text(oldAttack)},{NamesOfBuffs(fromUnit)}");
        return null;
    }

    /// <summary>For errors: one of them may have spoilt the record.</summary>
    internal static string NamesOfBuffs(Unit? unit) =>
        unit == null ? "" : string.Concat(unit.buffList.buffs.Select(buff => buff.buffName + ","));
}
