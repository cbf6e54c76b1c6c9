namespace Server;

/// <summary>Copies one fleet out of a role, with what its battles need and nothing else of its owner.</summary>
/// <remarks>Another player's game has written these values, so each is checked before a second game gets to see it.</remarks>
public sealed class FleetSnapshot
{
    private const int highestFigure = 1000;

    private static readonly Dictionary<string, bool> isHullByPart = BuiltIn.NamesIn("Part")
        .ToDictionary(name => name, name => BuiltIn.Xml($"Part/{name}.xml").Attribute("type")?.Value == nameof(PartType.MainFrame));

    private static readonly HashSet<string> knownUnits = [.. Roles.NewData().Items("genericUnits").Select(unit => unit.Text("n"))];
    private static readonly HashSet<string> knownPilots =
        [.. BuiltIn.Xml("Drivers.xml").Elements().Select(pilot => pilot.Attribute("name")!.Value)];

    private static readonly int pilotQualities = BuiltIn.Xml("DriverRules.xml").Element("ValueFactor")!.Elements().Count();
    private static readonly int talentCount = BuiltIn.Xml("TalentTech.xml").Elements("Tech").Count();

    private readonly Role role;
    private readonly Json parts = Json.Array();

    private FleetSnapshot(Role role) => this.role = role;

    /// <returns>Null for a fleet that is missing, empty or damaged.</returns>
    public static Json? Of(Role role, MatchMode mode, int fleetId)
    {
        try
        {
            return new FleetSnapshot(role).Take(mode, fleetId);
        }
        catch (Exception error) when (error is Refusal or JsonFieldException)
        {
            return null;
        }
    }

    private Json Take(MatchMode mode, int fleetId)
    {
        var fleet = Entry(mode.fleets, fleetId);
        var isCruise = mode == MatchMode.cruise;
        var designIds = fleet.Ints("c").Where(id => id > 0).ToList();
        Refusal.Unless(designIds.Count > 0 && designIds.Distinct().Count() == designIds.Count);
        var slotCount = isCruise ? DataCruiseFleet.battleCruiseUnitArraySlotCount : DataP5v5Fleet.SlotCount;
        Refusal.Unless(fleet.Items("c").Count <= slotCount && (!isCruise || fleet.Items("u").Count <= slotCount));
        var unitNames = isCruise ? fleet.Texts("u").Where(name => name != "").Distinct() : [];
        return new Json
        {
            { "id", role.id },
            { "playerBase", Commander() },
            { "talentTech", Talents() },
            { "genericUnits", Json.Array(unitNames.Select(Unit)) },
            { "customUnits", Json.Array(designIds.Select(Design)) },
            { "parts", parts },
            { mode.fleets, Json.Array([Formation(fleet, isCruise)]) },
        };
    }

    private Json Commander() => new()
    {
        { "level", role.level }, { "exp", 0 }, { "nickName", role.nickName },
        { "talentTechPoint", KestJSONObjectReader.ReadInt(role.data, "playerBase.talentTechPoint") },
    };

    private string Talents()
    {
        var levels = role.data.Text("talentTech");
        Refusal.Unless(levels.Length <= talentCount && levels.All(char.IsAsciiDigit));
        return levels;
    }

    private static Json Formation(Json fleet, bool isCruise) => new()
    {
        { "id", Figure(fleet, "id") }, { "l", Math.Max(Figure(fleet, "l"), 1) }, { "b", 0 }, { "p", 0 }, { "w", 0 }, { "y", 0 },
        { "u", isCruise ? fleet.Texts("u").ToJson() : true }, { "c", fleet.Ints("c").ToJson() },
    };

    private Json Unit(string name)
    {
        var unit = role.List("genericUnits").FirstOrDefault(unit => unit["n"]?.text == name);
        Refusal.Unless(unit is not null && knownUnits.Contains(name) && Figure(unit, "l") > 0);
        Refusal.Unless(unit.Items("d").CountBy(pilot => pilot.Int("id")).All(same => same.Value == 1));
        return new Json
        {
            { "id", Figure(unit, "id") }, { "n", name }, { "l", Figure(unit, "l") }, { "s", Figure(unit, "s") }, { "b", 0 },
            { "i", unit.Ints("i").ToJson() }, { "sl", unit.Ints("sl").ToJson() },
            { "d", Json.Array(unit.Items("d").Select(Pilot)) },
        };
    }

    private static Json Pilot(Json pilot)
    {
        Refusal.Unless(knownPilots.Contains(pilot.Text("n")) && Figure(pilot, "id") > 0 && Figure(pilot, "q") < pilotQualities);
        return pilot.Pick(ints: ["id", "q", "l", "s"], texts: ["n"]);
    }

    private Json Design(int id)
    {
        var design = Entry("customUnits", id);
        var copy = design.Pick(ints: ["id", "rootId"], texts: ["nickName"]);
        Refusal.Unless(design.Items("spAdds").Count <= StatPoint.statCount);
        AddPart(design.Int("rootId"), isHull: true);
        // A part that was sold stays named in its slot until its owner logs in again.
        var slots = design.Items("slots").Where(slot => role.List("parts").Any(part => part.Int("id") == slot.Int("id"))).ToList();
        foreach (var slot in slots) AddPart(slot.Int("id"), isHull: false);
        copy.Add("slots", Json.Array(slots.Select(slot => slot.Pick(ints: ["id"], texts: ["n"]))));
        copy.Add("spAdds", design.Ints("spAdds").ToJson());
        return copy;
    }

    private void AddPart(int id, bool isHull)
    {
        var part = Entry("parts", id);
        Refusal.Unless(isHullByPart.TryGetValue(part.Text("n"), out var kind) && kind == isHull);
        Refusal.Unless(parts.Find(id) is null && Figure(part, "q") < PartQuality.QualityMaxCount);
        Refusal.Unless(Figure(part, "l") > 0 && Figure(part, "s") >= 0);
        parts.Add(part.Pick(ints: ["id", "q", "i", "l", "s", "p"], texts: ["n", "a"]));
    }

    private Json Entry(string list, int id) => (role.data[list] ?? Json.Array()).Entry(id);

    /// <summary>A level, a number of stars or the like, which is small in all sound data.</summary>
    private static int Figure(Json owner, string name)
    {
        Refusal.Unless(owner.Amount(name) <= highestFigure);
        return owner.Int(name);
    }
}
