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
}
