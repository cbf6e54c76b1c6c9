namespace Server;

/// <summary>Enters what becomes of single things: parts, and the items of the inventory.</summary>
public static class StockRecords
{
    private const string parts = "parts";

    /// <summary>By how many qualities a recast can raise a part.</summary>
    private const int recastRaise = 2;

    public static void Enter(Ledger ledger)
    {
        foreach (var record in ledger.Records("partAdds"))
            ledger.List(parts).Admit(record.Pick(ints: ["id", "q", "i", "l", "s", "p"], texts: ["n", "a", "t", "f"]));
        foreach (var record in ledger.Records("partLevelUp", "partLevelUps"))
            ledger[ledger.Named(parts, record), "l"].Add(record.Amount("levelAdd"), record.Int("oldLevel"));
        foreach (var record in ledger.Records("partStarUp"))
            ledger[ledger.Named(parts, record), "s"].Add(record.Amount("starAdd"), record.Int("oldStar"));
        foreach (var record in ledger.Records("partAffixRecast")) Recast(ledger, record);
        MarkAndSpend(ledger, "part", parts, worth: ["n", "q", "l", "s"]);

        foreach (var record in ledger.Records("inventoryAdds"))
            ledger.List("inventories").Admit(record.Pick(ints: ["id"], texts: ["n", "t", "f"]));
        MarkAndSpend(ledger, "inventory", "inventories", worth: ["n"]);
    }

    private static void Recast(Ledger ledger, Json record)
    {
        var part = ledger.Named(parts, record);
        ledger[part, "a"].Set(record.Text("affix"), record.Text("oldAffix"));
        ledger[part, "q"].Add(KestJSONObjectReader.ReadBool(ledger.call.body, "isUp") ? recastRaise : 0, record.Int("q"));
    }

    /// <param name="worth">The fields by which the game has judged what a thing brings.</param>
    private static void MarkAndSpend(Ledger ledger, string kind, string list, string[] worth)
    {
        foreach (var record in ledger.Records($"{kind}UserFlagSet", $"{kind}UserFlagSets"))
            ledger.Named(list, record).Set("f", record.Text("userFlag"));
        foreach (var record in ledger.Records($"{kind}Costs"))
        {
            var thing = ledger.Named(list, record);
            foreach (var field in worth) ledger[thing, field].Expect(record[field] ?? Json.none);
            ledger.List(list).RemoveItem(thing);
        }
    }
}
