using System.Xml.Linq;

namespace Server;

/// <summary>The ladder of computer-made players in "Rivals.json", who see to it that a player alone has opponents.</summary>
public static class Rivals
{
    private const string mark = " [AI]";
    private const int fleetId = 1;
    private const int cruiseSlots = DataCruiseFleet.battleCruiseUnitArraySlotCount;

    private static readonly string[] shipNames = ["Warden", "Harrier", "Anvil", "Comet", "Sparrow", "Lantern"];

    /// <summary>Each has one fleet on a cruise and one published, and is never stored.</summary>
    public static IReadOnlyList<Role> ladder { get; } = [.. Json.Parse(BuiltIn.Text("Rivals.json")).items.Select(Build)];

    public static Role? Find(string id) => ladder.FirstOrDefault(rival => rival.id == id);

    /// <summary>The rival as a player sees him: he and his ships are named in the player's language.</summary>
    public static Role? Find(string id, Role seenBy)
    {
        if (Find(id) is not { } rival) return null;
        var data = rival.data.Clone();
        data.Set("nickName", Names.In(seenBy.language, rival.nickName[..^mark.Length]) + mark);
        foreach (var design in data.Items("customUnits")) design.Set("nickName", Names.In(seenBy.language, design.Text("nickName")));
        return rival with { data = data };
    }

    public static IEnumerable<Contender> Contenders(MatchMode mode) =>
        ladder.Select(rival => new Contender(rival.id, rival.level, fleetId, rival.List(mode.fleets)[0].Int("r")));

    private static Role Build(Json rung, int place)
    {
        var parts = Json.Array();
        var designs = Json.Array(rung.Items("designs").Select((name, at) => Design(at + 1, name.text!, rung, parts)));
        var ships = rung.Items("units");
        return new Role($"rival-{place + 1}", gid: "", new Json
        {
            { "nickName", rung.Text("name") + mark },
            { "playerBase", new Json { { "level", rung.Int("level") } } },
            { "talentTech", "" },
            { "genericUnits", Json.Array(ships.Select((name, at) => Unit(at + 1, name.text!, rung))) },
            { "parts", parts },
            { "customUnits", designs },
            // The first slot of a cruise fleet belongs to its flagship.
            { "cruiseFleets", Fleet(rung.Int("cruiseScore"), Json.Array(["", .. ships.Take(cruiseSlots - 1)]), Json.Array([1])) },
            { "p5v5Fleets", Fleet(rung.Int("p5v5Score"), true, Json.Array(designs.items.Select(design => design["id"]!))) },
        });
    }

    private static Json Fleet(int score, Json units, Json designIds) =>
        Json.Array([new Json { { "id", fleetId }, { "l", 1 }, { "r", score }, { "u", units }, { "c", designIds } }]);

    private static Json Unit(int id, string name, Json rung) => new()
    {
        { "id", id }, { "n", name }, { "l", rung.Int("gearLevel") }, { "s", 0 }, { "i", Json.Array() }, { "sl", Json.Array() },
        { "d", Json.Array() },
    };

    /// <summary>A design after one of the game's ready-made ships, whose parts join the list.</summary>
    private static Json Design(int id, string prefab, Json rung, Json parts)
    {
        var plan = BuiltIn.Xml($"PrefabUnit/{prefab}.xml");
        var rootId = AddPart(plan.Element("Root")!);
        var slots = plan.Elements("Slot").Select(slot => new Json { { "n", slot.Attribute("slotName")!.Value }, { "id", AddPart(slot) } });
        return new Json
        {
            { "id", id }, { "rootId", rootId }, { "nickName", shipNames[id - 1] }, { "slots", Json.Array(slots) },
            { "spAdds", Json.Array([0, 0, 0, 0, 0]) },
        };

        int AddPart(XElement entry)
        {
            parts.Add(new Json
            {
                { "id", parts.count + 1 }, { "n", entry.Attribute("name")!.Value }, { "q", rung.Int("quality") }, { "i", 1 },
                { "l", rung.Int("gearLevel") }, { "s", 0 }, { "p", 0 }, { "a", "" },
            });
            return parts.count;
        }
    }
}
