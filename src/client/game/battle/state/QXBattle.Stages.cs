/*
 * Moves the static battle state from one stage to the next. InitClear comes first, since it drops
 * the lane lists, bases and listeners that later steps supply. The field settings, InitChlUnit, a
 * base set-up, InitPlayer and Init then fill the state, and InitOK lets the clock and the scripts'
 * updates run. StopGame, PauseGame and QuitGame only set flags that other methods read. Forget is
 * the wider reset that the engine triggers.
 */
namespace Game;

/// <content>The stages of a battle: cleared, set up, begun, decided and left.</content>
public partial class QXBattle
{
    /// <summary>Puts everything back to the start of a battle.</summary>
    public static void InitClear()
    {
        // Players, otherUnits, errorUnits, midUnitIdx and the field's half sizes are left alone
        // here; Forget clears those.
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
        // The outer arrays keep two slots, because InitBase assigns by player index into them.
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
        // These two live outside the battle class, so they would carry over into the next mission
        // if not reset here.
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
        // Must hold as many entries as channelCount, here lane 0 at x = 0.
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
        // OnStep does nothing while this is false, so the clock stands still until InitOK.
        initBattleOK = false;
        isGameQuit = false;
        isGameStop = false;
        isGamePause = false;
        inBattle = true;
        isBattleInit = true;
        autoReportCount = 0;
        autoReportTime = -1;
    }

    /// <summary>
    /// The events are static and would keep listeners of the last battle; new ones must subscribe
    /// after InitClear.
    /// </summary>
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
        // Has to come first, as it sets inBattle and isBattleInit to true, which the next lines
        // undo.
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
        // Null makes UpdateList skip PlaceOthers; otherwise there is one list for each player.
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
                // A base that is no SimpleUnitBase leaves a null turret for its lane.
                baseTurrets[player][lane] = (baseUnits[player][lane] as SimpleUnitBase).Living()?.turret;
            }
        }
        // Integer division picks the middle: 3 lanes give 1, 1 lane gives 0, and 2 lanes give 1.
        midUnitIdx = channelCount / 2;
    }

    /// <summary>For battles without real bases: one unit a side stands for them.</summary>
    public static void InitEmptyBase(Unit[] baseUnits)
    {
        // The parameter hides the field, hence the class name. Only lane 0 exists afterwards, so
        // GetBase with a higher lane runs out of range.
        QXBattle.baseUnits = [[baseUnits[0]], [baseUnits[1]]];
        baseTurrets = [[null], [null]];
        midUnitIdx = 0;
    }

    public static void Init()
    {
        errorUnits = NewLists(2);
        // Reads isBattleQX, so the kind of battle must be set before Init, and after InitClear has
        // put it to false.
        loot = new QXBattleLoot(isBattleQX);
        statistics = new QXBattleStatistics();
        playerNone = new PlayerData();
        playerNone.LoadNone();
        envUnit = new SceneObject("Env") { localPosition = new Vector3(QXConst.battleFaraway, QXConst.battleFaraway) }.Add<EmptyUnit>();
        envUnit.Init(playerNone, "Env");
        envPart = envUnit.part;
        miscNode = new SceneObject("Misc");
        QXAudioPlayer.BossClear();
        // Called last, so that the script finds loot, statistics and the environment unit ready.
        CallScript("BattleInit");
    }

    public static void InitPlayer(PlayerData p1, PlayerData p2)
    {
        // The order matters: p1 becomes player 0, who travels up the field, and p2 player 1.
        players = [p1, p2];
        player0 = p1;
        player1 = p2;
    }

    /// <summary>The engine's frame in which the battle began; rules count from it, as loading takes more frames on some machines.</summary>
    public static int firstFrame { get; private set; }

    public static void InitOK()
    {
        initBattleOK = true;
        firstFrame = Time.frame;
    }

    /// <summary>
    /// Halts gameTimer, makes AddUnit ignore newcomers and LetGo order a stop; only ResetProgress
    /// takes it back.
    /// </summary>
    public static void StopGame() => isGameStop = true;
    public static void PauseGame(bool pause) => isGamePause = pause;

    public static void QuitGame()
    {
        isGameQuit = true;
        inBattle = false;
    }

    public static void QuitClear()
    {
        // The players are gone before the script runs, so it can't read them from here. Lists and
        // statistics stay until InitClear.
        player0 = null;
        player1 = null;
        players = null;
        CallScript("BattleQuitClear");
    }
}
