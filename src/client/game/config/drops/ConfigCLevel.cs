using System.Xml.Serialization;

namespace Game;

/// <summary>The content level, from 0 to 100: how far into the game a battle or a reward belongs.</summary>
[XmlRoot("CLevel")]
public sealed class ConfigCLevel
{
    private const int highest = QXConst.MaxCLevel;
    private const int hardestDifficulty = 2;

    /// <summary>By mission and difficulty, by endless level, and the player's own by the level of his base.</summary>
    public required KestXmlLinearCompute Mission, Endless, GoodLuckPlayerBaseLevel;

    public required LevelRange HighRandomReward, CruiseGuerrilla, CruiseNormal, CruiseBoss, CruisePVP;

    public static ConfigCLevel _ { get; private set; } = null!;

    public static bool Init() => Tables.Load<ConfigCLevel>(Tables.config, "CLevel", table =>
    {
        if (ConfigCommon._ is { PlayerBaseMaxLevel.value: < 1 }) throw new FormatException("PlayerBaseMaxLevel of Common must be above 0");
        _ = table;
    });

    public static int Get_MissionCLevel(int missionId, int diffcult) => Capped(_.Mission.Get(missionId, diffcult));
    public static int Get_EndlessCLevel(int missionId) => Capped(_.Endless.Get(missionId));
    public static int Get_GoodLuckPlayerBaseLevel() => Capped(_.GoodLuckPlayerBaseLevel.Get(QXWorldData.playerBase.level));

    public static int GetRandom() => KestRandom.Range(0, highest);
    public static int GetRandom_HighReward() => _.HighRandomReward.Draw(0);
    public static int GetRandom_Shop() => GetRandom_HighReward();

    public static int GetRandom_Cruise(QXCruiseMode mode)
    {
        if (RangeOf(mode) is not { } range) return 0;
        // A division of whole numbers: only a base of the highest level raises the top.
        return range.Draw(QXWorldData.playerBase.level / ConfigCommon._.PlayerBaseMaxLevel * range.topAdd);
    }

    /// <summary>Draws a content level below that of the mission at which the player stands.</summary>
    public static int RandomByMaxPass()
    {
        // A player who has passed all missions stands at the last one.
        if (!QXWorldData.missionPass.GetMaxPass(out var diffcult, out var missionId, out var _, out var _, 0, 0))
            (diffcult, missionId) = (hardestDifficulty, QXMissionDefine.misssionCount);
        return KestRandom.Range(0, Math.Max(Get_MissionCLevel(missionId, diffcult), 0));
    }

    private static int Capped(float level) => Numbers.Truncate(Math.Min(level, highest));

    private static LevelRange? RangeOf(QXCruiseMode mode) => mode switch
    {
        QXCruiseMode.Guerrilla => _.CruiseGuerrilla,
        QXCruiseMode.Normal => _.CruiseNormal,
        QXCruiseMode.Boss => _.CruiseBoss,
        QXCruiseMode.PVP => _.CruisePVP,
        _ => null,
    };

    /// <summary>Content levels to draw from; the top itself never comes.</summary>
    public sealed class LevelRange
    {
        [XmlAttribute] public int bottom, top;

        /// <summary>What the top rises by for a base of the highest level.</summary>
        [XmlAttribute] public int topAdd;

        internal int Draw(int extra) => Math.Clamp(KestRandom.Range(bottom, top + extra), 0, highest);
    }
}
