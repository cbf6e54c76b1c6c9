using System.Xml.Serialization;

namespace Game;

/// <summary>The player's run through the endless levels: the server keeps the counters, this device the level that waits for him.</summary>
[XmlRoot("QXEndlessData")]
public partial class QXEndlessData
{
    public const string filename = "QXEndlessData";
    public const string stateEndlessBestLevel = "EndlessBestLevel";
    public const string stateEndlessCurrentLevel = "EndlessCurrentLevel";

    private const int battlesPerLevel = 3;

    /// <summary>A jump ends at least so many levels below the best one.</summary>
    private const int jumpMargin = 10;

    /// <summary>The battle of the current level; none until the server has confirmed the first one.</summary>
    [XmlElement("Mission")] public QXMissionList.Mission? mission;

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

    /// <summary>The run that this device has saved, or a new one from level 1.</summary>
    public static QXEndlessData Load()
    {
        var saved = KestXmlSavingFile.Exists(filename) ? KestXmlSavingFile.LoadData<QXEndlessData>(filename) : null;
        if (saved is { mission: not null } && saved.deviceId == Device.id)
        {
            saved.FixData();
            saved.mission.missionSpecialName = EndlessLevel.NameOf(saved.curLevel);
            return saved;
        }
        var fresh = new QXEndlessData { deviceId = Device.id };
        if (GameClient.allowDataAPI) fresh.Reset();
        fresh.Save();
        return fresh;
    }

    public void Save() => KestXmlSavingFile.SaveData(this, filename);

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
        List<PlayerStateValueSet> changes = bestLevel < newBestLevel ? [Change(stateEndlessBestLevel, newBestLevel)] : [];
        changes.Add(Change(stateEndlessCurrentLevel, newBestLevel + 1));
        QXWorldData.states.AS_SetValue(changes, reqData);
        reqData.Add("endlessBestLevelSet", new Json { { "level", newBestLevel } });
        reqData.Add("endlessWinPointAdd", new Json { { "amount", endlessWinPointAmount } });
    }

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
        enemyMsgList = EndlessLevel.IsBossLevel(levelId) ? "EnemyMsg_Boss;" : "EnemyMsg_Boss;EnemyMsg_Force;";
    }
}
