namespace Game;

/// <summary>One hit on its way through shield, armour and hull; what a layer lets through goes on to the next.</summary>
internal ref struct AttackHit(
    TargetPick pick, Vector3 from, Unit? attacker, IDamageSource? source, string effectName, int faction, Color effectColor)
{
    /// <summary>How far the attack may come from the side of a plate, seen from the unit's front.</summary>
    private const float sideAngle = 120;

    private AttackInfo info = null!;
    private int damage;

    /// <summary>The damage came through an earlier layer.</summary>
    private bool overflow;

    private bool crit;
    private bool effectShown;

    public void Run(AttackInfo info)
    {
        this.info = info;
        source?.OnAttackOn(pick);
        if (!PassShield() || (pick.unit == null && !IsPartAlive())) return;
        if (!info.armorIgnore && FindArmor() is { } armor && !PassArmor(armor)) return;
        var hull = pick.ownUnit!;
        Roll(hull.resistanceList);
        hull.TakeDamage(attacker, pick, from, info, crit, damage, overflow, source);
        ShowEffect();
    }

    private readonly bool IsPartAlive() => pick.part != null && pick.part.unit != null && pick.part.unit.isAlive;

    /// <summary>Tells whether something is left for the unit behind the shield.</summary>
    private bool PassShield()
    {
        var shield = pick.shield;
        if (shield == null || !shield.IsWork()) return true;
        if (!info.shieldIgnore)
        {
            Roll(shield.resistanceList);
            damage = shield.TakeDamage(attacker, pick, from, info, crit, damage, source);
            ShowEffect();
            if (damage < 1) return false;
            overflow = true;
        }
        pick.ToUnit();
        return true;
    }

    /// <summary>The plate in the way. Assembled units have one for each side, and a broken one leaves its side open.</summary>
    private readonly Armor? FindArmor()
    {
        var armors = pick.ownUnit!.armors;
        if (pick.unit != null) return armors is [var only, ..] ? only : null;
        var armor = armors[SideOf(pick.ownUnit)];
        return armor != null && armor.IsWork() ? armor : null;
    }

    /// <summary>0 for left and ahead, 1 for right, 2 for the back.</summary>
    private readonly int SideOf(Unit unit) => KestDir2D.Angle(from - unit.position, unit.up) switch
    {
        >= -sideAngle and <= 0 => 0,
        > 0 and < sideAngle => 1,
        _ => 2,
    };

    private bool PassArmor(Armor armor)
    {
        Roll(armor.resistanceList);
        damage = armor.TakeDamage(attacker, pick, from, info, crit, damage, overflow, source);
        ShowEffect();
        overflow = true;
        return damage > 0;
    }

    /// <summary>The first layer decides whether the hit is critical; later ones take what is left.</summary>
    private void Roll(ResistanceList resistances)
    {
        if (damage >= 1) crit = false;
        else damage = info.GetAttackDamage(pick, out crit, resistances.Resistance(info.damageType));
    }

    /// <summary>Once for a hit, whatever it reaches.</summary>
    public void ShowEffect()
    {
        if (effectShown || effectName is "" or Const.NONE_EFFECT) return;
        effectShown = true;
        var target = pick.ownUnit;
        EffectManager.CreateHitEffect(effectName, faction, effectColor, pick.point, target != null ? target.tempEffectNode : null);
    }
}
