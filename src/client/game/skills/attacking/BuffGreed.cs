/*
 * Rolls for money on each attack that its unit lands, but only while that unit lives and belongs
 * to player 0.
 */
namespace Game;

/// <summary>Hits of the player's ship may knock money loose.</summary>
public sealed class BuffGreed : AttackerBuff
{
    [Attr("money")] public int money;
    /// <summary>
    /// Chance in percent: 25 pays about one attack in four, 0 none.
    /// </summary>
    [Attr("prob")] public float prob;

    public override void OnAttackOn(TargetPick target, Vector3 attackFromPos, AttackInfo info, AttackInfo infoAE,
        IDamageSource? damageSource)
    {
        if (unitOn.isAlive && unitOn.playerId == 0 && KestRandom.Range(0f, 100f) < prob)
            QXBattle.LootMoney(money, target.point, target.ownUnit!.boundRadius);
    }
}
