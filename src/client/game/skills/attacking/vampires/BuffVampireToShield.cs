/*
 * Repair turns a share of the damage that the base class lets through into shield points, and does
 * nothing without a living shield.
 */
namespace Game;

/// <summary>Damage to hulls charges the own shield.</summary>
public sealed class BuffVampireToShield : VampireBuff
{
    [Attr("shieldHpVampirePercent")] public float shieldHpVampirePercent;

    protected override void Repair(int damage)
    {
        if (unitOn.shield.Living() is not { } shield) return;
        var amount = Math.Min(Percent.RoundedUp(shieldHpVampirePercent, damage), shield.hp - shield.curHp);
        // A full shield leaves no room, so the amount is 0 and no text pops up.
        if (amount < 1) return;
        shield.curHp += amount;
        BattleTextPopManager.DrawAddShield(amount, unitOn.playerId, unitOn.position, crit: false, unitOn.boundRadius);
    }
}
