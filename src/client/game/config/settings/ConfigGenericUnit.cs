/*
 * Holds the base scores and score increases from the GenericUnit table and shares them through _,
 * which is null until Init has loaded the table, so score code must run after it.
 */
using System.Xml.Serialization;

namespace Game;

/// <summary>How the scores of generic units come about.</summary>
[XmlRoot("GenericUnit")]
public sealed class ConfigGenericUnit
{
    public required KestXmlFieldFloat ScoreUnitBase, ScoreComputerBossBase, ScoreComputerEliteBase, ScoreComputerUnitBase;
    public required KestXmlFieldFloat ScoreLevelAddRate, ScoreDriverAddPercent, ScoreDriverLevelAddPercent;

    public static ConfigGenericUnit _ { get; private set; } = null!;

    public static bool Init() => Tables.Load<ConfigGenericUnit>(Tables.config, "GenericUnit", table => _ = table);
}
