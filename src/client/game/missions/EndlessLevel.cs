/*
 * Draws a random Mission for one endless level from the word lists of the EndlessPools table. The
 * level number settles the side, which in turn settles the name prefix, the ships and the event
 * pools. Create makes the units at level 0, and SetStrength then writes the result of StrengthOf
 * onto the mission, its base and its units. QXEndlessData also calls the static members to check
 * and restore a stored mission; these don't read the pools.
 */
namespace Game;

/// <summary>
/// Draws the battle of one endless level: the enemy's base and ships, the weather, and the waves and bosses of its pools.
/// </summary>
internal sealed class EndlessLevel(int levelId)
{
    private const string poolsFile = "EndlessPools";
    private const int bossEvery = 5;

    /// <summary>The sizes of the enemy's three ships, 0 for light to 2 for heavy.</summary>
    private static readonly int[][] sizePatterns = [[0, 1, 2], [0, 1, 1], [0, 2, 2], [1, 1, 2], [1, 2, 2]];

    /// <summary>Elites that only the aliens have; the rebels send the plain ship.</summary>
    private static readonly string[] alienElites = ["Shootgun", "Guard", "Carrier", "BattleShip"];

    private readonly bool isRebel = IsBossLevel(levelId);

    private readonly KestXmlDictionary_Content pools = Tables.resources.LoadXmlData<KestXmlDictionary_Content>(Tables.define, poolsFile)
        ?? throw new InvalidDataException($"{Tables.define}/{poolsFile} can't be read");

    private string people => isRebel ? "Human_" : "Alien_";

    internal static bool IsBossLevel(int levelId) => levelId % bossEvery == 0;

    internal static string NameOf(int levelId) => $"Endless{Numbers.Text(levelId)}";

    /// <summary>The level of the enemy's base and ships.</summary>
    internal static int StrengthOf(int levelId)
    {
        var config = ConfigMisc._;
        var thresholds = config.EndlessDifficultLevelCondition;
        // The last threshold below the level picks the boss bonus, which counts as extra levels;
        // with -1 none lies below and there is no bonus.
        var band = Array.FindLastIndex(thresholds, threshold => threshold < levelId);
        var bossBonus = IsBossLevel(levelId) && band >= 0 ? config.EndlessDifficultLevelBossStar[band] : 0;
        var strength = 0;
        foreach (var (threshold, gainPerLevel) in thresholds.Zip(config.EndlessDifficultLevelAdd))
        {
            // Each threshold passed adds its own gain, cut to a whole number before it is summed:
            // with thresholds 0 and 50 and gains 1.5 and 0.5, level 53 gives 79 + 1 = 80.
            var levelsAbove = levelId + bossBonus - threshold;
            if (levelsAbove > 0) strength += Numbers.Truncate(gainPerLevel.value * levelsAbove);
        }
        return strength;
    }

    /// <summary>
    /// BattelCheck in QXEndlessData compares these same fields, so a field added here must be added
    /// there, or a wrong value goes unnoticed.
    /// </summary>
    internal static void SetStrength(QXMissionList.Mission mission, int levelId)
    {
        var level = StrengthOf(levelId);
        mission.level = mission.baseInfo.level = level;
        mission.star = mission.baseInfo.star = 0;
        foreach (var unit in mission.units) (unit.level, unit.star) = (level, 0);
    }

    internal QXMissionList.Mission Create()
    {
        var mission = new QXMissionList.Mission
        {
            missionSpecialName = NameOf(levelId),
            faction = isRebel ? QXConst.rebelFaction : QXConst.alienFaction,
            quest = new() { quest2 = MissionQuestType.TurretNoDamaged, questParam2 = 2, questParam3 = 240, loseQuestParam2 = 480 },
            aiPerference = new() { rushLevel = KestRandom.Range(1, 3), cheatLevel = 4 },
            build = new() { initPoint = 12, pointRecoverSpeed = 1.3f, rocoverScaleOnBoss = 0.5f },
            baseInfo = new() { unitName = $"{people}Base" },
            skill = Pick("BaseSkill"),
            turret = people + Pick("Turret"),
            units = [.. KestRandom.ArrayDisorder(PickShips()).Select(name => new DataGenericUnit(name, 0, 0))],
            eventList = string.Concat(EventPools().Select(pool => $"{PickEvent(pool)};")),
        };
        SetStrength(mission, levelId);
        return mission;
    }

    private string[] PickShips()
    {
        string[] kinds = isRebel ? [.. Entries("Ship"), .. Entries("RebelShip")] : Entries("Ship");
        var left = kinds.Select(kind => people + kind).ToList();
        var ships = new List<string>();
        foreach (var size in KestRandom.OneInArray(sizePatterns))
        {
            // The patterns take up to one light, two middle and two heavy ships, all different, so
            // the pools of either side must hold as many.
            var ship = KestRandom.OneInArray(left.FindAll(name => SizeOf(name) == size));
            left.Remove(ship);
            ships.Add(ship);
        }
        return [.. ships];
    }

    private static int SizeOf(string ship) => UnitTypeNumber.Get(SimpleUnitDefine.GetDefenceType(ship));

    /// <summary>The pools of which the level gets one event each, in the order of its list.</summary>
    private string[] EventPools()
    {
        // FixData in QXEndlessData wants a field that begins with Lua_MEPrefabUnit on even levels,
        // so the pools drawn for level 10 or 20 must supply one too.
        if (isRebel) return ["Event", RebelBossPool(), "Boss_HumanMini", "SpecialAttacker"];
        var force = KestRandom.Range(0, 2) == 1 ? "Force1" : "Force2";
        // An even level has a ship of parts, or it would be drawn anew after the scouts have told of it.
        var needsGiant = levelId % 2 == 0;
        string[] giants = KestRandom.Range(0, 2) == 1 && !needsGiant
            ? ["Boss_All", "ForceWithBoss1"]
            : ["Boss", "Boss_Mini", "ForceWithBoss2"];
        return ["Event", force, .. giants, "Force3", "SpecialAttacker"];
    }

    private string RebelBossPool()
    {
        // Tested first because multiples of 50 are multiples of 10 too: 100 takes Boss_Human50, 20
        // Boss_Human10 and 15 Boss_Human6.
        if (levelId % 50 == 0) return "Boss_Human50";
        return levelId % 10 == 0 ? "Boss_Human10" : "Boss_Human6";
    }

    private string PickEvent(string pool) => isRebel ? WithRebelShips(Pick(pool)) : Pick(pool);

    private static string WithRebelShips(string eventLine)
    {
        // The side is swapped first because the loop looks for the Human_ prefix:
        // Alien_Guard_Elite becomes Human_Guard_Elite, then Human_Guard.
        var line = eventLine.Replace("Alien", "Human");
        foreach (var kind in alienElites) line = line.Replace($"Human_{kind}_Elite", $"Human_{kind}");
        return line;
    }

    private string Pick(string pool) => KestRandom.OneInArray(Entries(pool));

    /// <summary>
    /// Spaces and line breaks part the entries, so an event's line can't contain a space.
    /// </summary>
    private string[] Entries(string pool) => pools.TryGetValue(pool, out var entries)
        ? entries.Split((char[])[' ', '\n'], StringSplitOptions.RemoveEmptyEntries)
        : throw new InvalidDataException($"{Tables.define}/{poolsFile} has no <{pool}>");
}
