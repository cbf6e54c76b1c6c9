using System.Xml.Serialization;
using Lose = Game.MissionLoseQuestType;
using Win = Game.MissionQuestType;

namespace Game;

/// <summary>The missions of one table.</summary>
[XmlRoot("QXMissionList")]
public class QXMissionList
{
    public const int hardModeStarCount = 2;
    private const string pirate = "Pirate";
    private const string pirateEvent = "MEPirate;";
    private const string humanBase = "Human_Base";
    private const string allLanes = "yes";
    private const int noEnd = -1;
    private const string towerColumns = "-800/0/800/-800/0/800";
    private const int towerCount = 6;

    /// <summary>By difficulty: the enemy's level in halves of the player's, and his turret.</summary>
    private static readonly (int halves, string turret)[] pirateDifficulties =
    [
        (1, "Human_TurretNormal"), (3, "Human_TurretMissile"), (5, "Human_TurretFlamer"), (8, "Human_TurretPMissile"),
        (12, "Human_TurretAOE"),
    ];

    /// <summary>The pairs of ships that pirates build, each with the wave that sends it.</summary>
    private static readonly (string[] units, string wave)[] pirateGangs =
    [
        (["Human_Rogue", "Human_Flamer"], PirateWave("Human_Rogue/Human_Flamer", "6/3", x: -25, delay: 1)),
        (["Human_Fighter", "Human_Shootgun"], PirateWave("Human_Fighter/Human_Shootgun", "6/3", x: 0, delay: 2)),
        (["Human_Cruiser", "Human_Flash"], PirateWave("Human_Flash/Human_Cruiser", "6/3", x: 25, delay: 3)),
        (["Human_Medic", "Human_Frigate"], PirateWave("Human_Medic/Human_Frigate", "3/6", x: 50, delay: 4)),
        (["Human_SmallTank", "Human_Carry"], PirateWave("Human_SmallTank/Human_Carry", "6/3", x: -50, delay: 5)),
    ];

    /// <summary>By difficulty: the enemy of the special battles.</summary>
    private static readonly SpecialEnemy[] specialEnemies =
    [
        new(3, "Human_TurretNormal", "Bomber", ["Human_Medic", "Human_BattleShip", "Human_Boss1"],
            middle: ("Human_Boss1/Human_Bomber", "1/3"), flanks: ("Human_Medic/Human_BattleShip", "2/4")),
        new(10, "Human_TurretMissile", "SmallTank", ["Human_Carry", "Human_Guard", "Human_Boss2"],
            middle: ("Human_Boss2/Human_SmallTank", "1/6"), flanks: ("Human_Guard/Human_Carry", "2/4")),
        new(25, "Human_TurretAOE", "Cruiser", ["Human_Tank", "Human_BattleShip", "Human_Boss3"],
            middle: ("Human_BattleShip/Human_Boss3", "2/1"), flanks: ("Human_Tank/Human_Cruiser", "2/7")),
        new(45, "Human_TurretLance", "Flash", ["Human_Flamer", "Human_Factory", "Human_Boss4"],
            middle: ("Human_Boss4/Human_Flash", "1/6"), flanks: ("Human_Flamer/Human_Factory", "5/2")),
        new(70, "Human_TurretFlamer", "Bomber", ["Human_Guard", "Human_Fortress", "Human_Boss5"],
            middle: ("Human_Guard/Human_Boss5", "2/1"), flanks: ("Human_Fortress/Human_Bomber", "3/5")),
    ];

    [XmlElement("Mission")] public List<Mission> missions = [];

    private Mission generated => missions[0];

    public List<Mission> GetAll() => missions;

    /// <summary>Sorts the missions by id and makes each of them complete.</summary>
    public void Check()
    {
        missions = [.. missions.OrderBy(mission => mission.id)];
        foreach (var mission in missions) mission.Check();
    }

    /// <summary>The usual pirates at level l.</summary>
    public void CreateRandom(int faction, int l)
    {
        BeginGenerated(pirate, faction);
        SetEnemy(l, ["Human_Bomber", "Human_Medic", "Human_SmallTank", "Human_Fighter"]);
        SetWins((MissionQuestType.DestroyBase, 0), (MissionQuestType.TurretNoDamaged, 3), (MissionQuestType.WinInTime, 60));
        SetLosses((MissionLoseQuestType.DestroyBase, 0), seconds: 120);
        generated.defenceTypeLimit = DefenceTypeLimit.None;
        generated.eventList = pirateEvent
            + PirateWave("Human_Fighter/Human_Bomber", "6/3", x: 0, delay: 1, interval: 8)
            + PirateWave("Human_Medic/Human_SmallTank", "3/6", x: 0, delay: 2, interval: 8)
            + PirateWave("Human_Medic/Human_SmallTank", "3/6", x: 0, delay: 3, interval: 8);
    }

    /// <summary>Fits the pirates to a player's level. The difficulty, and the gangs r0 and r1, go from 0 to 4.</summary>
    public void SetRandomLevel(int playerLevel, int diffcult, int r0 = 0, int r1 = 4)
    {
        var (halves, turret) = pirateDifficulties[diffcult];
        generated.missionSpecialName = pirate;
        var level = playerLevel * halves / 2 + (diffcult == 0 ? 1 : 0);
        SetEnemy(level, [.. pirateGangs[r0].units, .. pirateGangs[r1].units]);
        generated.turret = turret;
        generated.baseInfo.unitName = humanBase;
        generated.eventList = pirateEvent + pirateGangs[r0].wave + pirateGangs[r1].wave;
    }

    /// <summary>The enemy of a generated battle builds nothing: his ships come in waves.</summary>
    private void BeginGenerated(string name, int faction)
    {
        generated.missionSpecialName = name;
        generated.faction = faction;
        generated.id = generated.star = generated.baseInfo.star = 0;
        generated.aiPerference.rushLevel = generated.aiPerference.cheatLevel = 0;
        generated.build.pointRecoverSpeed = 0;
    }

    private void SetEnemy(int level, string[] units)
    {
        generated.level = generated.baseInfo.level = level;
        generated.skill = "";
        foreach (var (slot, unit) in units.Index()) generated.units[slot] = new DataGenericUnit(unit, level, 0);
    }

    private void SetWins((MissionQuestType, int) first, (MissionQuestType, int) second, (MissionQuestType, int) third)
    {
        var quest = generated.quest;
        (quest.quest1, quest.questParam1) = first;
        (quest.quest2, quest.questParam2) = second;
        (quest.quest3, quest.questParam3) = third;
    }

    private void SetLosses((MissionLoseQuestType, int) first, int seconds)
    {
        var quest = generated.quest;
        (quest.loseQuest1, quest.loseQuestParam1) = first;
        (quest.loseQuest2, quest.loseQuestParam2) = (MissionLoseQuestType.WinInTime, seconds);
    }

    private static string PirateWave(string units, string counts, int x, int delay, int interval = 10) =>
        Wave(units, counts, x, allLanes, interval, delay, noEnd);

    /// <summary>The line of a mission event that sends waves without a message and at slightly random times.</summary>
    private static string Wave(string units, string counts, int x, string lanes, int interval, int delay, int mostWaves) =>
        string.Create(Numbers.culture, $"MEWaves_Phalanx_2,{units},{counts},{x},{lanes},{interval},{delay},{mostWaves},no,R;");

    public void CreateLeave(int l, int d)
    {
        CreateSpecial("Leave", d, "Alien", "MELeave;");
        SetWins((Win.FiveMinutesLive, 90), (Win.TurretLive, 3), (Win.TurretNoDamaged, 2));
        SetLosses((Lose.DestroyBase, 0), seconds: 0);
    }

    public void CreateTower(int l, int d)
    {
        CreateSpecial("Tower", d, "Human", Towers("METower", "Alien_TowerNormal", "450/250/450/800/50/800"));
        SetWins((Win.FiveMinutesLive, 90), (Win.EnemyBossKill, 3), (Win.WinInTime, 120));
        SetLosses((Lose.WinInTime, 180), seconds: 0);
    }

    public void CreateMyTower(int l, int d)
    {
        CreateSpecial("MyTower", d, "Human", Towers("MEMyTower", "Human_TowerNormal", "-250/-250/-250/-650/-650/-650"));
        SetWins((Win.FiveMinutesLive, 90), (Win.EnemyBossKill, 3), (Win.TowerLive, towerCount));
        SetLosses((Lose.PlayerTowerDead, 2), seconds: 0);
    }

    public void CreateMerchant(int l, int d)
    {
        CreateSpecial("Merchant", d, "Alien", "MELeave;");
        SetWins((Win.MerchantNoPass, 90), (Win.EnemyBossKill, 3), (Win.WinInTime, 240));
        SetLosses((Lose.EnemyMerchantDead, 5), seconds: 480);
    }

    public void CreateMyMerchant(int l, int d)
    {
        CreateSpecial("MyMerchant", d, "Alien", "MEMyMerchant,-300,15,15,-1,Human_Merchant;");
        SetWins((Win.MerchantPass, 15), (Win.EnemyBossKill, 3), (Win.MerchantDead, 2));
        SetLosses((Lose.PlayerMerchantDead, 5), seconds: 480);
    }

    private void CreateSpecial(string name, int d, string leadersPeople, string ownEvent)
    {
        var enemy = specialEnemies[d];
        BeginGenerated(name, faction: 0);
        SetEnemy(enemy.level, [$"{leadersPeople}_{enemy.leader}", .. enemy.others]);
        generated.turret = enemy.turret;
        generated.baseInfo.unitName = humanBase;
        generated.eventList = ownEvent + SingleWave(enemy.middle, "1") + SingleWave(enemy.flanks, "0") + SingleWave(enemy.flanks, "2");
    }

    private static string SingleWave((string units, string counts) ships, string lane) =>
        Wave(ships.units, ships.counts, x: 0, lane, interval: 35, delay: 1, mostWaves: 1);

    private static string Towers(string missionEvent, string tower, string rows) =>
        $"{missionEvent},{towerCount},{string.Join('/', Enumerable.Repeat(tower, towerCount))},{towerColumns},{rows};";

    /// <summary>The computer's side of a lane battle, what wins and loses it, and what happens in it.</summary>
    public class Mission
    {
        private const int slotCount = 5;

        /// <summary>Also the place in its list.</summary>
        [XmlAttribute] public int id;
        [XmlAttribute] public int faction;

        /// <summary>Of the enemy's units and base; the level of the chosen difficulty.</summary>
        [XmlAttribute] public int star, level;
        [XmlAttribute] public int hardLevel, crazyLevel, starHard;

        /// <summary>The base level that a player should have.</summary>
        [XmlAttribute] public int Recommend;

        /// <summary>0 for normal, 1 for hard, 2 for crazy.</summary>
        [XmlIgnore] public int curDifficult;

        [XmlElement("Quest")] public Quest quest = new();
        [XmlElement("AIPreference")] public AIPreference aiPerference = new();
        [XmlElement("Build")] public Build build = new();
        [XmlElement("BaseInfo")] public QXPlayerBaseInfo baseInfo = new();
        [XmlElement("Turret")] public string turret = "Alien_TurretNormal";

        /// <summary>The skill of the enemy's base; empty for none.</summary>
        [XmlElement("Skill")] public string skill = "BaseLaser";

        /// <summary>Mission events, apart by ";".</summary>
        [XmlElement("Event")] public string eventList = "";

        /// <summary>The enemy's units; slots can be empty.</summary>
        [XmlElement("UnitInfo")] public List<DataGenericUnit> units = [];

        /// <summary>As they were loaded.</summary>
        [XmlIgnore] public int _levelBackup, _starBackup;

        /// <summary>What a generated mission is, such as "Pirate".</summary>
        [XmlIgnore] public string missionSpecialName = "";
        [XmlIgnore] public DefenceTypeLimit defenceTypeLimit;

        /// <summary>Fills up the slots, and gives units and base the level and stars of the mission.</summary>
        public void Check()
        {
            (_levelBackup, _starBackup) = (level, star);
            while (units.Count < slotCount) units.Add(new DataGenericUnit());
            for (var i = 0; i < slotCount; i++)
                units[i] = IsEmpty(units[i]) ? new DataGenericUnit() : new DataGenericUnit(units[i].name, level, star);
            (baseInfo.level, baseInfo.star) = (level, star);
        }

        public static bool IsEmpty(DataGenericUnit slot) => slot.name is "" or "None";

        public bool IsBossMission() => HasBossQuest() || quest.missionMode == "MEBoss";
        public int GetGameTimeInMinute() => HasBossQuest() ? 10 : 8;

        /// <summary>Takes over the level of a difficulty: 0 for normal, 1 for hard, 2 for crazy.</summary>
        public void SetDiffcult(int difficult)
        {
            curDifficult = difficult;
            level = difficult switch
            {
                2 => crazyLevel,
                1 => hardLevel,
                _ => _levelBackup,
            };
            baseInfo.level = level;
            foreach (var unit in units.Take(slotCount))
                if (!IsEmpty(unit)) unit.level = level;
        }

        private bool HasBossQuest() => quest.quest2 == MissionQuestType.EnemyBossKill || quest.quest3 == MissionQuestType.EnemyBossKill;
    }

    /// <summary>What wins a battle and what loses it, each with a number that it needs.</summary>
    public class Quest
    {
        [XmlAttribute] public MissionQuestType quest1 = MissionQuestType.DestroyBase;
        [XmlAttribute] public MissionQuestType quest2 = MissionQuestType.TurretLive;
        [XmlAttribute] public MissionQuestType quest3 = MissionQuestType.WinInTime;
        [XmlAttribute] public int questParam1, questParam2 = 3, questParam3 = 180;

        /// <summary>The key of the mission's help text.</summary>
        [XmlAttribute] public string missionMode = "";
        [XmlAttribute] public int time = 300;
        [XmlAttribute] public MissionLoseQuestType loseQuest1 = MissionLoseQuestType.DestroyBase;
        [XmlAttribute] public MissionLoseQuestType loseQuest2 = MissionLoseQuestType.WinInTime;
        [XmlAttribute] public int loseQuestParam1, loseQuestParam2 = 3;
    }

    /// <summary>How fast the enemy builds.</summary>
    public class Build
    {
        [XmlAttribute] public int initPoint = 6;
        [XmlAttribute] public float pointRecoverSpeed = 0.5f;

        /// <summary>What is left of the speed while a boss is on the field.</summary>
        [XmlAttribute] public float rocoverScaleOnBoss = 0.5f;
    }

    /// <param name="leader">The ship of his first slot, whose people depends on the battle.</param>
    private sealed record SpecialEnemy(
        int level, string turret, string leader, string[] others, (string units, string counts) middle,
        (string units, string counts) flanks);
}
