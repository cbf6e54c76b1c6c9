using System.Xml;
using System.Xml.Serialization;

namespace Game;

/// <summary>A pilot that strengthens the unit into which he is put.</summary>
[XmlType("Item")]
public class InfoDriver
{
    private const string noCategory = "None";
    private const string usualVersion = "N";

    /// <summary>The drivers of base skills and all else that is no unit.</summary>
    private static readonly List<string> __skillDriverAllow =
        ["Skill", "SkillDefencePenetrate", "SkillArmorPenetrate", "SkillResistancePenetrate", "SkillCritProbAdd",
            "SkillCritAttackAddPercent"];

    private static readonly Dictionary<string, List<string>> _driverAllows = [];
    private static KestXmlDictionary_Item<InfoDriver> _drivers = [];

    [XmlAttribute] public string name = "", icon = "";

    /// <summary>How often he is drawn.</summary>
    [XmlAttribute] public float prob;

    [XmlAttribute] public CharType charType;
    [XmlAttribute] public float valueBase, valueLevelAdd;

    /// <summary>Below 1 for none.</summary>
    [XmlAttribute] public CharType charType2;
    [XmlAttribute] public float valueBase2, valueLevelAdd2;

    /// <summary>Categories apart by "|"; a unit must allow all of them.</summary>
    [XmlAttribute] public string category = noCategory;

    /// <summary>Empty fits every unit.</summary>
    [XmlAttribute] public string version = "";

    /// <summary>Whether the pilot helps attacks, and so has nothing to give to a skill that doesn't attack.</summary>
    private bool helpsAttacks => charType is > CharType._SkillAttackStart and < CharType._SkillAttackEnd;

    public static bool Init() => Tables.Load<KestXmlDictionary_Item<InfoDriver>>(Tables.define, "Driver", table =>
    {
        _drivers = table;
        _driverAllows.Clear();
    }, nameof(InfoDriver), mayBeEmpty: false);

    public static InfoDriver Get(string name) => _drivers[name];
    public static bool Has(string name) => _drivers.ContainsKey(name);

    /// <summary>The drivers that a unit can take; the same list at each call.</summary>
    public static List<string> GetAllowList(string unitName)
    {
        if (!_driverAllows.TryGetValue(unitName, out var allowed))
            _driverAllows[unitName] = allowed = MakeAllowList(SimpleUnitDefine.GetAllowDrivers(unitName));
        return allowed;
    }

    /// <summary>The drivers that a base skill can use; for anything else all that are for skills.</summary>
    public static List<string> GetSkillAllowList(string name)
    {
        if (!InfoSkill.Has(name)) return __skillDriverAllow;
        var skill = InfoSkill.Get(name)!;
        return __skillDriverAllow.FindAll(driver => Get(driver).helpsAttacks ? skill.isAttack : skill.canAttrGain);
    }

    /// <summary>Draws a driver for a unit, turret or skill; null when there is none for it.</summary>
    public static InfoDriver? RandomDriver(QX2GenericSource source)
    {
        var drivers = KestWeightEvent<InfoDriver?>.New();
        foreach (var driver in source.type is GenericType.Unit or GenericType.Turret
            ? GetAllowList(source.genericName)
            : GetSkillAllowList(source.genericName))
            if (_drivers.TryGetValue(driver, out var found)) drivers.AddEvent(found, found.prob);
        return drivers.Count == 1 || drivers.totalWeight > 0 ? drivers.Get() : null;
    }

    private static List<string> MakeAllowList(XmlElement? allowDrivers)
    {
        if (allowDrivers is null) return [];
        var versions = KestXmlUtils.ReadAttrStr(allowDrivers, "version", usualVersion).Split('|');
        var categories = allowDrivers.ChildNodes.OfType<XmlElement>()
            .Select(child => child.GetAttribute("category")).Where(category => category != "").ToHashSet();
        return
        [
            .. _drivers.Values
                .Where(driver => driver.category != noCategory && driver.category.Split('|').All(categories.Contains))
                .Where(driver => driver.version == "" || versions.Contains(driver.version))
                .Select(driver => driver.name),
        ];
    }
}
