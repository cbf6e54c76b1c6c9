/*
 * Checks that names in one XML table have an entry in another. Each row of the list says where
 * names stand and where their entries are; Loose goes through the rows, LooseNames collects the
 * known entries and reports every name missing among them, with file, line and column. Find and
 * FilesOf read the files for both sides, so names and entries follow the same notation. A new kind
 * of reference needs only a new row.
 */
using System.Collections;
using System.Xml;
using System.Xml.Linq;
using System.Xml.XPath;

namespace ClientTests;

/// <summary>Names in tables that stand for entries of other tables.</summary>
/// <param name="tables">A file of content/Data, or all of a folder.</param>
/// <param name="names">An XPath to the names.</param>
/// <param name="entries">The folder whose files have these names, or a file and an XPath to them.</param>
internal sealed record TableReference(string tables, string names, string entries)
{
    private const string
        units = "Define/SimpleUnit/*", parts = "Define/Part/*", skills = "Info/Skill/*", bullets = "Info/Bullet/*",
        items = "Define/PlayerItem //PlayerItem/@name", states = "Define/PlayerState //PlayerState/@name";

    /// <summary>
    /// The [.!=''] passes over values left empty, which stand for no reference. An element without
    /// genericType fits neither ='BaseSkill' nor !='BaseSkill', so its name is not checked by those
    /// two rows.
    /// </summary>
    private static readonly TableReference[] all =
    [
        new("Config/Chest", "//@goodLuckChest", "Config/Chest //Chest/@name"),
        new("Config/ChestGoodLuck", "//@playerState", states),
        new("Config/PartPrice", "//*[@clazz='PlayerItem']/@name", items),
        new("Define/CommonBonus/*", "//*[@clazz='PlayerItem']/@name", items),
        new("Define/CustomUnitTemplate/*", "//Root/@name", parts),
        new("Define/GenericUnitResearch", "//*[@genericType='BaseSkill']/@name", skills),
        new("Define/GenericUnitResearch", "//*[@genericType!='BaseSkill']/@name", units),
        new("Define/MissionDefine", "//BaseInfo/@unitName | //Turret | //UnitInfo/@name", units),
        new("Define/MissionDefine", "//Skill[.!='']", skills),
        new("Define/MissionDrop", "//*[@clazz='PlayerItem']/@name", items),
        new("Define/MissionMovieDefine", "//BaseInfo/@unitName | //Turret | //UnitInfo/@name", units),
        new("Define/MissionTutorialDefine", "//BaseInfo/@unitName | //Turret | //UnitInfo/@name", units),
        new("Define/Part/*", "//Info/@bullet", bullets),
        new("Define/Part/*", "//Skill/@name", skills),
        new("Define/Part/*", "//@partSet[.!='']", "Define/PartSet //PartSet/@name"),
        new("Define/PartMapping", "//@name | //@target", parts),
        new("Define/PartSet", "//PartName/@value", parts),
        new("Define/PartTemplate", "//@n", parts),
        new("Define/PrefabUnit/*", "//Root/@name | //Slot/@name", parts),
        new("Define/QXUnitConfigDefine", "//Item/@name", units),
        new("Define/Shop/*", "//*[@clazz='PlayerItem']/@name", items),
        new("Define/SimpleUnit/*", "//Skill/@name", skills),
        new("Define/SimpleUnit/*", "//Weapon/@bullet", bullets),
        new("Info/Bullet/*", "//Param/@aoeEffect", bullets),
        new("Info/Skill/*", "//Info/@aoeEffect | //Info/@bullet | //Info/@bullet2", bullets),
        new("Info/Skill/*", "//Info/@unitName", units),
        new("Info/UIGuide", "//Function/@part", parts),
    ];

    /// <summary>The names for which there is no entry, with their places.</summary>
    internal static IEnumerable<string> Loose() => all.SelectMany(reference => reference.LooseNames());

    private IEnumerable<string> LooseNames()
    {
        var known = entries.Split(' ', 2) is [var file, var path]
            ? Find(file, path).Select(found => found.name).ToHashSet()
            : [.. FilesOf(entries).Select(entry => Path.GetFileNameWithoutExtension(entry.path))];
        return
            from found in Find(tables, names)
            where !known.Contains(found.name)
            select $"{found.place}: {entries.Split(' ')[0].TrimEnd('*', '/')} has no {found.name}";
    }

    /// <summary>
    /// The XPath must select attributes or elements, since a result that is text or a number breaks
    /// the cast. An element gives its trimmed text, an attribute its value as it is. Without
    /// SetLineInfo the places would all read 0:0.
    /// </summary>
    private static IEnumerable<(string name, string place)> Find(string tables, string path) =>
        from file in FilesOf(tables)
        from found in ((IEnumerable)XDocument.Parse(file.text, LoadOptions.SetLineInfo).XPathEvaluate(path)).Cast<XObject>()
        let line = (IXmlLineInfo)found
        select ((found as XAttribute)?.Value ?? ((XElement)found).Value.Trim(), $"{file.path}:{line.LineNumber}:{line.LinePosition}");

    private static IEnumerable<SourceFile> FilesOf(string tables) => tables.EndsWith("/*")
        ? SourceFile.All($"content/Data/{tables[..^2]}", "*.xml")
        : SourceFile.All($"content/Data/{Path.GetDirectoryName(tables)}", $"{Path.GetFileName(tables)}.xml");
}
