/*
 * Enters parts and inventory items by the same steps: new things are admitted, changes follow, and
 * things that were used up are removed last. That order lets one request add a thing, change it
 * and spend it. Mark and Spend serve both lists; the kind they are given is the start of the
 * record names, and the list says where the thing is looked up.
 */
using static Game.KestJSONObjectReader;

namespace Server;

/// <summary>Enters what becomes of single things: parts, and the items of the inventory, which have a few of a part's fields.</summary>
public static class StockRecords
{
    private const string parts = "parts";
    private const string inventories = "inventories";

    public static void Enter(Ledger ledger)
    {
        EnterParts(ledger);
        foreach (var record in ledger.Records("inventoryAdds"))
            ledger.List(inventories).Admit(record.Pick(ints: ["id"], texts: [PartField.name, PartField.state, PartField.marks]));
        Mark(ledger, "inventory", inventories);
        // Items are compared by name alone, as they lack the quality, level and stars that count
        // for parts.
        Spend(ledger, "inventory", inventories, worth: [PartField.name]);
    }

    private static void EnterParts(Ledger ledger)
    {
        string[] texts = [PartField.name, PartField.affixes, PartField.state, PartField.marks];
        foreach (var record in ledger.Records("partAdds")) ledger.List(parts).Admit(record.Pick(PartField.numbers, texts));
        foreach (var record in ledger.Records("partLevelUp", "partLevelUps"))
            ledger.RaiseLevel(ledger.Named(parts, record), PartField.level, record);
        foreach (var record in ledger.Records("partStarUp"))
            ledger[ledger.Named(parts, record), PartField.stars].Add(record.Amount("starAdd"), record.Int("oldStar"));
        foreach (var record in ledger.Records("partAffixRecast")) Recast(ledger, record);
        Mark(ledger, "part", parts);
        Spend(ledger, "part", parts, worth: [PartField.name, PartField.quality, PartField.level, PartField.stars]);
    }

    private static void Recast(Ledger ledger, Json record)
    {
        var part = ledger.Named(parts, record);
        // Whether a recast also raises the quality is told by the request's body, not by the
        // record. Without a raise 0 is added, so the old quality still goes through the ledger.
        var raise = ReadBool(ledger.call.body, "isUp") ? DataPart.recastRaise : 0;
        ledger[part, PartField.affixes].Set(record.Text("affix"), record.Text("oldAffix"));
        ledger[part, PartField.quality].Add(raise, record.Int(PartField.quality));
    }

    private static void Mark(Ledger ledger, string kind, string list)
    {
        // For "part" this reads both "partUserFlagSet" and "partUserFlagSets", the names for one
        // thing and for several.
        foreach (var record in ledger.Records($"{kind}UserFlagSet", $"{kind}UserFlagSets"))
            ledger.Named(list, record).Set(PartField.marks, record.Text("userFlag"));
    }

    /// <param name="worth">The fields by which the game has judged what a thing brings.</param>
    private static void Spend(Ledger ledger, string kind, string list, string[] worth)
    {
        foreach (var record in ledger.Records($"{kind}Costs"))
        {
            var thing = ledger.Named(list, record);
            // All fields are compared before the thing is removed, and after the raises of the
            // same request, so a part raised from level 4 to 5 must be spent as level 5. A field
            // that the record lacks is compared as Json.none.
            foreach (var field in worth) ledger[thing, field].Expect(record[field] ?? Json.none);
            ledger.List(list).Remove(thing);
        }
    }
}
