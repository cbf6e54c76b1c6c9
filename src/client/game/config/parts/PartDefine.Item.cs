/*
 * Turns the XML document of one part into a record with read-only fields. The constructor copies
 * plain values out of the Part element and its children, with fallbacks for missing attributes,
 * and keeps references to the larger elements instead of parsing them. WECondition carries the
 * level and package that go with a part's weight into the draws.
 */
using System.Xml;

namespace Game;

/// <content>The record of one part.</content>
public static partial class PartDefine
{
    /// <summary>The definition of one part. Its document also holds what the part inherits; the fields hold only what is its own.</summary>
    public sealed class Item
    {
        /// <summary>
        /// The reference is fixed but the document is not: nodes inherited from a parent are
        /// appended to it after construction.
        /// </summary>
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
        /// These point into doc and are null where the element is missing. They are set once, so an
        /// element that is appended to doc later does not appear here.
        /// </summary>
        public readonly XmlElement? nodeInfo, nodeInfoEngine, nodeInfoAttrBase, nodeInfoAttrLevelUp, nodeInfoAttrStarUp, nodeStatPoint;
        public readonly XmlElement? nodeFixSkillList, nodeQualitySkillList, nodeStarUpUnlockSkillList;
        public readonly XmlElement? nodeFixCharList, nodeQualityCharList, nodeStarUpUnlockCharList;

        /// <summary>
        /// Everything is read at once, before any inheritance. A part that leaves Generic to its
        /// parent therefore has 0 for baseValue, powerCost and tonnage, and the parent's numbers
        /// must be looked up in doc.
        /// </summary>
        public Item(string name, XmlDocument doc)
        {
            this.name = name;
            this.doc = doc;
            var part = doc.Find("Part");
            // A missing type makes the part a MainFrame, which also keeps it out of the random
            // draws.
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
            // Null rather than an empty array marks the absence of a limit, so test for null
            // before searching it.
            limitMainFrame = KestXmlUtils.ReadAttrStrList(generic, "limitMainFrame", ',', null);

            nodeInfo = part.Find("Info");
            nodeInfoEngine = nodeInfo.Find("Engine");
            nodeInfoAttrBase = nodeInfo.Find("AttrBase");
            nodeInfoAttrLevelUp = nodeInfo.Find("AttrLevelUp");
            nodeInfoAttrStarUp = nodeInfo.Find("AttrStarUp");
            // Needs partType and nodeInfo, so it must come after both. The attribute is called
            // weaponUnitFinder, unlike the field, and is ignored for parts that are not weapons.
            weaponTargetFinder = partType == PartType.Weapon ? KestXmlUtils.ReadAttrStr(nodeInfo, "weaponUnitFinder", "") : "";
            nodeStatPoint = part.Find("StatPoint");

            var model = part.Find("ModelRef");
            modelRefName = KestXmlUtils.ReadAttrStr(model, "name", "");
            modelRefScale = KestXmlUtils.ReadAttrFloat(model, "scale", 0);
            modelRefColor = XmlDocs.ReadTint(model, "color");
            // Without an Icon name the part's own name serves as the name of its icon.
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
