/*
 * Loads the part documents into a dictionary by name and into weighted pickers grouped by default
 * quality, then answers lookups from both. Init fills them in two passes: Add makes an Item of
 * each document and enters it in the draws, then Inherit copies missing nodes from parents. The
 * getters that take a part name go through GetItem and supply a fallback when it finds nothing,
 * which is also the case before Init has run. The GetWE methods choose their group through
 * PickersOf, the same mapping by which Add fills the groups.
 */
using System.Text;
using System.Xml;
using PartPicker = Game.KestConditionalWeightEvent<string, Game.PartDefine.WECondition>;

namespace Game;

/// <summary>The definitions of all parts by name, and random draws of them. An unknown name gives empty values.</summary>
public static class PartDefine
{
    /// <summary>
    /// A weight must be above this for the part to enter the draws. A weight of 0 thus keeps a part
    /// out of them while it stays available by name.
    /// </summary>
    private const float noWeight = 0.00001f;
    /// <summary>
    /// This and the count below fix both the size of the picker array and its mapping: five
    /// qualities from 5 on are 5 to 9, held at indexes 1 to 5. Change them together.
    /// </summary>
    private const int firstSpecialQuality = PartQuality.Rare5;
    private const int specialQualityCount = 5;

    /// <summary>What a part takes over from its parent if it has none of its own.</summary>
    private static readonly string[] nodeDerive =
        ["ModelRef", "Info", "FixCharList", "FixSkillList", "QualityCharList", "QualitySkillList", "Generic"];

    private static Dictionary<string, Item> m_Dict = [];

    /// <summary>First for all qualities up to 4, then one for each quality from 5 on.</summary>
    private static PartPickers[] pickers = MakePickers();

    /// <summary>
    /// New tables replace the old ones before anything is read, so a repeated load does not meet
    /// its own names as duplicates. References to pickers or items taken before a reload still
    /// point to the old ones.
    /// </summary>
    public static bool Init() => Tables.Load(nameof(PartDefine), () =>
    {
        (m_Dict, pickers) = ([], MakePickers());
        foreach (var (name, doc) in Tables.resources.LoadAllXmlDoc($"{Tables.define}/Part")) Add(name, doc);
        // This waits until all documents are loaded, because a parent may come later than its
        // child.
        foreach (var part in m_Dict.Values) Inherit(part);
        return true;
    });

    public static Item? GetItem(string partName) => m_Dict.GetValueOrDefault(partName);
    public static bool Exists(string name) => m_Dict.ContainsKey(name);
    /// <summary>
    /// Error means that the name is unknown. A known part whose document gives no type is a
    /// MainFrame instead, by the fallback in Item.
    /// </summary>
    public static PartType GetType(string partName) => GetItem(partName)?.partType ?? PartType.Error;
    public static PartSub GetSub(string partName) => GetItem(partName)?.partSub ?? PartSub._Error;

    public static void GetPartTypeInfo(string partName, out PartType type, out PartSub sub)
    {
        type = GetType(partName);
        sub = GetSub(partName);
    }

    public static int GetDefaultQuality(string partName) => GetItem(partName)?.quality ?? 0;
    public static int GetDefaultPotential(string partName) => GetItem(partName)?.potential ?? 0;
    public static int GetDefaultIlvl(string partName) => GetItem(partName)?.ilvl ?? 0;
    public static int GetBaseValue(string partName) => GetItem(partName)?.baseValue ?? 0;
    public static int GetTonnage(string partName) => GetItem(partName)?.tonnage ?? 0;
    public static int GetPowerCost(string partName) => GetItem(partName)?.powerCost ?? 0;

    public static string GetModelRefName(string partName) => GetItem(partName)?.modelRefName ?? "";

    /// <summary>
    /// The three values come from fields read before inheritance, so a ModelRef taken over from a
    /// parent is not reflected here; it is only in the part's doc.
    /// </summary>
    public static void GetModelRef(string partName, out string name, out float scale, out Color color) =>
        (name, scale, color) = GetItem(partName) is { } part
            ? (part.modelRefName, part.modelRefScale, part.modelRefColor)
            : ("", 0, default);

    public static string GetIcon(string partName) => GetItem(partName)?.icon ?? "";
    public static string GetSub2(string partName) => GetItem(partName)?.partSub2 ?? "";
    /// <summary>
    /// An unknown part gives an empty text, while a known one without the attribute gives "Error".
    /// </summary>
    public static string GetCategoryMain(string partName) => GetItem(partName)?.categoryMain ?? "";
    public static string[] GetCategoryFlag(string partName) => GetItem(partName)?.categoryFlag ?? [""];
    public static string GetPackage(string partName) => GetItem(partName)?.package ?? "";
    public static string GetPartSetName(string partName) => GetItem(partName)?.partSet ?? "";
    public static string GetWeaponTargetFinder(string partName) => GetItem(partName)?.weaponTargetFinder ?? "";

    /// <summary>
    /// Null has two meanings here: the part is unknown, or it has no Info of its own. An inherited
    /// Info must be looked up in the item's doc. The getters below for the children of Info follow
    /// the same rule.
    /// </summary>
    public static XmlElement? GetInfo(string partName) => GetItem(partName)?.nodeInfo;
    public static XmlElement? GetInfoEngine(string partName) => GetItem(partName)?.nodeInfoEngine;
    public static XmlElement? GetInfoAttrBase(string partName) => GetItem(partName)?.nodeInfoAttrBase;
    public static XmlElement? GetInfoAttrLevelUp(string partName) => GetItem(partName)?.nodeInfoAttrLevelUp;
    public static XmlElement? GetInfoAttrStarUp(string partName) => GetItem(partName)?.nodeInfoAttrStarUp;
    public static XmlElement? GetStatePoint(string partName) => GetItem(partName)?.nodeStatPoint;

    /// <summary>Visits every definition in the order of loading.</summary>
    public static void TraversalEvent(Action<Item> action)
    {
        foreach (var part in m_Dict.Values) action(part);
    }

    /// <summary>Draws of the parts that are of a quality by default; the qualities up to 4 share theirs.</summary>
    public static Dictionary<PartType, PartPicker> GetWEType(int quality) => PickersOf(quality).byType;
    /// <summary>
    /// This is the table itself, not a copy. It has a key only for kinds of which some part entered
    /// this group, so a lookup must allow for a missing key.
    /// </summary>
    public static Dictionary<PartSub, PartPicker> GetWESub(int quality) => PickersOf(quality).bySub;
    public static Dictionary<PartRType, PartPicker> GetWERType(int quality) => PickersOf(quality).byRType;
    public static PartPicker GetWEAll(int quality) => PickersOf(quality).all;

    /// <summary>
    /// Makes six separate groups: the shared one at index 0 and one for each special quality.
    /// </summary>
    private static PartPickers[] MakePickers() => [.. Enumerable.Range(0, specialQualityCount + 1).Select(_ => new PartPickers())];
    /// <summary>
    /// Quality 3 gives -1, which is raised to 0, the shared group; 5 gives 1 and 9 gives 5, the
    /// last index. A quality of 10 would give 6, which lies outside the array and throws.
    /// </summary>
    private static PartPickers PickersOf(int quality) => pickers[Math.Max(quality - firstSpecialQuality + 1, 0)];

    /// <summary>
    /// Handles one document by itself: an exception is logged with the part's name, and loading
    /// goes on with the next one.
    /// </summary>
    private static void Add(string name, XmlDocument doc)
    {
        try
        {
            var part = new Item(name, doc);
            // Throws on a name that is already present, so the first definition stays and the
            // later one never reaches the draws. Since this precedes the picker step, a part that
            // fails there is still found by name.
            m_Dict.Add(name, part);
            var weight = KestXmlUtils.ReadAttrFloat(doc.Find("Part"), "weight", 1);
            var condition = new WECondition(KestXmlUtils.ReadAttrInt(doc.Find("Part"), "cLevelRequire", -1), part.package);
            // The group follows from the part's default quality. Hulls are left out whatever their
            // weight, and so are parts without a type, since they count as MainFrame.
            if (weight > noWeight && part.partType != PartType.MainFrame) PickersOf(part.quality).Add(part, condition, weight);
        }
        catch (Exception error)
        {
            EngineLog.Error($"Load {name} failed{error.Message}");
        }
    }

    /// <summary>
    /// Completes the part's document from that of its parent; the fields of the Item stay as they
    /// were. Parts are visited in loading order, so a parent visited earlier also passes on what it
    /// took over itself, while one visited later passes on only its own nodes.
    /// </summary>
    private static void Inherit(Item part)
    {
        if (part.doc.Find("Part/Parent") is not { } parent) return;
        var name = parent.GetAttribute("name");
        if (GetItem(name) is not { } ancestor)
        {
            EngineLog.Error($"Part.Load: part has parentPart,but cannot found it: {part.name}, parent={name}");
            return;
        }
        // Cannot be null here, because Part/Parent was found in the same document above.
        var own = part.doc.Find("Part")!;
        // Unlike a failure in Add, this exception is not caught per part; it leaves the whole
        // loading callback.
        var inherited = ancestor.doc.Find("Part") ?? throw new FormatException($"{name}, the parent of {part.name}, has no <Part>");
        // Inheritance works by whole elements, not by attributes: a part with a Generic that sets
        // only tonnage gets no baseValue from its parent. The copy must go through ImportNode,
        // since an XmlDocument refuses nodes that belong to another document, and true brings the
        // children along.
        foreach (var node in nodeDerive)
            if (own.Find(node) is null && inherited.Find(node) is { } found) own.AppendChild(part.doc.ImportNode(found, true));
    }

    public static void _Debug()
    {
        Show("weTypeRandom", "type", pickers[0].byType);
        Show("weSubRandom", "sub", pickers[0].bySub);
        Show("weRTypeRandom", "rType", pickers[0].byRType);
        EngineLog.Info($"weAllRandom:\n{pickers[0].all.Debug()}");
        // Slicing drops the shared group, so special[i] holds quality 5 + i.
        var special = pickers[1..];
        for (var i = 0; i < special.Length; i++) Show($"weTypeSpecial[{i}]", "type", special[i].byType);
        for (var i = 0; i < special.Length; i++) Show($"weSubSpecial[{i}]", "sub", special[i].bySub);
        for (var i = 0; i < special.Length; i++) Show($"weRTypeSpecial[{i}]", "rType", special[i].byRType);
        for (var i = 0; i < special.Length; i++) EngineLog.Info($"weAllSpecial[{i}]:\n{special[i].all.Debug()}");
    }

    /// <summary>
    /// Generic over the key so that the tables by type, sub and rType share it. The text is
    /// gathered first, so each table makes a single log entry; an empty one shows just its title.
    /// </summary>
    private static void Show<TKey>(string title, string key, Dictionary<TKey, PartPicker> table) where TKey : notnull
    {
        var text = new StringBuilder($"{title}:\n");
        foreach (var (name, picker) in table) text.Append($"{key}={name}\n{picker.Debug()}");
        EngineLog.Info(text.ToString());
    }

    /// <summary>The definition of one part. Its document also holds what the part inherits; the fields hold only what is its own.</summary>
    public sealed class Item
    {
        public readonly XmlDocument doc;
        public readonly string name;
        public readonly int powerCost, baseValue, tonnage;

        /// <summary>What new parts have.</summary>
        public readonly int quality, potential, ilvl;

        public readonly PartType partType;
        public readonly PartSub partSub;

        /// <summary>A finer kind, for the texts.</summary>
        public readonly string partSub2;
        public readonly string categoryMain;
        public readonly string[] categoryFlag;
        public readonly string partSet;
        public readonly bool bookShow;

        /// <summary>The class by which a weapon finds its targets.</summary>
        public readonly string weaponTargetFinder;

        /// <summary>What a player must have unlocked for the part to be rolled.</summary>
        public readonly string package;

        /// <summary>The hulls that can bear it; null for all.</summary>
        public readonly string[]? limitMainFrame;

        public readonly string modelRefName;
        public readonly float modelRefScale;
        public readonly Color modelRefColor;
        public readonly string icon;

        /// <summary>
        /// Elements within doc, null where the part has none of its own. StatPoint and the two
        /// StarUpUnlock lists are not in nodeDerive, so a parent never supplies them.
        /// </summary>
        public readonly XmlElement? nodeInfo, nodeInfoEngine, nodeInfoAttrBase, nodeInfoAttrLevelUp, nodeInfoAttrStarUp, nodeStatPoint;
        public readonly XmlElement? nodeFixSkillList, nodeQualitySkillList, nodeStarUpUnlockSkillList;
        public readonly XmlElement? nodeFixCharList, nodeQualityCharList, nodeStarUpUnlockCharList;

        /// <summary>
        /// Runs inside the try of Add, so an exception here means that the part is logged and left
        /// out of m_Dict.
        /// </summary>
        public Item(string name, XmlDocument doc)
        {
            this.name = name;
            this.doc = doc;
            var part = doc.Find("Part");
            partType = KestXmlUtils.ReadAttrEnum(part, "type", PartType.MainFrame);
            partSub = KestXmlUtils.ReadAttrEnum(part, "sub", PartSub._Error);
            quality = KestXmlUtils.ReadAttrInt(part, "quality", 0);
            potential = KestXmlUtils.ReadAttrInt(part, "potential", 0);
            ilvl = KestXmlUtils.ReadAttrInt(part, "ilvl", 0);
            partSet = KestXmlUtils.ReadAttrStr(part, "partSet", "");
            partSub2 = KestXmlUtils.ReadAttrStr(part, "sub2", "");
            categoryMain = KestXmlUtils.ReadAttrStr(part, "categoryMain", "Error");
            categoryFlag = KestXmlUtils.ReadAttrStrList(part, "categoryFlag", ',', [""]);
            package = KestXmlUtils.ReadAttrStr(part, "package", "");
            bookShow = KestXmlUtils.ReadAttrBool(part, "bookShow", true);

            var generic = part.Find("Generic");
            baseValue = KestXmlUtils.ReadAttrInt(generic, "baseValue", 0);
            powerCost = KestXmlUtils.ReadAttrInt(generic, "powerCost", 0);
            tonnage = KestXmlUtils.ReadAttrInt(generic, "tonnage", 0);
            limitMainFrame = KestXmlUtils.ReadAttrStrList(generic, "limitMainFrame", ',', null);

            nodeInfo = part.Find("Info");
            nodeInfoEngine = nodeInfo.Find("Engine");
            nodeInfoAttrBase = nodeInfo.Find("AttrBase");
            nodeInfoAttrLevelUp = nodeInfo.Find("AttrLevelUp");
            nodeInfoAttrStarUp = nodeInfo.Find("AttrStarUp");
            // Depends on partType and nodeInfo being set already.
            weaponTargetFinder = partType == PartType.Weapon ? KestXmlUtils.ReadAttrStr(nodeInfo, "weaponUnitFinder", "") : "";
            nodeStatPoint = part.Find("StatPoint");

            var model = part.Find("ModelRef");
            modelRefName = KestXmlUtils.ReadAttrStr(model, "name", "");
            modelRefScale = KestXmlUtils.ReadAttrFloat(model, "scale", 0);
            modelRefColor = XmlDocs.ReadTint(model, "color");
            // Falls back to the part's name, so a part needs an Icon element only when its picture
            // is named otherwise.
            icon = KestXmlUtils.ReadAttrStr(part.Find("Icon"), "name", name);

            nodeFixSkillList = part.Find("FixSkillList");
            nodeQualitySkillList = part.Find("QualitySkillList");
            nodeFixCharList = part.Find("FixCharList");
            nodeQualityCharList = part.Find("QualityCharList");
            nodeStarUpUnlockSkillList = part.Find("StarUpUnlockSkillList");
            nodeStarUpUnlockCharList = part.Find("StarUpUnlockCharList");
        }
    }

    /// <summary>What it takes for a part to be rolled.</summary>
    public sealed record WECondition(float cLevelRequire, string package);
}
