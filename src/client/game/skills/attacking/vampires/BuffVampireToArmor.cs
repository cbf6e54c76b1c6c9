/*
 * OnInit raises the capacity of each plate, and Repair later fills the plates from damage. The
 * base class already feeds in hull damage; the two overrides here send shield and armor damage
 * through the same Drain filter.
 */
namespace Game;

/// <summary>Enlarges the own plates by a part of the hull, and mends them with all damage done.</summary>
public sealed class BuffVampireToArmor : VampireBuff
{
    [Attr("armorHpVampirePercent")] public float armorHpVampirePercent;
    [Attr("hpToArmorHpPercent", keep = true)] public float hpToArmorHpPercent = 50;

    protected override void OnInit()
    {
        // With 50 percent and a hull of 1000, each plate can hold 500 more.
        foreach (var plate in unitOn.armors)
            if (plate != null) plate.armorHp += Percent.Of(hpToArmorHpPercent, unitOn.hp);
    }

    public override void OnShieldDamageOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource) => Drain(info, realDamage);

    public override void OnArmorDamageOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource) => Drain(info, realDamage);

    /// <summary>No plate gets more than the one before it has taken.</summary>
    protected override void Repair(int damage)
    {
        var amount = Percent.RoundedUp(armorHpVampirePercent, damage);
        foreach (var plate in unitOn.armors)
        {
            if (plate == null || plate.curArmorHp >= plate.armorHp) continue;
            // The cap carries over to later plates: with 30 to give and plates lacking 10 and 40,
            // both get 10. Full or missing plates are skipped and don't lower it.
            amount = Math.Min(amount, plate.armorHp - plate.curArmorHp);
            plate.curArmorHp += amount;
            if (amount > 0) BattleTextPopManager.DrawAddArmor(amount, unitOn.playerId, unitOn.position, crit: false, unitOn.boundRadius);
        }
    }
}
