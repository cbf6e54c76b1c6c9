/*
 * Gives experience to the player's base through QXWorldData.playerBase and takes the same amount
 * back on rollback.
 */
namespace Game;

/// <summary>Experience for the player's base.</summary>
public class RewardPlayerBaseExp : RewardBase
{
    public RewardPlayerBaseExp() { }
    public RewardPlayerBaseExp(int count) => Init(count);

    public override RewardClazz clazz => RewardClazz.PlayerBaseExp;

    public RewardPlayerBaseExp Init(int count)
    {
        // Needs no name; the quality is fixed at 0 and the icon follows from clazz.
        Set("", count, 0, GoodsIcons.Common($"{clazz}"));
        return this;
    }

    public override void AS_ApplyAdd(Json req) => QXWorldData.playerBase.AS_ExpAdd(amount, req);
    public override void ASRollback() => QXWorldData.playerBase.ASRollback_ExpAdd(amount);
}
