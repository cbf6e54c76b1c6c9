/*
 * Runs the timed battle between the player's chosen cruise fleet and the enemy held in
 * QXGlobalBattleCruise, whose fleet ids and enemy info must be set beforehand. The base class
 * calls SetField on creation, then CheckData, PrepareLoot and PlaceFleets in that order. The three
 * Create methods put ships on the field through Add, which makes them either appear in place or
 * fly in, as useAppearEffect says. From then on UnitListUpdate moves each ship on from waiting to
 * moving to free attack.
 */
namespace Game;

/// <summary>The battle of a cruise fleet against the enemy that it has met.</summary>
public sealed class QXBattleCruiseMain : FleetBattleController
{
    public const float battleCruiseGameTime = gameTime;
    public const int battleCruiseUnitArraySlotCount = DataCruiseFleet.battleCruiseUnitArraySlotCount;

    // The slots of a fleet.
    public const int battleCruiseFleetSlotMiddle = 0;
    public const int battleCruiseFleetSlotFrontLeft = 1, battleCruiseFleetSlotFrontRight = 2;
    public const int battleCruiseFleetSlotBackLeft = 3, battleCruiseFleetSlotBackRight = 4;

    /// <summary>Units that have appeared wait until the battle is so many seconds old.</summary>
    private const float waitingTime = 2.5f;

    /// <summary>The distance to a target at which assembled ships stop; most light guns reach little farther.</summary>
    private const float assembledReach = 900;

    /// <summary>The seconds after which the ships of the outer slots appear, in an order that each side draws.</summary>
    private static readonly float[] delay = [0.5f, 1, 1.5f, 2];

    /// <summary>
    /// Side 0 gets its marker at minus this height and side 1 at plus, so by default they stand at
    /// -1600 and 1600.
    /// </summary>
    public static float battleCruiseBasePosY;

    /// <summary>The start line of units that appear, of those that fly in, and the one of the two that is in use.</summary>
    public static float battleCruiseAEStartPosY, battleCruiseNoAEStartPosY, battleCruiseStartPosY;

    /// <summary>How far behind its place a unit begins when it flies in.</summary>
    public static float battleCruiseEnterOffset;

    /// <summary>Between the slots.</summary>
    public static float battleCruiseArrayDistanceX, battleCruiseArrayDistanceY;

    /// <summary>The side of the square that holds the group of one slot.</summary>
    public static float battleCruiseArraySize;

    public static float battleCruiseFieldHalfX, battleCruiseFieldHalfY;
    public static float battleCruiseFieldMaxHalfX, battleCruiseFieldMaxHalfY;

    /// <summary>Units appear at their places; else they fly in.</summary>
    public bool useAppearEffect = true;

    /// <summary>By slot, the seconds after which the ships of the player and of the enemy appear.</summary>
    public float[] delay0 = [0, 0.25f, 0.5f, 0.75f, 1], delay1 = [0, 0.25f, 0.5f, 0.75f, 1];

    /// <summary>
    /// Fills the measures before the class is first used and registers the same method for engine
    /// resets, so that values changed by scripts go back to the defaults.
    /// </summary>
    static QXBattleCruiseMain()
    {
        ResetMeasures();
        Engine.OnReset(ResetMeasures);
    }

    public static QXBattleCruiseMain? instance { get => field.Living(); private set; }

    protected override (string win, string lose) screens => ("BattleCruiseWinUI", "BattleCruiseLoseUI");
    protected override (string win, string lose) screenScripts => ("QXBattleCruiseWinUI", "QXBattleCruiseLoseUI");
    protected override string quitDialog => "MessageBoxCruiseQuitBattle";
    protected override PlayerData enemy => QXGlobalBattleCruise.enemyInfo!.player!;
    protected override int music => isBossFight ? QXAudioPlayer.BGM_BATTLE_BOSS : QXAudioPlayer.BGM_BATTLE;
    /// <summary>
    /// Besides choosing the boss track in music, a true value makes OnStart pass null in place of
    /// ownMusic.
    /// </summary>
    protected override bool isBossFight => mode is QXCruiseMode.Boss or QXCruiseMode.PVP;
    protected override float enterOffset => battleCruiseEnterOffset;

    private static QXCruiseMode mode => QXGlobalBattleCruise.enemyInfo!.mode;
    private static DataCruiseFleet ownFleet => QXWorldData.cruiseFleets.Get(QXGlobalBattleCruise.player0FleetId)!;

    protected override void OnCreate()
    {
        // Set before the base call, which returns early when the scene is idle and otherwise
        // already runs SetField.
        instance = this;
        base.OnCreate();
    }

    public override void ReturnToLobby()
    {
        QXLobbyMain.enterPage = "Cruise";
        QXLobbyMain.enterSubLabel = "CruiseFleetView";
        QXLobbyMain.enterData = QXGlobalBattleCruise.player0FleetId;
        UnloadScene();
    }

    public Unit? CreateCustomUnit(int playerId, int faction, int customUnitId, Vector3 position) =>
        AddAssembled(UnitManager.CreateCustomUnit(QXBattle.players![playerId], customUnitId, false), position);

    public Unit? CreatePrefabUnit(int playerId, int faction, DataGenericUnit info, Vector3 position) =>
        AddAssembled(UnitManager.CreatePrefabUnit(QXBattle.players![playerId], info.name, info.level, info.star, false), position);

    /// <summary>Makes a ship when the turn of its slot has come.</summary>
    public IEnumerator<Wait> CreateUnit(int playerId, int faction, DataGenericUnit info, Vector3 position, int posIndex)
    {
        // Counted before the wait, because CountFleets ends the battle for a side whose ships and
        // arrivals add up to less than 1. With no ship out yet and one to come, 0 + 1 keeps the
        // side alive.
        arrivals[playerId]++;
        var delays = playerId == 0 ? delay0 : delay1;
        // The remainder keeps the index inside the five delays: posIndex 7 uses entry 2.
        if (useAppearEffect) yield return Wait.Seconds(delays[posIndex % delays.Length]);
        // No yield lies between here and Add, so CountFleets cannot run in the gap. Lowering the
        // count first also means that a ship that fails to be made does not keep its side alive.
        arrivals[playerId]--;
        // The battle may have been decided during the wait; a ship made now would join a finished
        // fight.
        if (QXBattle.isGameStop) yield break;
        var (aiName, buildPoint) = QX2BattleMain.RoleOf(info.name);
        var what = $"QXCruisePlayerBuilding.CreateUnit error:playerId={Numbers.Text(playerId)} simpleName={info.name}";
        Unit Make() => UnitManager.CreateSimpleUnit(QXBattle.players![playerId], info.name, info.level, info.star, false);
        Guarded.Run(what, () => Add(Make(), position, aiName, buildPoint));
    }

    protected override void SetField()
    {
        // Must be copied before the start line is chosen below: 1400 for ships that appear, 1300
        // for those that fly in. Add reads the same flag later, so line and entry agree.
        useAppearEffect = QXGlobalBattleCruise.useAppearEffect;
        QXBattle.gameMode = QXGameMode.Cruise;
        QXBattle.diffcult = (int)mode;
        battleCruiseStartPosY = useAppearEffect ? battleCruiseAEStartPosY : battleCruiseNoAEStartPosY;
        QXBattle.battleStartPosY = battleCruiseStartPosY;
        QXBattle.battleBasePosY = battleCruiseBasePosY;
        QXBattle.assembleUnitTurn = true;
        var half = new Vector2(battleCruiseFieldHalfX, battleCruiseFieldHalfY);
        // By default the safe area reaches 1500 by 2300 from the middle, and the one for makers
        // 1600 by 2400.
        SetFieldSize(half, new Vector2(battleCruiseFieldMaxHalfX, battleCruiseFieldMaxHalfY), safeMargin: 100);
    }

    protected override void CheckData(Action onSucc) => QXBattleDataChecker.CheckBattleCruise(onSucc);

    protected override void PrepareLoot(QXBattleLoot loot)
    {
        var player = QXWorldData.player;
        loot.Use(ConfigCruiseDrop._);
        loot.questMoneyBase = ConfigCruiseDrop.GetQuestMoneyBase(mode);
        if (mode == QXCruiseMode.Guerrilla) loot.bossDropRandom = null;
        // Each level is a configured base plus what the player adds for the fleet in use.
        loot.SetLevels(
            ConfigCLevel.GetRandom_Cruise(mode) + player.GetCruiseCLevelAdd(ownFleet),
            ConfigCruiseDrop._.FleetMFLevel[ownFleet.id] + player.GetCruiseMFLevelAdd(ownFleet));
    }

    protected override IEnumerator<Wait> PlaceFleets()
    {
        // Drawn before any ship is made, since CreateUnit reads these arrays. Slot 0 always comes
        // at once; if the draw is 1.5, 0.5, 2, 1, slot 3 waits 2 seconds.
        delay0 = [0, .. KestRandom.ArrayDisorder(delay)];
        delay1 = [0, .. KestRandom.ArrayDisorder(delay)];
        var own = QXCruisePlayerBuilding.CreateBuildling(QXWorldData.player, ownFleet);
        yield return Wait.For(StartRoutine(own.CreateUnits()));
        var theirs = QXCruisePlayerBuilding.CreateBuildling(enemy, enemy.cruiseFleets!.Get(QXGlobalBattleCruise.player1FleetId)!);
        yield return Wait.For(StartRoutine(theirs.CreateUnits()));
        // Read only after the enemy's CreateUnits routine has ended.
        QXBattle.statistics!.enemy1BossTotalCount = theirs.bossCount;
    }

    protected override void UnitListUpdate(QXUnitAI ai, int playerId, int channel)
    {
        // A ship that appeared reaches this branch only after the one below has replaced its
        // InitStop with QXMove; one that flew in has had QXMove pushed by FlyIn.
        if (ai.PeekCmd() == QXUnitAI.QXMove && ai.unit.state == UnitState.Valid && ai.IsStartCruiseModeFreeAttack())
        {
            ai.ClearCmd();
            ai.PushCmd(QXUnitAI.FreeAttack, 0);
        }
        else if (ai.PeekCmd() == QXUnitAI.InitStop && !ai.isEntered && QXBattle.gameTimer > waitingTime)
        {
            ai.ClearCmd();
            ai.PushCmd(QXUnitAI.QXMove, 0);
            ai.isEntered = true;
            ai.unit.Valid();
        }
        // Comes last so that, once the game has stopped, the base class also halts a ship that was
        // given a new command just above.
        base.UnitListUpdate(ai, playerId, channel);
    }

    private Unit? AddAssembled(Unit unit, Vector3 position)
    {
        var ai = Add(unit, position, nameof(QXUnitAI_Super), buildPoint: -1);
        if (ai == null) return null;
        ai.StopAt(assembledReach, gunMargin);
        return unit;
    }

    private QXUnitAI? Add(Unit unit, Vector3 position, string aiName, int buildPoint)
    {
        if (UnitManager.IfSound(unit) == null) return null;
        // A ship that flies in begins enterOffset behind its place: with 1200, an own ship meant
        // for y = -1300 starts at -2500, an enemy meant for 1300 at 2500.
        var ai = Place(unit, position, useAppearEffect ? 0 : enterOffset, aiName, buildPoint);
        if (useAppearEffect) Appear(ai);
        else FlyIn(ai);
        QXBattle.AddUnit(unit, ai);
        if (unit.playerId == 1) unit.sceneObject.GetOrAdd<QXItemDropper>();
        return ai;
    }

    private static void Appear(QXUnitAI ai)
    {
        // UnitListUpdate looks for both this command and a false isEntered; without either it
        // would not release the ship.
        ai.PushCmd(QXUnitAI.InitStop, 0);
        ai.isEntered = false;
        ai.unit.AppearEffect(null);
    }

    private static void ResetMeasures()
    {
        battleCruiseBasePosY = 1600;
        battleCruiseAEStartPosY = 1400;
        battleCruiseStartPosY = battleCruiseNoAEStartPosY = 1300;
        battleCruiseEnterOffset = 1200;
        (battleCruiseArrayDistanceX, battleCruiseArrayDistanceY) = (500, 700);
        battleCruiseArraySize = 600;
        (battleCruiseFieldHalfX, battleCruiseFieldHalfY) = (1400, 2200);
        (battleCruiseFieldMaxHalfX, battleCruiseFieldMaxHalfY) = (1800, 3000);
    }
}
