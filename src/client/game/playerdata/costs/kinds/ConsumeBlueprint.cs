namespace Game;

/// <summary>Blueprints of a ship, a turret or a base skill.</summary>
public class ConsumeBlueprint : ConsumeBase
{
    public ConsumeBlueprint() { }
    public ConsumeBlueprint(string name, int count, int quality = -1, string? bindName = "") => Init(name, count, quality, bindName);

    public override RewardClazz clazz => RewardClazz.Blueprint;

    /// <param name="quality">Below 1 it follows from the amount and from how rare the unit is.</param>
    /// <param name="bindName">The unit that is meant where a table leaves it open.</param>
    public ConsumeBlueprint Init(string name, int count, int quality = -1, string? bindName = "")
    {
        var unit = name == GoodsRules.bound ? bindName ?? "" : name;
        if (quality < 1) quality = GoodsRules.BlueprintQuality(unit, count) ?? this.quality;
        Set(unit, count, quality, GoodsIcons.Blueprint(unit));
        return this;
    }

    public override bool AS_ApplyCost(Json req, string costType) => QXWorldData.units.AS_BlueprintCost(name, amount, req);
    public override void ASRollback() => QXWorldData.units.AS_BlueprintAdd(name, amount, new Json());
}
