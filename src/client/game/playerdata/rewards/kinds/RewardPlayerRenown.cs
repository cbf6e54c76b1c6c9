/*
 * Gives points of one named renown to QXWorldData.renowns and rolls back the same pair; quality,
 * icon and description come from InfoPlayerRenown.
 */
namespace Game;

/// <summary>Points of renown.</summary>
public class RewardPlayerRenown : RewardBase
{
    public RewardPlayerRenown() { }
    public RewardPlayerRenown(string name, int count = 1) => Init(name, count);

    public override RewardClazz clazz => RewardClazz.PlayerRenown;
    public override string descInlineIcon => "";
    public override string shortDesc => desc;
    /// <summary>
    /// For an unknown name the second line stays empty.
    /// </summary>
    public override string longDesc => $"{desc}\n{InfoPlayerRenown.Get(name)?.desc}";

    public RewardPlayerRenown Init(string name, int count = 1)
    {
        var renown = InfoPlayerRenown.Get(name);
        // Without a definition the reward still stands, with quality 0 and the unknown icon.
        Set(name, count, renown?.quality ?? 0, renown?.icon ?? GoodsIcons.unknown);
        return this;
    }

    public override void AS_ApplyAdd(Json req) => QXWorldData.renowns.AS_Add(new PlayerRenownValue(name, amount), req);
    public override void ASRollback() => QXWorldData.renowns.ASRollback_Add(new PlayerRenownValue(name, amount));
}
