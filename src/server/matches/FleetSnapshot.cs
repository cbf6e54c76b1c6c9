/*
 * Builds a checked copy of one fleet as JSON. Of makes an instance for a single snapshot and runs
 * Take, which checks the fleet's slots and then copies the commander, talents, units, designs and
 * formation. Design hands its hull and slot parts to AddPart, which collects them in lists that
 * the whole snapshot shares, so an instance must not be used twice. A check that fails throws a
 * Refusal, and Of turns it into null, so a fleet is copied whole or not at all.
 */
using static Game.KestJSONObjectReader;

namespace Server;

/// <summary>Copies one fleet out of a role, with what its battles need and nothing else of its owner.</summary>
/// <remarks>Another player's game has written these values, so each is checked before a second game gets to see it.</remarks>
public sealed class FleetSnapshot
{
    /// <summary>No level, number of stars or the like is higher in sound data.</summary>
    private const int highestSmallNumber = 1000;

    private readonly Role role;
    private readonly EntryList ownedParts;
    private readonly Json parts = Json.Array();
    /// <summary>
    /// The ids of the parts copied so far, over all designs of the fleet.
    /// </summary>
    private readonly HashSet<int> partIds = [];

    private FleetSnapshot(Role role)
    {
        this.role = role;
        // A role without parts gets an empty list for this snapshot only; nothing is added to its
        // data.
        ownedParts = new EntryList(role.data["parts"] ?? Json.Array());
    }

    /// <returns>Null for a fleet that is missing, empty or damaged.</returns>
    public static Json? Of(Role role, MatchMode mode, int fleetId)
    {
        // Only refusals and faulty fields mean a damaged fleet; other exceptions go on to the
        // caller.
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
        var fleet = role.Entry(mode.fleets, fleetId);
        var isCruise = mode == MatchMode.cruise;
        CheckSlotCount(fleet, isCruise);
        // Ids of 0 or less are empty slots: [12, 0, 7] gives [12, 7]. A fleet with only empty
        // slots is refused, and so is one that names a design twice.
        var designIds = fleet.Ints(FleetField.designIds).FindAll(id => id > 0);
        Refusal.Unless(designIds.Count > 0 && AreDistinct(designIds));
        // A unit may stand in several slots but is copied once, and empty names are skipped.
        // Outside cruise mode no units are copied.
        var unitNames = isCruise ? fleet.Texts(FleetField.unitNames).Where(name => name != "").Distinct() : [];
        // Keep customUnits above parts: copying the designs is what fills the list of parts, and
        // the entries are evaluated from top to bottom.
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

    private static void CheckSlotCount(Json fleet, bool isCruise)
    {
        var slotCount = isCruise ? DataCruiseFleet.battleCruiseUnitArraySlotCount : DataP5v5Fleet.SlotCount;
        // Empty slots count here too, since this limits the length of the list and not the number
        // of designs.
        Refusal.Unless(fleet.Items(FleetField.designIds).Count <= slotCount);
        if (isCruise) Refusal.Unless(fleet.Items(FleetField.unitNames).Count <= slotCount);
    }

    private Json Commander() => new()
    {
        { "level", role.level },
        { "exp", 0 },
        { "nickName", role.nickName },
        { "talentTechPoint", ReadInt(role.data, "playerBase.talentTechPoint") },
    };

    private string Talents()
    {
        var levels = role.data.Text("talentTech");
        // A shorter text passes, even an empty one; only more digits than there are talents are
        // refused.
        Refusal.Unless(levels.Length <= KnownContent.talentCount && levels.All(char.IsAsciiDigit));
        return levels;
    }

    /// <summary>The fleet's slots, without its owner's tallies.</summary>
    private static Json Formation(Json fleet, bool isCruise)
    {
        // The design ids are copied with their empty slots, so each design keeps its place. A
        // stored level of 0 goes out as 1.
        var formation = new Json
        {
            { "id", SmallNumber(fleet, "id") },
            { FleetField.level, Math.Max(SmallNumber(fleet, FleetField.level), 1) },
            { FleetField.battlesLeft, 0 },
            { FleetField.winPoints, 0 },
            { FleetField.wins, 0 },
            { FleetField.playState, 0 },
            { FleetField.designIds, fleet.Ints(FleetField.designIds).ToJson() },
        };
        // A fleet of five against five goes out as published, whatever its own flag says.
        if (isCruise) formation.Add(FleetField.unitNames, fleet.Texts(FleetField.unitNames).ToJson());
        else formation.Add(FleetField.isPublished, true);
        return formation;
    }

    private Json Unit(string name)
    {
        var unit = role.List("genericUnits").FirstOrDefault(unit => unit[UnitField.name]?.text == name);
        Refusal.Unless(unit is not null && KnownContent.IsUnit(name));
        var level = SmallNumber(unit, UnitField.level);
        var drivers = unit.Items(UnitField.drivers);
        // Level 0 is a unit that is still locked, as unlocking sets it to 1.
        Refusal.Unless(level > 0);
        Refusal.Unless(AreDistinct([.. drivers.Select(driver => driver.Int("id"))]));
        return new Json
        {
            { "id", SmallNumber(unit, "id") },
            { UnitField.name, name },
            { UnitField.level, level },
            { UnitField.stars, SmallNumber(unit, UnitField.stars) },
            { UnitField.blueprints, 0 },
            { UnitField.slotDrivers, unit.Ints(UnitField.slotDrivers).ToJson() },
            { UnitField.slotLevels, unit.Ints(UnitField.slotLevels).ToJson() },
            { UnitField.drivers, Json.Array(drivers.Select(Driver)) },
        };
    }

    private static Json Driver(Json driver)
    {
        Refusal.Unless(KnownContent.IsDriver(driver.Text(DriverField.name)));
        Refusal.Unless(SmallNumber(driver, "id") > 0);
        // Qualities count from 0, so with 5 of them the highest allowed would be 4.
        Refusal.Unless(SmallNumber(driver, DriverField.quality) < KnownContent.driverQualities);
        return driver.Pick(ints: ["id", DriverField.quality, DriverField.level, DriverField.stars], texts: [DriverField.name]);
    }

    private Json Design(int id)
    {
        var design = role.Entry("customUnits", id);
        var copy = design.Pick(ints: ["id", "rootId"], texts: ["nickName"]);
        Refusal.Unless(Names.IsPresentable(design.Text("nickName")));
        Refusal.Unless(design.Items("spAdds").Count <= StatPoint.statCount);
        // The hull goes through the same check as the slot parts, so it can't serve two designs
        // either.
        AddPart(design.Int("rootId"), KnownContent.IsHull);
        // A part that was sold stays named in its slot until its owner logs in again.
        var slots = design.Items("slots").Where(slot => ownedParts.Find(slot.Int("id")) is not null).ToList();
        foreach (var slot in slots) AddPart(slot.Int("id"), KnownContent.IsSlotPart);
        copy.Add("slots", DesignRecords.CopySlots(slots));
        copy.Add("spAdds", design.Ints("spAdds").ToJson());
        return copy;
    }

    private void AddPart(int id, Func<string, bool> fitsItsPlace)
    {
        var part = ownedParts.Entry(id);
        Refusal.Unless(fitsItsPlace(part.Text(PartField.name)));
        // Add both notes the id and tells whether it is new, so a part that is used a second time,
        // in this design or another, refuses the whole fleet.
        Refusal.Unless(partIds.Add(id));
        Refusal.Unless(SmallNumber(part, PartField.quality) < PartQuality.QualityMaxCount);
        Refusal.Unless(SmallNumber(part, PartField.level) > 0);
        Refusal.Unless(SmallNumber(part, PartField.stars) >= 0);
        parts.Add(part.Pick(PartField.numbers, texts: [PartField.name, PartField.affixes]));
    }

    private static bool AreDistinct(List<int> ids) => ids.Distinct().Count() == ids.Count;

    private static int SmallNumber(Json owner, string name)
    {
        // The limit itself is allowed: 1000 passes and 1001 is refused.
        Refusal.Unless(owner.Amount(name) <= highestSmallNumber);
        return owner.Int(name);
    }
}
