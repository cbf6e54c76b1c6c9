namespace Server;

/// <summary>
/// Enters what the server only keeps for the game: states, documents in slots, and the dialogs and tutorials that were seen.
/// </summary>
public static class StateRecords
{
    private const string states = "playerStates";

    public static void Enter(Ledger ledger)
    {
        foreach (var record in ledger.Records("playerStateValues", "playerStateValue", "playerStateInt", "playerStateStr",
            "playerStateNew"))
        {
            var state = ledger.Named(states, record);
            if (record.Has("i")) ledger[state, "i"].Set(record.Int("i"), record["oldi"] ?? record["old"]);
            if (record.Has("s")) ledger[state, "s"].Set(record.Text("s"), record["olds"] ?? record["old"]);
        }
        foreach (var record in ledger.Records("dataSlotSet"))
        {
            var slot = ledger.List("dataSlots").EntryOr(new Json { { "slotId", record.Int("slotId") }, { "check", "" } }, "slotId");
            ledger[slot, "check"].Set(record.Text("check"), record.Text("oldCheck"));
            slot.Set("data", record["data"] ?? new Json());
        }
        Remember(ledger, "dialog");
        Remember(ledger, "tutorial");
    }

    private static void Remember(Ledger ledger, string kind)
    {
        foreach (var name in ledger.Records($"{kind}Add").Select(record => record.Text("name")))
        {
            var seen = ledger.Group("userState").Ensure(kind, Json.Array());
            if (seen.items.All(entry => entry.text != name)) seen.Add(name);
        }
    }
}
