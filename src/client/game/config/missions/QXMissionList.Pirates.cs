namespace Game;

/// <content>Writes battles against pirates into mission 0. What a generator doesn't write stays from the battle before.</content>
public partial class QXMissionList
{
    private const string pirate = "Pirate";
    private const string pirateEvent = "MEPirate;";
    private const string humanBase = "Human_Base";
    private const string allLanes = "yes";
    private const int noEnd = -1;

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

    private Mission generated => missions[0];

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
}
