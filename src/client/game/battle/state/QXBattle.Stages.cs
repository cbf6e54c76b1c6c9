namespace Game;

public partial class QXBattle
{
    /// <summary>Puts everything back to the start of a battle.</summary>
    public static void InitClear()
    {
        (assembleUnitBlock, assembleUnitTurn) = (false, false);
        (envUnit, envPart, loot, statistics, chlUnits, craftCreateCmd) = (null, null, null, null, null, null);
        (baseUnits, baseTurrets) = ([[], []], [[], []]);
        (missionName, missionId, diffcult, gameMode, gameTime, gameTimer, winner) = ("", 0, 0, QXGameMode._Error, 0, 0, -1);
        (battleStartFreeAttackPosY, battleStartPosY, battleBasePosY) = (300, 2000, 2500);
        battleSafeRect = battleCreatorSafeRect = new Rect(-500, -2000, 1000, 4000);
        (channelCount, channelPosX, channelHalfWidth) = (1, [0], 300);
        (multiChannel, hasTurret, isBattleQX, eventGameEnd, enableGoodLuckDrop) = (false, false, false, false, true);
        (initBattleOK, isGameQuit, isGameStop, isGamePause, inBattle, isBattleInit) = (false, false, false, false, true, true);
        (autoReportCount, autoReportTime) = (0, -1);
        ForgetListeners();
        (GlobalCore.useHighSpeed, GlobalCore.attackDistance2Add) = (false, 0);
    }

    private static void ForgetListeners()
    {
        (onEnemy1BossCreate, onEnemy1BossDead, onUnitCreated, onUnitDie) = (null, null, null, null);
        (onUnitCreatedPlayer0, onUnitCreatedEnemy1) = (null, null);
    }

    private static void Forget()
    {
        InitClear();
        (inBattle, isBattleInit, midUnitIdx) = (false, false, 0);
        (player0, player1, players, playerNone, otherUnits, errorUnits) = (null, null, null, null, null, null);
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

    public static void InitPlayer(PlayerData p1, PlayerData p2) => (players, player0, player1) = ([p1, p2], p1, p2);
    public static void InitOK() => initBattleOK = true;
    public static void StopGame() => isGameStop = true;
    public static void PauseGame(bool pause) => isGamePause = pause;
    public static void QuitGame() => (isGameQuit, inBattle) = (true, false);

    public static void QuitClear()
    {
        (player0, player1, players) = (null, null, null);
        CallScript("BattleQuitClear");
    }
}
