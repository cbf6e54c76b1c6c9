/*
 * Gives blueprints of one named unit and works out the quality they are shown with. The Init
 * methods settle a name, an amount and a quality, then meet in Of, which writes them to the base
 * with the unit's icon. MergeBlueprint and AddBlueprint change a reward that already stands.
 * Granting and rolling back pass only the name and the amount to QXWorldData.units.
 */
namespace Game;

/// <summary>Blueprints of a ship, a turret or a base skill.</summary>
public class RewardBlueprint : RewardBase
{
    private const int greatManyBlueprints = 101;

    public RewardBlueprint() { }
    public RewardBlueprint(string name, int count, int quality = -1) => Init(name, count, quality);

    public override RewardClazz clazz => RewardClazz.Blueprint;
    public override Json toJSON => jsonWithQuality;
    public override string toSimpleString => simpleStringWithQuality;

    protected override string useText => AmountClazzHelper.GetBlueprintUse(name);

    /// <param name="quality">Below 1 it follows from the amount and from how rare the unit is.</param>
    public RewardBlueprint Init(string name, int amount, int quality = -1)
    {
        // Tried in this order: a quality above 0 wins, then 101 blueprints or more count as
        // Legendary6, and 100 or fewer ask the rules. If these have no answer, the quality the
        // reward already has stays.
        if (quality > 0) return Of(name, amount, quality);
        if (amount >= greatManyBlueprints) return Of(name, amount, PartQuality.Legendary6);
        return Of(name, amount, GoodsRules.BlueprintQuality(name, amount) ?? this.quality);
    }

    /// <summary>
    /// Draw gives null for a rarity it doesn't list, and the name held so far then stays.
    /// </summary>
    public RewardBlueprint InitRandom(UnitRarity rarity, int amount, int quality) => Of(Draw(rarity) ?? name, amount, quality);
    public RewardBlueprint InitRandom(int amount, int quality = 1) => InitRandom(UnitRarity._All, amount, quality);

    public RewardBlueprint InitRandomByQuality(int quality, int cLevel) =>
        InitRandom(ConfigBlueprintRandom.RandomGet_RewardCount(quality, cLevel), quality);

    /// <summary>Takes in blueprints of the same unit, and the better quality.</summary>
    public RewardBlueprint MergeBlueprint(RewardBlueprint other)
    {
        // A refused merge must leave the quality alone too, or another unit's blueprints could
        // raise it.
        if (Merge(other)) quality = Math.Max(quality, other.quality);
        return this;
    }

    public RewardBlueprint AddBlueprint(int count)
    {
        // The quality stays as it was, even when the sum passes 100.
        amount += count;
        return this;
    }

    public void _GenImage() => image = GoodsIcons.Blueprint(name);

    public override void AS_ApplyAdd(Json req) => QXWorldData.units.AS_BlueprintAdd(name, amount, req);
    public override void ASRollback() => QXWorldData.units.ASRollback_BlueprintAdd(name, amount);

    private RewardBlueprint Of(string unit, int amount, int quality)
    {
        Set(unit, amount, quality, GoodsIcons.Blueprint(unit));
        return this;
    }

    private static string? Draw(UnitRarity rarity) => rarity switch
    {
        UnitRarity.Normal => InfoGenericUnitResearch.GetNormalRandom(),
        UnitRarity.Radiant => InfoGenericUnitResearch.GetRadiantRandom(),
        UnitRarity.Elite => InfoGenericUnitResearch.GetEliteRandom(),
        UnitRarity._All => InfoGenericUnitResearch.GetAllRandom(),
        _ => null,
    };
}
