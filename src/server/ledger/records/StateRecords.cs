namespace Server;

/// <summary>
/// Enters what the server only keeps for the game: states, documents in slots, and the dialogs and tutorials that were seen.
/// </summary>
public static class StateRecords
{
    private const string number = "i", text = "s";

    private static readonly string[] stateRecords =
        ["playerStateValues", "playerStateValue", "playerStateInt", "playerStateStr", "playerStateNew"];

    public static void Enter(Ledger ledger)
    {
        EnterStates(ledger);
        EnterSlots(ledger);
        Remember(ledger, "dialog");
        Remember(ledger, "tutorial");
    }

    private static void EnterStates(Ledger ledger)
    {
        foreach (var record in ledger.Records(stateRecords))
        {
            var state = ledger.Named("playerStates", record);
            if (record.Has(number)) ledger[state, number].Set(record.Int(number), OldValue(record, number));
            if (record.Has(text)) ledger[state, text].Set(record.Text(text), OldValue(record, text));
        }
    }

    /// <summary>A record that can change only one of a state's two values just calls it "old".</summary>
    private static Json? OldValue(Json record, string field) => record[$"old{field}"] ?? record["old"];

    private static void EnterSlots(Ledger ledger)
    {
        foreach (var record in ledger.Records("dataSlotSet"))
        {
            var unused = new Json { { "slotId", record.Int("slotId") }, { "check", "" } };
            var slot = ledger.List("dataSlots", key: "slotId").FindOrAdd(unused);
            ledger[slot, "check"].Set(record.Text("check"), record.Text("oldCheck"));
            slot.Set("data", record["data"] ?? new Json());
        }
    }

    private static void Remember(Ledger ledger, string kind)
    {
        var names = ledger.Records($"{kind}Add").Select(record => record.Text("name")).ToList();
        if (names.Count == 0) return;
        var seen = ledger.Group("userState").Ensure(kind, Json.Array());
        foreach (var name in names.Except(seen.items.Select(entry => entry.text))) seen.Add(name);
    }
}
