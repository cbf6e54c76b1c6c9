namespace Server;

/// <summary>Hands a game the stored form of what it is about to fight with, to compare with its own.</summary>
public static class BattleChecks
{
    private static readonly Slice[] slices =
    [
        new("parts", asked: "partIds", key: "id"),
        new("customUnits", asked: "customUnitIds", key: "id"),
        new("genericUnits", asked: "unitNames", key: UnitField.name),
    ];

    /// <param name="asked">The field of the body that lists the wanted entries.</param>
    /// <param name="key">The field of an entry by which it is wanted.</param>
    private sealed record Slice(string list, string asked, string key);

    public static void AddTo(GameEvents events)
    {
        foreach (var slice in slices) events.On($"dataPull.{slice.list}_sp", call => Tell(call, slice));
        events.On("dataPull.battleCheckCommon", TellCommon);
        events.On("userData.pullBattleCheck", call =>
        {
            foreach (var slice in slices) Tell(call, slice);
            TellCommon(call);
        });
    }

    private static void TellCommon(GameCall call) => call.Tell("playerBase", "talentTech");

    private static void Tell(GameCall call, Slice slice)
    {
        var stored = new EntryList(call.role.data[slice.list] ?? Json.Array(), slice.key);
        var found = Json.Array();
        foreach (var wanted in call.body.Items(slice.asked))
        {
            if (stored.Find(wanted)?.Clone() is not { } entry) continue;
            // At a login the game does without a part's state, but its check compares that too.
            if (slice.list == "parts") entry.Ensure(PartField.state, "");
            found.Add(entry);
        }
        call.answer.Add(slice.list, found);
    }
}
