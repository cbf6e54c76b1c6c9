/*
 * Turns one rung of the ladder into a role's document whose entries refer to each other by id:
 * fleets to designs, designs to parts. Build numbers units and designs from 1 in the order of the
 * rung, and each design adds its parts to the one list they share. That list lives as long as the
 * instance, so each document needs a builder of its own; a second Build would go on filling it.
 */
using System.Xml.Linq;

namespace Server;

/// <summary>Makes the document of a rival from his rung in "Rivals.json".</summary>
public sealed class RivalBuilder(Json rung)
{
    /// <summary>The id of a rival's one fleet, in either mode.</summary>
    public const int fleetId = 1;

    /// <summary>
    /// Build gives this id to the first design of the rung, which must therefore name at least one.
    /// </summary>
    private const int flagshipId = 1;

    /// <summary>
    /// ShipName goes round this list: at level 10 design 1 gets (5 + 1) % 6 = 0, Warden, and design
    /// 2 Harrier. A seventh design would repeat the first one's name.
    /// </summary>
    private static readonly string[] shipNames = ["Warden", "Harrier", "Anvil", "Comet", "Sparrow", "Lantern"];

    private readonly Json parts = Json.Array();

    public Json Build(string nickName)
    {
        var units = rung.Texts("units");
        var designs = rung.Texts("designs");
        // Entries are made from top to bottom, so the designs have to come before the parts that
        // they fill in.
        return new Json
        {
            { "nickName", nickName },
            { "playerBase", new Json { { "level", rung.Int("level") } } },
            { "talentTech", "" },
            { "genericUnits", Json.Array(units.Select((name, at) => Unit(at + 1, name))) },
            { "customUnits", Json.Array(designs.Select((name, at) => Design(at + 1, name))) },
            { "parts", parts },
            { "cruiseFleets", Json.Array([CruiseFleet(units)]) },
            { "p5v5Fleets", Json.Array([P5v5Fleet(designs.Count)]) },
        };
    }

    /// <summary>
    /// The empty slot counts towards the limit, so one unit fewer than there are slots fits, and
    /// further names are dropped.
    /// </summary>
    private Json CruiseFleet(List<string> units)
    {
        var fleet = Fleet(rung.Int("cruiseScore"), [flagshipId]);
        // The first slot belongs to the flagship.
        fleet.Add(FleetField.unitNames, units.Prepend("").Take(DataCruiseFleet.battleCruiseUnitArraySlotCount).ToJson());
        return fleet;
    }

    private Json P5v5Fleet(int designCount)
    {
        // These are the ids that Build gives the designs: 3 designs make 1, 2, 3.
        var fleet = Fleet(rung.Int("p5v5Score"), Enumerable.Range(1, designCount));
        fleet.Add(FleetField.isPublished, true);
        return fleet;
    }

    private static Json Fleet(int score, IEnumerable<int> designIds) => new()
    {
        { "id", fleetId },
        { FleetField.level, 1 },
        { FleetField.score, score },
        { FleetField.designIds, designIds.ToJson() },
    };

    private Json Unit(int id, string name) => new()
    {
        { "id", id },
        { UnitField.name, name },
        { UnitField.level, rung.Int("gearLevel") },
        { UnitField.stars, 0 },
        { UnitField.slotDrivers, Json.Array() },
        { UnitField.slotLevels, Json.Array() },
        { UnitField.drivers, Json.Array() },
    };

    /// <summary>Neighbours on the ladder begin at different names, since a cruise fleet is called after its flagship.</summary>
    private string ShipName(int id) => shipNames[(rung.Int("level") / 2 + id) % shipNames.Length];

    /// <summary>A design after one of the game's ready-made ships, whose parts join the list.</summary>
    private Json Design(int id, string prefab)
    {
        // The root's part is added first, then those of the slots: with 3 slots the first design
        // takes ids 1 to 4, and the next root gets 5.
        var plan = BuiltIn.Xml($"PrefabUnit/{prefab}.xml");
        return new Json
        {
            { "id", id },
            { "rootId", AddPart(plan.Element("Root")!) },
            { "nickName", ShipName(id) },
            { "slots", Json.Array(plan.Elements("Slot").Select(Slot)) },
            { "spAdds", new int[StatPoint.statCount].ToJson() },
        };
    }

    /// <summary>
    /// Each call adds a part, so a slot must be converted only once.
    /// </summary>
    private Json Slot(XElement slot) => new() { { "n", slot.Attribute("slotName")!.Value }, { "id", AddPart(slot) } };

    /// <returns>The id of the new part.</returns>
    private int AddPart(XElement entry)
    {
        // Ids stay unique because parts are only ever appended.
        var id = parts.count + 1;
        parts.Add(new Json
        {
            { "id", id },
            { PartField.name, entry.Attribute("name")!.Value },
            { PartField.quality, rung.Int("quality") },
            { PartField.itemLevel, 1 },
            { PartField.level, rung.Int("gearLevel") },
            { PartField.stars, 0 },
            { PartField.potential, 0 },
            { PartField.affixes, "" },
        });
        return id;
    }
}
