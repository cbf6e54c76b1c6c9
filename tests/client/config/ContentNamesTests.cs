/*
 * Checks that names in the game's own tables, scripts and designs lead to something that exists.
 * The constructor starts the game, and each test then looks names up through the game's tables or
 * reads the XML and Lua straight from the content folder. Gaps gather in two places: the list that
 * Need, Picture and some tests fill, and the log that failed lookups write to. TellMistakes joins
 * the two at the end of a test, so one run can report many gaps, and a test that left it out would
 * drop what it had found.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using System.Xml;
using KestLua;

namespace ClientTests.Config;

/// <summary>Whatever a table, a script or a scene of the game names is there.</summary>
[Trait("Category", "GameContent")]
public sealed partial class ContentNamesTests
{
    /// <summary>
    /// xUnit makes a new instance for each test, so what one test finds stays out of the next one's
    /// report.
    /// </summary>
    private readonly List<string> mistakes = [];

    public ContentNamesTests() => TestGame.Start();

    [Fact]
    public void ModelsHaveTheirTemplatesAndEffects()
    {
        var models = InfoModel.types.Select(name => InfoModel.Get(name)!).ToList();
        foreach (var model in models) Need(model.infoBasic.prefabType != null, $"a template for {model.name}");
        // LINQ defers all this, so the lookups run only in the loop below. Skills are listed by
        // the files in their folder, while models and bullets are listed by their tables.
        var effects = models.Select(model => model.infoEffectList)
            .Concat(models.SelectMany(model => model.infoSkinList.Values).Select(skin => skin.infoEffectList))
            .Concat(InfoBullet.types.Select(name => InfoBullet.Get(name)!.infoEffectList))
            .Concat(Names("Data/Info/Skill").Select(name => InfoSkill.Get(name)!.infoEffectList));
        // The result is dropped on purpose, as a missing style shows up in the log. Each effect is
        // asked for in each style because one style can have an entry that another lacks.
        foreach (var effect in effects.SelectMany(list => list.Values))
            foreach (var style in Enum.GetValues<Style>()) effect.GetEffectStyle(style);
        TellMistakes();
    }

    [Fact]
    public void TablesNameEachOthersEntries()
    {
        mistakes.AddRange(TableReference.Loose());
        // Picks attributes of Item by their first letter, so a new attribute there that starts
        // with 'a' and holds no affix would be reported as a missing one.
        foreach (var affix in Values("PartTemplate", "//Item/@*[starts-with(name(), 'a')]"))
            Need(InfoAffix.Get(affix) is not null, $"the affix {affix}");
        // Entries of the kind BaseSkill name skills and not units, so they are left out here and
        // looked up as skills in the picture test.
        foreach (var unit in Values("GenericUnitResearch", "//*[not(@genericType = 'BaseSkill')]/@name"))
            Need(QXUnitConfigDefine.Has(unit), $"the unit {unit}");
        foreach (var faction in Values("MissionDefine", "//@faction"))
            Need(Common.factions.ContainsKey(Numbers.ParseInt(faction)), $"the faction {faction}");
        // Enum.Parse throws on a word that the enum lacks, which ends the test at once; Need
        // catches a word that the enum knows but the table has no entry for.
        foreach (var front in QXTalentTechDefine.inst.techs.Select(tech => tech.front)
            .Where(front => front != "" && !front.StartsWith("Classify")))
            Need(QXTalentTechDefine.Get(Enum.Parse<QXTalentTechType>(front)) is not null, $"the tech {front}");

        // A mission made without any data shows the skill that is its default, so that name is
        // checked as well. OfType drops the affixes whose skillName is null.
        var skills = new[] { new QXMissionList.Mission().skill }
            .Concat(InfoAffix.GetAll(true).Select(affix => affix.skillName).OfType<string>());
        foreach (var skill in skills) InfoSkill.Get(skill);
        TellMistakes();
    }

    /// <summary>Finds parts, slots and weapons that don't exist, and characteristics that their part can't bear.</summary>
    [Fact]
    public void EveryDesignCanBeBuiltAndEveryPartShown()
    {
        MissionBattle.Enter(1);
        var player = QXWorldData.player;
        // Compares the parts that were built with the names in the XML: a Root with a name and
        // three Slots with names must give four parts, and fewer means that one was passed over.
        void Complete(string design, AssembleUnit unit) =>
            Need(!unit.partError && unit.allParts.Count() == Values(design, "//Root/@name | //Slot/@name").Count(),
                $"a part or slot of {design}");
        foreach (var name in Names("Data/Define/CustomUnitTemplate"))
            Complete($"CustomUnitTemplate/{name}",
                UnitManager.CreateCustomUnit(player, CustomUnitTemplateDefine.CreateUnit(name, out _)!.id, false));
        foreach (var name in PrefabUnitDefine.GetAllPrefabUnitsName())
            Complete($"PrefabUnit/{name}", UnitManager.CreatePrefabUnit(player, name, 1, 0, false));
        // The one comes from the screen and the other from a set.
        PartAttribute[] others = [new PartAttributeIntShow("Tonnage", 1, 0), new PartAttributePercent("", "DamageReducePercent", 0)];
        PartDefine.TraversalEvent(define =>
        {
            var text = new PartInfoCollector();
            var part = Part.CreateSinglePartForShow(PartRandom.CreatePart_DefaultQPI(define.name)!)!;
            // Text comes from two sides into the same collector: from whatever on the scene object
            // answers the message, and from the part's list of characteristics. A part with
            // neither still passes if it has a skill.
            part.sceneObject.Broadcast("MC_WriteInfoText", text);
            part.charList.ToInfoText(text);
            Need(text.ToString() != "" || part.skillInfoList.Count() > 0, $"anything that {define.name} does");
            foreach (var row in text.allAttrList.Concat(others))
                Need(row.ToDetailDescText(part) != "", $"what a tap on \"{row.GetNameText()}\" of {define.name} tells");
        });
        TellMistakes();
    }

    [Fact]
    public void WhatTablesShowHasItsPicture()
    {
        foreach (var unit in QXUnitConfigDefine.qxUnitConfigs.Keys) Picture("UnitIcon", SimpleUnitDefine.GetItem(unit)!.icon);
        // A skill whose icon is null or empty is shown by its own name, so the picture has to be
        // called like the skill.
        foreach (var skill in Values("GenericUnitResearch", "//*[@genericType = 'BaseSkill']/@name"))
            Picture("SkillIcon", InfoSkill.Get(skill)!.generic.icon is { Length: > 0 } icon ? icon : skill);
        PartDefine.TraversalEvent(part => Picture("PartIcon", part.icon));
        foreach (var icon in Values("Driver", "//@icon")) Picture("DriverIcon", icon);
        foreach (var avatar in ConfigUserAvatar._.avatars) Picture("UserAvatar", avatar.name);
        foreach (var affix in InfoAffix.GetAll(true))
            Need(new AffixShowInfo(affix).GetCategoryIcon() != null, $"a picture for {affix.positionCategory}");
        foreach (var name in Enum.GetNames<AccountType>().Select(type => $"AccountType/{type}")
            .Concat(["Blueprint", "TopUpPoint", "Unknown"]))
            Picture("CommonIcon", name);
        TellMistakes();
    }

    /// <summary>Parts, ships, skills, shots and models are read field by field, which passes over a misspelt name.</summary>
    [Fact]
    public void SingleDefinitionsUseNoNameThatTheGameNeverReads()
    {
        string[] folders = ["Define/Part", "Define/SimpleUnit", "Define/PrefabUnit", "Define/CustomUnitTemplate",
            "Info/Skill", "Info/Bullet", "Info/Model", "Info/Faction"];
        // Collects each whole word of the client's code and the Lua scripts. A name therefore
        // counts as read if it stands anywhere in them, whatever it is used for there, and upper
        // and lower case matter.
        var known = SourceFile.All("src/client", "*.cs").Concat(SourceFile.All("content/cfg", "*.lua"))
            .SelectMany(code => Word().Matches(code.text)).Select(word => word.Value).ToHashSet();
        foreach (var file in folders.SelectMany(folder => SourceFile.All($"content/Data/{folder}", "*.xml")))
        {
            var doc = new XmlDocument();
            doc.LoadXml(file.text);
            // Takes elements and attributes alike. Since the known words consist of \w characters
            // only, a name with a hyphen or a colon could never be among them and would be
            // reported.
            foreach (var node in doc.SelectNodes("//* | //@*")!.Cast<XmlNode>())
                if (!known.Contains(node.Name)) mistakes.Add($"{file.path}: nothing reads \"{node.Name}\"");
        }
        TellMistakes();
    }

    /// <summary>Sees the names that stand in a script as they are, not those that it puts together.</summary>
    [Fact]
    public void ScriptsNameScriptsAndClassesThatExist()
    {
        foreach (var script in Directory.GetFiles(Path.Combine(Content.folder, "cfg/dbx"), "*.lua", SearchOption.AllDirectories)
            .Select(File.ReadAllText))
        {
            foreach (Match use in Required().Matches(script)) KestLuaClient.DoFile(use.Groups["file"].Value);
            // Only classes that HostClasses lists are checked; another capitalised word before a
            // dot, such as a Lua table, is passed over.
            foreach (Match use in HostMember().Matches(script))
                if (HostClasses.names.ContainsKey(use.Groups["class"].Value))
                    Need(HasMember(use.Groups["class"].Value, use.Groups["member"].Value), use.Value);
        }
        TellMistakes();
    }

    /// <summary>
    /// "New" passes for any class that is found, as reflection lists no constructor under that
    /// name. FlattenHierarchy is needed to see public static members inherited from a base class.
    /// </summary>
    private static bool HasMember(string className, string member) => HostClasses.Find(className) is { } type
        && (member == "New"
            || type.GetMember(member,
                BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy).Length > 0);

    // Asking for what isn't there logs an error, or a warning if it is a text.
    private void TellMistakes() => Mistakes.AssertNone(mistakes.Concat(TestLog.TakeAll()));

    /// <summary>
    /// Notes the gap and goes on, so a loop gets past its first mistake.
    /// </summary>
    private void Need(bool isThere, string what) => mistakes.AddRange(isThere ? [] : [$"missing: {what}"]);
    private void Picture(string folder, string name) =>
        Need(Tables.resources.LoadAsset_Sprite($"GUI/{folder}", name) != null, $"GUI/{folder}/{name}");

    /// <summary>
    /// Looks at the folder itself and not at those below it, and cuts off the extension:
    /// Human_Bomber.xml gives Human_Bomber.
    /// </summary>
    private static IEnumerable<string> Names(string folder) =>
        Directory.GetFiles(Path.Combine(Content.folder, folder)).Select(path => Path.GetFileNameWithoutExtension(path));

    /// <summary>
    /// The XPath has to end in attributes, because the Value of an XML element is null. The table
    /// may include a subfolder, as in "PrefabUnit/" and a name.
    /// </summary>
    private static IEnumerable<string> Values(string table, string xpath)
    {
        var doc = new XmlDocument();
        doc.Load(Path.Combine(Content.folder, $"Data/Define/{table}.xml"));
        return doc.SelectNodes(xpath)!.Cast<XmlNode>().Select(node => node.Value!);
    }

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    /// <summary>
    /// Wants at least one slash in the path, so require("socket") is passed over and
    /// require("dbx/Start") is taken.
    /// </summary>
    [GeneratedRegex("""require\("(?<file>\w+/[\w/]+)"\)""")]
    private static partial Regex Required();

    /// <summary>
    /// The lookbehind keeps a match from starting inside a word or a longer chain: "Unit.Find" is
    /// taken, but "a.Unit.Find" isn't.
    /// </summary>
    [GeneratedRegex("""(?<![\w.])(?<class>[A-Z]\w+)\.(?<member>\w+)""")]
    private static partial Regex HostMember();
}
