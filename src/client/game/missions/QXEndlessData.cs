using System.Globalization;
using System.Text;
using System.Xml.Serialization;

namespace Game;

/// <summary>The player's run through the endless levels: the server keeps the counters, this device the level that waits for him.</summary>
[XmlRoot("QXEndlessData")]
public class QXEndlessData
{
    public const string filename = "QXEndlessData";
    public const string stateEndlessBestLevel = "EndlessBestLevel";
    public const string stateEndlessCurrentLevel = "EndlessCurrentLevel";

    private const int battlesPerLevel = 3;

    /// <summary>A jump ends at least so many levels below the best one.</summary>
    private const int jumpMargin = 10;

    private const string dateFormat = "yyyy-MM-dd";

    /// <summary>The battle of the current level; none until the server has confirmed the first one.</summary>
    [XmlElement("Mission")] public QXMissionList.Mission? mission;

    /// <summary>The level to which the battle belongs; 0 in files of older versions.</summary>
    [XmlElement("MissionLevel")] public int missionLevel;

    [XmlElement("PlantSpriteName")] public string plantSpriteName = "";
    [XmlElement("PlantShadowId")] public int plantShadowId;
    [XmlElement("PlantRotate")] public int plantRotate;

    /// <summary>The number by which the level's planet is known.</summary>
    [XmlElement("PlantAgentId")] public int plantAgentId;

    [XmlElement("NebulaColor")] public string colorNebulaColor = "";

    /// <summary>Keys of texts that tell what waits there, each followed by ";".</summary>
    [XmlElement("EnemyMsgList")] public string enemyMsgList = "";

    [XmlElement("DeviceId")] public string deviceId = "";

    /// <summary>The battles that are left on the current level.</summary>
    [XmlElement("BattleCounter")] public int battleCounter { get; set; } = 1;

    public int curLevel => QXWorldData.states.GetInt(stateEndlessCurrentLevel);
    public int levelId => curLevel;
    public int bestLevel => QXWorldData.states.GetInt(stateEndlessBestLevel);

    private bool canSink => bestLevel > ConfigMisc._.EndlessBestReduceMinLimit;
    private static string todayText => KestNetworkTime.time.ToString(dateFormat, Numbers.culture);

    /// <summary>The run that this device has saved, or a new one from level 1.</summary>
    public static QXEndlessData Load()
    {
        var saved = KestXmlSavingFile.Exists(filename) ? KestXmlSavingFile.LoadData<QXEndlessData>(filename) : null;
        if (saved is { mission: not null } && saved.deviceId == Device.id)
        {
            // The disk may have been too full to take the level that a victory has opened.
            if (saved.missionLevel > 0 && saved.missionLevel != saved.curLevel) saved.GenNextLevel();
            saved.FixData();
            saved.missionLevel = saved.curLevel;
            saved.mission.missionSpecialName = EndlessLevel.NameOf(saved.curLevel);
            return saved;
        }
        var fresh = new QXEndlessData { deviceId = Device.id };
        if (GameClient.allowDataAPI) fresh.Reset();
        fresh.Save();
        return fresh;
    }

    /// <summary>On a disk that takes nothing more the run goes on; the next login draws the level anew.</summary>
    public void Save() => KestXmlSavingFile.SaveIfPossible(this, filename);

    public bool IsNew() => curLevel == 1 && battleCounter == battlesPerLevel;

    public bool CanJump() => bestLevel > 2 * jumpMargin && battleCounter == battlesPerLevel && curLevel < bestLevel - jumpMargin;

    public KestRequest? JumpOver(bool jumpOver100)
    {
        var wanted = curLevel + (jumpOver100 ? 100 : 10);
        var allowed = Math.Min(wanted, bestLevel - jumpMargin);
        return GoTo(Math.Max(allowed, 1));
    }

    public KestRequest? Reset() => GoTo(1);

    /// <summary>Uses one of the level's battles.</summary>
    /// <param name="id">The level whose strength the enemy gets.</param>
    public void StartBattle(int id)
    {
        battleCounter--;
        if (mission is not null) FixLevel(mission, id);
        Save();
    }

    /// <summary>A defeat changes nothing: the battle was counted when it began.</summary>
    public void Lose() { }

    public void GenNextLevel()
    {
        battleCounter = battlesPerLevel;
        _CreateNewState(curLevel);
        Save();
    }

    /// <summary>Records a won level in a request; the caller sends it and then has the next level made.</summary>
    public void AS_MissionComplete(int newBestLevel, int endlessWinPointAmount, Json reqData)
    {
        List<PlayerStateValueSet> changes = bestLevel < newBestLevel ? [NewBest(newBestLevel)] : [];
        changes.Add(Change(stateEndlessCurrentLevel, newBestLevel + 1));
        QXWorldData.states.AS_SetValue(changes, reqData);
        reqData.Add("endlessBestLevelSet", new Json { { "level", newBestLevel } });
        reqData.Add("endlessWinPointAdd", new Json { { "amount", endlessWinPointAmount } });
    }

    /// <summary>A best level too low to sink keeps its old date. The first one above begins today, or it would sink at once.</summary>
    private PlayerStateValueSet NewBest(int level) => canSink ? Change(stateEndlessBestLevel, level) : BestOfToday(level);

    private static PlayerStateValueSet BestOfToday(int level) =>
        new(stateEndlessBestLevel) { setInt = true, valueInt = level, setStr = true, valueStr = todayText };

    private static PlayerStateValueSet Change(string state, int value) => new(state) { setInt = true, valueInt = value };

    private KestRequest? GoTo(int level) =>
        DataAPI.PlayerStates_SetIntOne(stateEndlessCurrentLevel, level)?.AddRspSucc(_ => GenNextLevel());

    private void _CreateNewState(int levelId)
    {
        var nebula = KestColor.FromHsv(KestRandom.Range(0f, 1), KestRandom.Range(0.25f, 0.5f), KestRandom.Range(0.5f, 0.75f));
        colorNebulaColor = KestColor.ColorToHexStr(nebula);
        plantShadowId = KestRandom.Range(0, QXEndlessPlanetHelper.plants.Length);
        plantRotate = KestRandom.Range(0, 360);
        plantAgentId = KestRandom.Range(0, 10000);
        mission = new EndlessLevel(levelId).Create();
        missionLevel = levelId;
        enemyMsgList = EndlessLevel.IsBossLevel(levelId) ? "EnemyMsg_Boss;" : "EnemyMsg_Boss;EnemyMsg_Force;";
    }

    public void CheckReduce()
    {
        if (!ConfigMisc._.EndlessBestReduceEnable || !GameClient.allowDataAPI) return;
        var lastText = QXWorldData.states.GetStr(stateEndlessBestLevel);
        if (lastText == "") DataAPI.PlayerStates_SetStrOne(stateEndlessBestLevel, todayText);
        if (!DateTime.TryParseExact(lastText, dateFormat, Numbers.culture, DateTimeStyles.None, out var last)) return;
        var days = (KestNetworkTime.time.Date - last).Days;
        if (days >= 1 && canSink) SinkTo(Reduced(bestLevel, days));
    }

    private static int Reduced(int level, int days)
    {
        var config = ConfigMisc._;
        for (var day = 0; day < days && level > config.EndlessBestReduceMinLimit; day++)
        {
            level -= level switch
            {
                >= 200 => config.EndlessBestReducePerDay200,
                >= 100 => config.EndlessBestReducePerDay100,
                >= 50 => config.EndlessBestReducePerDay50,
                _ => config.EndlessBestReducePerDay,
            };
        }
        return Math.Max(level, config.EndlessBestReduceMinLimit);
    }

    private void SinkTo(int level)
    {
        var best = BestOfToday(level);
        if (level >= curLevel)
        {
            DataAPI.PlayerStates_SetValue([best]);
            return;
        }
        battleCounter = battlesPerLevel;
        _CreateNewState(level);
        DataAPI.PlayerStates_SetValue([best, Change(stateEndlessCurrentLevel, level)])?.AddRspSucc(_ => Save());
    }

    public void FixData() => FixData(curLevel);

    /// <param name="strengthLevel">The level whose strength the enemy is to have; after a super start it is not the current one.</param>
    public void FixData(int strengthLevel)
    {
        if (mission is null) return;
        var wasWrong = FixLevel(mission, strengthLevel);
        if (curLevel % 2 == 0 && !HasGiant(mission))
        {
            KestLog.MWarning2(nameof(QXEndlessData), $"FixData(me), check fail: MEBoss, levelId={Numbers.Text(curLevel)}");
            _CreateNewState(curLevel);
            EndlessLevel.SetStrength(mission, strengthLevel);
            wasWrong = true;
        }
        if (wasWrong) Save();
    }

    private static bool HasGiant(QXMissionList.Mission mission) =>
        mission.eventList.Split(';', ',').Any(field => field.StartsWith("Lua_MEPrefabUnit", StringComparison.Ordinal));

    /// <summary>Gives a mission the strength of a level; true when it had another.</summary>
    public bool FixLevel(QXMissionList.Mission mission, int levelId, int diffcult = 0)
    {
        if (BattelCheck(mission, levelId, diffcult, out var found)) return false;
        EndlessLevel.SetStrength(mission, levelId);
        KestLog.MWarning2(nameof(QXEndlessData), $"FixLevel, check fail,msg={found}");
        return true;
    }

    /// <summary>Whether a mission has the strength of a level; the message lists what is wanted and what was found.</summary>
    public bool BattelCheck(QXMissionList.Mission mission, int levelId, int diffcult, out string msg)
    {
        var level = EndlessLevel.StrengthOf(levelId);
        var text = new StringBuilder();
        text.Append(Numbers.culture, $"baseLevel={level}\nbaseStar=0\nunitLevel={level}\nunitStar=0\n");
        text.Append(Numbers.culture, $"mission.baseInfo.level={mission.baseInfo.level}\nmission.baseInfo.star={mission.baseInfo.star}\n");
        text.Append(Numbers.culture, $"mission.level={mission.level}\nmission.star={mission.star}\n");
        foreach (var (index, unit) in mission.units.Index())
            text.Append(Numbers.culture, $"mission.units.{index}={unit.level}:{unit.star}\n");
        msg = text.ToString();
        return (mission.baseInfo.level, mission.baseInfo.star) == (level, 0)
            && (mission.level, mission.star) == (level, 0)
            && mission.units.TrueForAll(unit => (unit.level, unit.star) == (level, 0));
    }
}
