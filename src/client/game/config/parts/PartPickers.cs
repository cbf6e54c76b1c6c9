/*
 * Files each part name under its type, sub and random kind and in one list of all, with the same
 * weight and condition, so that a draw can be as narrow as the caller wants. Add fills the four
 * side by side, and Of creates a picker when its key first occurs.
 */
using PartPicker = Game.KestConditionalWeightEvent<string, Game.PartDefine.WECondition>;

namespace Game;

/// <summary>Draws part names of one quality group: among all, or among those of a type or kind.</summary>
public sealed class PartPickers
{
    public Dictionary<PartType, PartPicker> byType { get; } = [];
    public Dictionary<PartSub, PartPicker> bySub { get; } = [];
    public Dictionary<PartRType, PartPicker> byRType { get; } = [];
    public PartPicker all { get; } = new();

    public void Add(PartDefine.Item part, PartDefine.WECondition condition, float weight)
    {
        Of(byType, part.partType).AddEvent(part.name, condition, weight);
        Of(bySub, part.partSub).AddEvent(part.name, condition, weight);
        // Several subs can share a kind: ArmorLeft, ArmorRight and ArmorBack all land under Armor.
        Of(byRType, PartRTypeHelper.SubToRandomType(part.partSub)).AddEvent(part.name, condition, weight);
        all.AddEvent(part.name, condition, weight);
    }

    private static PartPicker Of<TKey>(Dictionary<TKey, PartPicker> pickers, TKey key) where TKey : notnull
    {
        if (!pickers.TryGetValue(key, out var picker)) pickers[key] = picker = new();
        return picker;
    }
}
