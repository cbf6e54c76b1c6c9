using System.Text;
using KestLua;

namespace Game;

/// <summary>
/// The state of the one battle that runs: its sides, lanes, bases and clock. The component gives it its ticks and hosts its routines.
/// </summary>
public partial class QXBattle : Component
{
    public static PlayerData? player0;
    public static PlayerData? player1;
    public static PlayerData[]? players;
    public static PlayerData? playerNone;

    /// <summary>Assembled units avoid each other.</summary>
    public static bool assembleUnitBlock;

    /// <summary>Assembled units move on while they turn.</summary>
    public static bool assembleUnitTurn;

    /// <summary>Casts the events of the battlefield.</summary>
    public static EmptyUnit? envUnit;

    public static Part? envPart;

    /// <summary>Dropped items lie under it.</summary>
    public static SceneObject? miscNode;

    public static Unit?[][] baseUnits = [[], []];

    /// <summary>The lane of the main base.</summary>
    public static int midUnitIdx;

    public static SimpleUnitTurret?[][] baseTurrets = [[], []];

    /// <summary>By player: the AIs of units that belong to no lane.</summary>
    public static KestLinkedList<QXUnitAI>[]? otherUnits;

    /// <summary>By player and lane: the AIs on the lane, the foremost first.</summary>
    public static KestLinkedList<QXUnitAI>[][]? chlUnits;

    /// <summary>By player: AIs that were found in a lane after their unit had gone.</summary>
    public static KestLinkedList<QXUnitAI>[]? errorUnits;

    public static string missionName = "";

    /// <summary>What a unit does once its creation pause ends; none means move on.</summary>
    public static int[]? craftCreateCmd;

    public static QXBattleLoot? loot;
    public static QXBattleStatistics? statistics;

    /// <summary>Half the size of the field beyond which shots are lost.</summary>
    public static float battleFieldMaxHalfY;

    public static float battleFieldMaxHalfX;

    /// <summary>Half the size of the field.</summary>
    public static float battleFieldHalfY;

    public static float battleFieldHalfX;
    public static float battleStartFreeAttackPosY = 300;
    public static float battleStartPosY;
    public static float battleBasePosY;
    public static Rect battleSafeRect;
    public static Rect battleCreatorSafeRect;
    public static int channelCount;
    public static float[] channelPosX = [0];
    public static float channelHalfWidth = 300;
    public static bool eventGameEnd;
    public static bool enableGoodLuckDrop = true;
    public static bool multiChannel;
    public static bool hasTurret;

    /// <summary>A standard lane battle with three lanes, bases and turrets.</summary>
    public static bool isBattleQX;

    public static bool isBattleInit;

    /// <summary>Told how many enemy bosses have come so far.</summary>
    public static Action<int>? onEnemy1BossCreate;

    public static Action<int>? onEnemy1BossDead;
    public static UnitEventDelegate? onUnitCreated;
    public static UnitEventDelegate? onUnitDie;
    public static QXUnitCreatedDelegate? onUnitCreatedPlayer0;
    public static QXUnitCreatedDelegate? onUnitCreatedEnemy1;

    static QXBattle() => Engine.OnReset(Forget);

    /// <summary>The host of timed routines.</summary>
    public static QXBattle? monoInstance { get; private set; }

    public static RVO2DSimulator? rvoSimulator { get; private set; }
    public static int missionId { get; set; }

    /// <summary>0 normal, 1 hard, 2 and above crazy.</summary>
    public static int diffcult { get; set; }

    public static string gameMode { get; set; } = QXGameMode._Error;

    /// <summary>The time limit in seconds.</summary>
    public static int gameTime { get; set; }

    /// <summary>Seconds of battle played.</summary>
    public static float gameTimer { get; set; }

    /// <summary>-1 while undecided.</summary>
    public static int winner { get; set; }

    /// <summary>The set-up is done; clock and units run.</summary>
    public static bool initBattleOK { get; private set; }

    public static bool isGameQuit { get; private set; }

    /// <summary>The outcome is decided.</summary>
    public static bool isGameStop { get; private set; }

    public static bool isGamePause { get; private set; }
    public static bool inBattle { get; private set; }
    public static int autoReportCount { get; set; }
    public static float autoReportTime { get; set; }

    /// <summary>The engine's frame in which the battle began; rules count from it, as loading takes more frames on some machines.</summary>
    public static int firstFrame { get; private set; }

    protected override void OnCreate()
    {
        monoInstance = this;
        rvoSimulator = sceneObject.Get<RVO2DSimulator>();
    }

    protected override void OnStep()
    {
        if (!initBattleOK) return;
        CallScript("BattleUpdate");
        if (!KestGlobal.pause && !isGamePause && !isGameStop) gameTimer += Time.step;
    }

    /// <summary>Calls a global function of the scripts, if they have it.</summary>
    private static void CallScript(string function) => Guarded.Run(function, function, KestLuaClient.Call);

    protected override void OnDestroy()
    {
        if (!ReferenceEquals(monoInstance, this)) return;
        gameTimer = 0;
        monoInstance = null;
        isBattleInit = false;
    }

    public static Unit? GetBase(int playerId, int channel) => channel < 0 ? null : baseUnits[playerId][channel];
    public static Unit? GetBase(int playerId) => GetBase(playerId, midUnitIdx);
    public static Part? GetBasePart(int playerId, int channel) => GetBase(playerId, channel)?.sceneObject.Get<Part>();
    public static Part? GetBasePart(int playerId) => GetBasePart(playerId, midUnitIdx);
    public static SimpleUnitTurret? GetBaseTurret(int playerId, int channel) => channel < 0 ? null : baseTurrets[playerId][channel];

    public static float GetChannelPosX(int channel) => isBattleQX ? channelPosX[channel] : 0;
    public static float GetChannelHalfWidth() => isBattleQX ? channelHalfWidth : 0;

    public static bool IsOutOfBattleField(Vector3 position, float add) =>
        Math.Abs(position.x) > battleFieldHalfX + add || IsOutOfBattleFieldY(position.y, add);

    public static bool IsOutOfBattleFieldY(float y, float add) => Math.Abs(y) > battleFieldHalfY + add;

    public static bool IsOutOfBattleFieldMax(Vector3 position, float add) =>
        Math.Abs(position.x) > battleFieldMaxHalfX + add || IsOutOfBattleFieldYMax(position.y, add);

    public static bool IsOutOfBattleFieldYMax(float y, float add) => Math.Abs(y) > battleFieldMaxHalfY + add;

    /// <summary>Puts everything back to the start of a battle.</summary>
    public static void InitClear()
    {
        ForgetParticipants();
        ForgetListeners();
        ResetMission();
        ResetField();
        ResetProgress();
    }

    private static void ForgetParticipants()
    {
        envUnit = null;
        envPart = null;
        loot = null;
        statistics = null;
        chlUnits = null;
        baseUnits = [[], []];
        baseTurrets = [[], []];
    }

    private static void ResetMission()
    {
        missionName = "";
        missionId = 0;
        diffcult = 0;
        gameMode = QXGameMode._Error;
        gameTime = 0;
        enableGoodLuckDrop = true;
        craftCreateCmd = null;
        assembleUnitBlock = false;
        assembleUnitTurn = false;
        GlobalCore.useHighSpeed = false;
        GlobalCore.attackDistance2Add = 0;
    }

    /// <summary>One lane without turrets, until the battle's controller says otherwise.</summary>
    private static void ResetField()
    {
        battleStartFreeAttackPosY = 300;
        battleStartPosY = 2000;
        battleBasePosY = 2500;
        battleSafeRect = battleCreatorSafeRect = new Rect(-500, -2000, 1000, 4000);
        channelCount = 1;
        channelPosX = [0];
        channelHalfWidth = 300;
        multiChannel = false;
        hasTurret = false;
        isBattleQX = false;
    }

    private static void ResetProgress()
    {
        gameTimer = 0;
        untoldMoney = default;
        winner = -1;
        eventGameEnd = false;
        initBattleOK = false;
        isGameQuit = false;
        isGameStop = false;
        isGamePause = false;
        inBattle = true;
        isBattleInit = true;
        autoReportCount = 0;
        autoReportTime = -1;
    }

    private static void ForgetListeners()
    {
        onEnemy1BossCreate = null;
        onEnemy1BossDead = null;
        onUnitCreated = null;
        onUnitDie = null;
        onUnitCreatedPlayer0 = null;
        onUnitCreatedEnemy1 = null;
    }

    private static void Forget()
    {
        InitClear();
        inBattle = false;
        isBattleInit = false;
        midUnitIdx = 0;
        player0 = null;
        player1 = null;
        players = null;
        playerNone = null;
        otherUnits = null;
        errorUnits = null;
        battleFieldHalfX = battleFieldHalfY = battleFieldMaxHalfX = battleFieldMaxHalfY = 0;
        firstFrame = 0;
    }

    public static void InitChlUnit(int chlCount, bool hasOtherUnit)
    {
        chlUnits = [NewLists(chlCount), NewLists(chlCount)];
        otherUnits = hasOtherUnit ? NewLists(2) : null;
    }

    private static KestLinkedList<QXUnitAI>[] NewLists(int count)
    {
        var lists = new KestLinkedList<QXUnitAI>[count];
        for (var i = 0; i < count; i++) lists[i] = new KestLinkedList<QXUnitAI>();
        return lists;
    }

    public static void InitBase(BaseHull[] baseHulls, int channelCount)
    {
        for (var player = 0; player < 2; player++)
        {
            baseUnits[player] = new Unit?[channelCount];
            baseTurrets[player] = new SimpleUnitTurret?[channelCount];
            for (var lane = 0; lane < channelCount; lane++)
            {
                baseUnits[player][lane] = baseHulls[player].GetBase(lane);
                baseTurrets[player][lane] = (baseUnits[player][lane] as SimpleUnitBase).Living()?.turret;
            }
        }
        midUnitIdx = channelCount / 2;
    }

    /// <summary>For battles without real bases: one unit a side stands for them.</summary>
    public static void InitEmptyBase(Unit[] baseUnits)
    {
        QXBattle.baseUnits = [[baseUnits[0]], [baseUnits[1]]];
        baseTurrets = [[null], [null]];
        midUnitIdx = 0;
    }

    public static void Init()
    {
        errorUnits = NewLists(2);
        loot = new QXBattleLoot(isBattleQX);
        statistics = new QXBattleStatistics();
        playerNone = new PlayerData();
        playerNone.LoadNone();
        envUnit = new SceneObject("Env") { localPosition = new Vector3(QXConst.battleFaraway, QXConst.battleFaraway) }.Add<EmptyUnit>();
        envUnit.Init(playerNone, "Env");
        envPart = envUnit.part;
        miscNode = new SceneObject("Misc");
        QXAudioPlayer.BossClear();
        CallScript("BattleInit");
    }

    public static void InitPlayer(PlayerData p1, PlayerData p2)
    {
        players = [p1, p2];
        player0 = p1;
        player1 = p2;
    }

    public static void InitOK()
    {
        initBattleOK = true;
        firstFrame = Time.frame;
    }

    public static void StopGame() => isGameStop = true;
    public static void PauseGame(bool pause) => isGamePause = pause;

    public static void QuitGame()
    {
        isGameQuit = true;
        inBattle = false;
    }

    public static void QuitClear()
    {
        player0 = null;
        player1 = null;
        players = null;
        CallScript("BattleQuitClear");
    }

    /// <summary>The text of a battle report.</summary>
    public static string Debug()
    {
        var text = new StringBuilder($"{gameMode},missionId={missionId},gameTimer={Numbers.Text(gameTimer)},gameTime={gameTime}\n")
            .Append($"time={Numbers.Text(Time.now)}\n{UnitManager.Debug()}\n==================================\n");
        if (otherUnits is null) text.Append("~~otherUnits=null\n");
        for (var player = 0; player < otherUnits?.Length; player++) Debug(text, $"~~otherUnits{player}", otherUnits[player]);
        if (chlUnits is null) text.Append("~~chlUnits=null\n");
        for (var player = 0; player < chlUnits?.Length; player++)
            for (var lane = 0; lane < chlUnits[player].Length; lane++) Debug(text, $"~~chlUnits{player}.{lane}", chlUnits[player][lane]);
        return text.ToString();
    }

    private static void Debug(StringBuilder text, string name, KestLinkedList<QXUnitAI> units)
    {
        text.Append($"{name}={units.Count}\n");
        foreach (var ai in units) text.Append(DebugUnit(ai)).Append(", ");
        text.Append('\n');
    }

    public static string DebugUnit(QXUnitAI? ai)
    {
        if (ai == null) return "ai=null";
        return ai.unit == null ? "ai.unit=null" : $"{ai.unit.id}:{ai.unit.unitName}:{ai.unit.state}:{ai.unit.curHp}";
    }
}
