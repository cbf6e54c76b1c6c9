/*
 * Reads names and counts from the built-in tables into static fields, once for the life of the
 * process, and answers lookups from these sets.
 */
namespace Server;

/// <summary>What the game's tables hold, as far as the server needs it to tell a sound fleet from a damaged one.</summary>
public static class KnownContent
{
    private static readonly HashSet<string> parts = [.. BuiltIn.NamesIn("Part")];
    /// <summary>
    /// Has to stay below parts, since static fields are filled in the order in which they are
    /// written. Each part's own table is read to learn its type.
    /// </summary>
    private static readonly HashSet<string> hulls = [.. parts.Where(IsMainFrame)];
    /// <summary>
    /// The data of a new role serves as the list of units.
    /// </summary>
    private static readonly HashSet<string> units = [.. Roles.NewData().Items("genericUnits").Select(unit => unit.Text(UnitField.name))];

    private static readonly HashSet<string> drivers =
        [.. BuiltIn.Xml("Drivers.xml").Elements().Select(driver => driver.Attribute("name")!.Value)];

    public static int driverQualities { get; } = BuiltIn.Xml("DriverRules.xml").Element("ValueFactor")!.Elements().Count();
    public static int talentCount { get; } = BuiltIn.Xml("TalentTech.xml").Elements("Tech").Count();

    public static bool IsHull(string name) => hulls.Contains(name);
    /// <summary>
    /// Any known part that isn't a hull fits a slot; an unknown name is neither.
    /// </summary>
    public static bool IsSlotPart(string name) => parts.Contains(name) && !IsHull(name);
    public static bool IsUnit(string name) => units.Contains(name);
    public static bool IsDriver(string name) => drivers.Contains(name);

    private static bool IsMainFrame(string part) => BuiltIn.Xml($"Part/{part}.xml").Attribute("type")?.Value == nameof(PartType.MainFrame);
}
