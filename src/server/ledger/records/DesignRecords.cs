namespace Server;

/// <summary>Enters the units that the player builds, changes and takes apart.</summary>
/// <remarks>Slots may name parts that he has sold since; the game empties them at its next login.</remarks>
public static class DesignRecords
{
    private const string designs = "customUnits";

    public static void Enter(Ledger ledger)
    {
        var removals = ledger.Records("customUnitCosts").Select(record => record.Int("id")).ToList();
        foreach (var record in ledger.Records("customUnitAdds"))
        {
            // A new design may have taken the number of one that the same request removes.
            if (ledger.List(designs).Find(record.Int("id")) is { } earlier && removals.Remove(record.Int("id")))
                ledger.List(designs).Remove(earlier);
            Add(ledger, record);
        }
        foreach (var record in ledger.Records("customUnitSubs", "customUnitScores")) Change(ledger.Named(designs, record), record);
        foreach (var id in removals) ledger.List(designs).Remove(ledger.List(designs).Entry(id));
    }

    /// <summary>Of each slot only its name and the id of its part.</summary>
    public static Json CopySlots(IEnumerable<Json> slots) => Json.Array(slots.Select(slot => slot.Pick(ints: ["id"], texts: ["n"])));

    private static void Add(Ledger ledger, Json record)
    {
        Refusal.Unless(record.Has("spAdds") && record.Has("slots"));
        var design = record.Pick(ints: ["id", "rootId"], texts: ["nickName"]);
        Change(design, record);
        ledger.List(designs).Admit(design);
    }

    /// <summary>A record holds only what has changed.</summary>
    private static void Change(Json design, Json record)
    {
        if (record.Has("rootId")) design.Set("rootId", record.Int("rootId"));
        if (record.Has("nickName")) design.Set("nickName", record.Text("nickName"));
        if (record.Has("spAdds")) design.Set("spAdds", record.Ints("spAdds").ToJson());
        if (record.Has("slots")) design.Set("slots", CopySlots(record.Items("slots")));
        if (record.Has("score")) design.Set("score", record.Int("score"));
    }
}
