/*
 * Reads each unit document into an Item when Init runs, so that later queries only look up
 * finished values and XML nodes. The static getters find the Item by name and fall back to a
 * neutral value for an unknown one, such as Light, "" or null. Inside an Item, four arrays share
 * the part type as their index, and properties such as nodeWeapon are views of the first array.
 * Init has to run before the getters give anything but these fallbacks.
 */
using System.Xml;

namespace Game;

/// <summary>The units that are one template with fixed values. An unknown name gives empty values.</summary>
public static class SimpleUnitDefine
{
    private static readonly Dictionary<string, Item> table = [];

    public static bool Init() => Tables.Load(nameof(SimpleUnitDefine), () =>
    {
        // The dictionary is reused at a reload, and Add throws on a name that is already in it.
        table.Clear();
        foreach (var (name, doc) in Tables.resources.LoadAllXmlDoc($"{Tables.define}/SimpleUnit")) table.Add(name, new Item(name, doc));
        return true;
    });

    public static Item? GetItem(string name) => table.GetValueOrDefault(name);
    /// <summary>
    /// Light stands for an unknown unit here; a known unit without a MainFrame element is Mini
    /// instead, as set in the constructor of Item.
    /// </summary>
    public static DefenceType GetDefenceType(string name) => GetItem(name)?.defenceType ?? DefenceType.Light;
    public static string GetUnitTargetFinder(string name) => GetItem(name)?.unitTargetFinder ?? "";
    public static bool GetHasShield(string name) => GetItem(name)?.hasShield ?? false;
    public static string GetUnitStyle(string name) => GetItem(name)?.unitStyle ?? "";

    public static XmlElement? GetInfoWeapon(string name) => GetItem(name)?.nodeWeapon;

    /// <summary>Elements of the hull, the weapon, the shield or the armour; a unit has no other parts.</summary>
    public static XmlElement? GetInfo(string name, PartType partType) => GetItem(name)?.nodeInfo[(int)partType];
    /// <summary>
    /// The part type is the index into an array of four, so for a known unit another part type
    /// throws. For an unknown unit the "?." stops before the index is used, and the result is null.
    /// </summary>
    public static XmlElement? GetInfoAttrBase(string name, PartType partType) => GetItem(name)?.nodeInfoAttrBase[(int)partType];
    public static XmlElement? GetInfoAttrLevelUp(string name, PartType partType) => GetItem(name)?.nodeInfoAttrLevelUp[(int)partType];
    public static XmlElement? GetInfoAttrStarUp(string name, PartType partType) => GetItem(name)?.nodeInfoAttrStarUp[(int)partType];

    public static XmlElement? GetEngineInfo(string name) => GetItem(name)?.nodeMainFrameEngine;
    public static XmlElement? GetFixSkillListNode(string name) => GetItem(name)?.nodeFixSkillList;
    public static XmlElement? GetFixCharListNode(string name) => GetItem(name)?.nodeFixCharList;
    public static XmlElement? GetAllowDrivers(string name) => GetItem(name)?.nodeAllowDrivers;

    /// <summary>
    /// An unknown unit gives an empty name, scale 0 and the default colour, so check the name
    /// before using the scale.
    /// </summary>
    public static void GetModelRef(string unitName, out string name, out float scale, out Color color) =>
        (name, scale, color) = GetItem(unitName) is { } unit
            ? (unit.modelRefName, unit.modelRefScale, unit.modelRefColor)
            : ("", 0, default);

    /// <summary>The definition of one unit.</summary>
    public sealed class Item
    {
        /// <summary>By part type.</summary>
        private static readonly string[] partElements = ["MainFrame", "Weapon", "ShieldGen", "Armor"];

        public readonly XmlDocument doc;
        public readonly DefenceType defenceType;

        /// <summary>A word for yes, for no, or "disable".</summary>
        public readonly string shield;
        public readonly string unitStyle;
        public readonly string unitTargetFinder;
        public readonly string modelRefName;
        public readonly float modelRefScale;
        public readonly Color modelRefColor;
        public readonly string icon;

        /// <summary>By part type.</summary>
        public readonly XmlElement?[] nodeInfo, nodeInfoAttrBase, nodeInfoAttrLevelUp, nodeInfoAttrStarUp;
        public readonly XmlElement? nodeMainFrameEngine, nodeFixSkillList, nodeFixCharList, nodeAllowDrivers;

        /// <summary>
        /// The order of the steps matters: nodeMainFrame reads nodeInfo, which has to be filled
        /// before defenceType, unitTargetFinder and the engine are taken from it.
        /// </summary>
        public Item(string name, XmlDocument doc)
        {
            this.doc = doc;
            var unit = doc.Find("SimpleUnit");
            shield = KestXmlUtils.ReadAttrStr(unit.Find("Info"), "shield", "no");
            unitStyle = KestXmlUtils.ReadAttrStr(unit.Find("Info"), "unitStyle", "");

            // A missing element stays in the array as null, which keeps the places equal to the
            // part types: without a ShieldGen the third place is null and Armor is still the
            // fourth. Filtering the nulls out would shift it.
            nodeInfo = [.. partElements.Select(element => unit.Find(element))];
            // Built from nodeInfo in the same order, as are the two arrays below, so one index
            // fits all four.
            nodeInfoAttrBase = [.. nodeInfo.Select(info => info.Find("AttrBase"))];
            nodeInfoAttrLevelUp = [.. nodeInfo.Select(info => info.Find("AttrLevelUp"))];
            nodeInfoAttrStarUp = [.. nodeInfo.Select(info => info.Find("AttrStarUp"))];
            // Two different defaults: no MainFrame element at all gives Mini, a MainFrame without
            // the attribute gives Light.
            defenceType = nodeMainFrame is null
                ? DefenceType.Mini
                : KestXmlUtils.ReadAttrEnum(nodeMainFrame, "defenceType", DefenceType.Light);
            unitTargetFinder = KestXmlUtils.ReadAttrStr(nodeMainFrame, "unitTargetFinder", "");
            nodeMainFrameEngine = nodeMainFrame.Find("Engine");
            nodeFixSkillList = unit.Find("FixSkillList");
            nodeFixCharList = unit.Find("FixCharList");
            nodeAllowDrivers = unit.Find("AllowDrivers");

            var model = unit.Find("ModelRef");
            modelRefName = KestXmlUtils.ReadAttrStr(model, "name", "");
            modelRefScale = KestXmlUtils.ReadAttrFloat(model, "scale", 0);
            modelRefColor = XmlDocs.ReadTint(model, "color");
            // The icon is chosen in steps. Without a ModelRef it is the unit's name; with one it
            // is the icon attribute; if that is empty, the next line takes what follows the last
            // "/" of the model name, so "ships/small/scout" gives "scout". A model name that is
            // empty too leaves the icon empty.
            icon = model is null ? name : KestXmlUtils.ReadAttrStr(model, "icon", "");
            if (icon == "") icon = modelRefName.Split('/')[^1];
        }

        /// <summary>
        /// Null when the document has no such element. The casts here rely on partElements standing
        /// in the order of the PartType values.
        /// </summary>
        public XmlElement? nodeMainFrame => nodeInfo[(int)PartType.MainFrame];
        public XmlElement? nodeWeapon => nodeInfo[(int)PartType.Weapon];
        public XmlElement? nodeShieldGen => nodeInfo[(int)PartType.ShieldGen];
        public XmlElement? nodeArmor => nodeInfo[(int)PartType.Armor];

        /// <summary>
        /// Only these spellings count; "YES" or "TRUE" gives false. Together with disableShield
        /// this makes three states: the default "no" leaves both false, and "disable" sets only the
        /// other.
        /// </summary>
        public bool hasShield => shield is "yes" or "Yes" or "true" or "True" or "on" or "On" or "1";
        public bool disableShield => shield is "disable" or "Disable";
    }
}
