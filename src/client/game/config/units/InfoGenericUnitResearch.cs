/*
 * Describes what blueprints can unlock, finds it by name and draws names at random by weight. Init
 * hands the loaded table to Use, which replaces researchDict and refills seven pickers: one for
 * everything, three by genericType and three by rarity. The random getters read only these
 * pickers, so an entry put into researchDict later would be found by Get but not drawn.
 */
using System.Xml.Serialization;

namespace Game;

/// <summary>A unit, turret or base skill that blueprints unlock.</summary>
[XmlType("Research")]
public class InfoGenericUnitResearch
{
    /// <summary>
    /// Each holds names weighted by prob. An entry goes into weAllRandom and into at most one
    /// picker by type and one by rarity: an Elite turret with prob 2 has weight 2 in weAllRandom,
    /// weTurretRanom and weEliteRandom.
    /// </summary>
    private static readonly KestWeightEvent<string> weAllRandom = new(), weUnitRandom = new(), weSkillRandom = new(), weTurretRanom = new(),
        weNormalRandom = new(), weRadiantRandom = new(), weEliteRandom = new();

    [XmlAttribute] public string name = "";
    [XmlAttribute] public int id;
    [XmlAttribute] public GenericType genericType;

    /// <summary>How many blueprints unlock it.</summary>
    [XmlAttribute] public int unlockCount;

    [XmlAttribute] public int cost;

    /// <summary>How often it is drawn.</summary>
    [XmlAttribute] public float prob;

    /// <summary>
    /// Stays 1 when the table leaves the attribute out, whereas cost and prob then stay 0.
    /// </summary>
    [XmlAttribute] public float levelCostFactor = 1;
    [XmlAttribute] public float sort;
    [XmlAttribute] public UnitRarity rarity;

    public static InfoGenericUnitResearchList researchDict { get; private set; } = [];

    /// <summary>
    /// Use clears what is listed here. A new picker has to be added as well, or it would keep its
    /// old entries when the table is loaded again.
    /// </summary>
    private static IEnumerable<KestWeightEvent<string>> allPickers =>
        [weAllRandom, weUnitRandom, weSkillRandom, weTurretRanom, weNormalRandom, weRadiantRandom, weEliteRandom];

    public static bool Init() =>
        Tables.Load<InfoGenericUnitResearchList>(Tables.define, "GenericUnitResearch", Use, nameof(InfoGenericUnitResearch));

    /// <summary>
    /// Pass false for showDebug where a missing name is to be expected; the result is null either
    /// way, only the error in the log is left out.
    /// </summary>
    public static InfoGenericUnitResearch? Get(string name, bool showDebug = true)
    {
        var found = researchDict.GetValueOrDefault(name);
        if (found is null && showDebug) KestLog.Error($"Get InfoGenericUnitResearch fail: {name}");
        return found;
    }

    public static bool Has(string name) => researchDict.ContainsKey(name);

    /// <summary>
    /// Units and turrets prefer their "UnitAgent" text and fall back to the plain unit name when
    /// that is empty. An unknown name makes Get log an error, and its null type ends in the last
    /// case as "".
    /// </summary>
    public static string GetNameText(string name) => Get(name)?.genericType switch
    {
        GenericType.Unit or GenericType.Turret =>
            KestLocalization.GetEmptyIfNull(KestLocalization.Core, "UnitAgent", name) is { Length: > 0 } agent
                ? agent
                : KestLocalization.GetCore("Unit", name),
        GenericType.BaseSkill => KestLocalization.GetCore("Skill", name),
        _ => "",
    };

    /// <summary>
    /// A null from Get matches none of the types, so an unknown name gives "" after the error that
    /// Get logs.
    /// </summary>
    public static string GetInfoDesc(string name) =>
        Get(name)?.genericType is GenericType.Unit or GenericType.BaseSkill or GenericType.Turret
            ? KestLocalization.GetCore("UnitDesc", name)
            : "";

    public static string? GetAllRandom() => weAllRandom.Get();
    public static string? GetUnitRandom() => weUnitRandom.Get();
    public static string? GetSkillRandom() => weSkillRandom.Get();
    public static string? GetTurretRanom() => weTurretRanom.Get();
    public static string? GetNormalRandom() => weNormalRandom.Get();
    public static string? GetRadiantRandom() => weRadiantRandom.Get();
    public static string? GetEliteRandom() => weEliteRandom.Get();

    private static void Use(InfoGenericUnitResearchList table)
    {
        researchDict = table;
        // The pickers are readonly and live through a reload; without clearing, each name would be
        // entered a second time beside its old weight.
        foreach (var picker in allPickers) picker.Clear();
        foreach (var research in table.Values)
        {
            weAllRandom.AddEvent(research.name, research.prob);
            // PickerOf gives null for a type without a picker, and the call is then skipped; the
            // entry can still be drawn from weAllRandom and by its rarity.
            PickerOf(research.genericType)?.AddEvent(research.name, research.prob);
            PickerOf(research.rarity)?.AddEvent(research.name, research.prob);
        }
    }

    private static KestWeightEvent<string>? PickerOf(GenericType type) => type switch
    {
        GenericType.Unit => weUnitRandom,
        GenericType.BaseSkill => weSkillRandom,
        GenericType.Turret => weTurretRanom,
        _ => null,
    };

    private static KestWeightEvent<string>? PickerOf(UnitRarity rarity) => rarity switch
    {
        UnitRarity.Normal => weNormalRandom,
        UnitRarity.Radiant => weRadiantRandom,
        UnitRarity.Elite => weEliteRandom,
        _ => null,
    };
}

/// <summary>What can be researched, by name.</summary>
[XmlRoot("GenericUnitResearchList")]
public class InfoGenericUnitResearchList : KestXmlDictionary_Item<InfoGenericUnitResearch>;
