/*
 * Runs the battle between the player's chosen ships and those of the enemy in QXGlobalBattleP5v5,
 * where the enemy and both fleet ids must be set beforehand. The base class calls SetField on
 * creation, and later PlaceFleets, which has a building for each side create its units.
 * CreateCustomUnit gives a ship its whole list of commands at once, so this mode needs no per-unit
 * update of its own. The slot index decides whether a ship belongs to the front or the back row.
 */
namespace Game;

/// <summary>The battle of two players' own ships, without loot.</summary>
public sealed class QXBattleP5v5Main : FleetBattleController
{
    /// <summary>How much farther the heavy weapons of the back row reach.</summary>
    private const int backRowReach = 800;

    public const float battleP5v5GameTime = gameTime;

    public static float battleP5v5BasePosY;

    /// <summary>The line of the front row.</summary>
    public static float battleP5v5StartPosY;

    /// <summary>How far behind its place a ship begins.</summary>
    public static float battleP5v5EnterOffset;

    /// <summary>Between the ships of a row, and between the rows.</summary>
    public static float battleP5v5ArrayDistanceX, battleP5v5ArrayDistanceY;

    public static float battleP5v5FieldHalfX, battleP5v5FieldHalfY;
    public static float battleP5v5FieldMaxHalfX, battleP5v5FieldMaxHalfY;

    static QXBattleP5v5Main()
    {
        ResetMeasures();
        Engine.OnReset(ResetMeasures);
    }

    public static QXBattleP5v5Main? instance { get => field.Living(); private set; }

    protected override (string win, string lose) screens => ("BattleP5v5WinUI", "BattleP5v5LoseUI");
    protected override (string win, string lose) screenScripts => ("QXBattleP5v5WinUI", "QXBattleP5v5LoseUI");
    protected override string quitDialog => "MessageBoxP5v5QuitBattle";
    protected override PlayerData enemy => QXGlobalBattleP5v5.enemyPlayer!;
    /// <summary>
    /// isBossFight stays false here, so ownMusic is still handed over along with the boss track.
    /// </summary>
    protected override int music => QXAudioPlayer.BGM_BATTLE_BOSS;
    protected override float enterOffset => battleP5v5EnterOffset;

    protected override void OnCreate()
    {
        instance = this;
        base.OnCreate();
    }

    public override void ReturnToLobby() => UnloadScene();

    public Unit? CreateCustomUnit(int playerId, int faction, int customUnitId, Vector3 position, int arraySlotIndex)
    {
        // Slots from 0 to rowLength - 1 form the front row; rowLength itself is the first slot of
        // the back row.
        var isInBackRow = arraySlotIndex >= QXBattleP5v5PlayerBuilding.rowLength;
        var unit = UnitManager.CreateCustomUnit(QXBattle.players![playerId], customUnitId, isInBackRow);
        // Checked before Place, which already reads the unit's side and moves it; the caller gets
        // null for a rejected ship.
        if (UnitManager.IfSound(unit) == null) return null;
        var ai = (QXUnitAI_SuperP5v5)Place(unit, position, enterOffset, nameof(QXUnitAI_SuperP5v5), buildPoint: -1);
        ai.arraySlotIndex = arraySlotIndex;
        // The player is told that from the back row only heavy weapons reach far enough.
        if (!isInBackRow) ai.StopAt(ai.attackDistance, gunMargin);
        FlyIn(ai);
        // Pushed after the enter and move commands of FlyIn, so attacking follows the flight to
        // the ship's place.
        ai.PushCmd(QXUnitAI.FreeAttack, 0);
        ai.isEntered = false;
        QXBattle.AddUnit(unit, ai);
        return unit;
    }

    protected override void SetField()
    {
        QXBattle.gameMode = QXGameMode.P5v5;
        QXBattle.battleStartPosY = battleP5v5StartPosY;
        QXBattle.battleBasePosY = battleP5v5BasePosY;
        QXBattle.assembleUnitBlock = true;
        QXBattle.craftCreateCmd = [QXUnitAI.FreeAttack];
        GlobalCore.useHighSpeed = true;
        GlobalCore.attackDistance2Add = backRowReach;
        var half = new Vector2(battleP5v5FieldHalfX, battleP5v5FieldHalfY);
        // By default the safe area reaches 2200 by 3200 from the middle, and the one for makers
        // 2300 by 3300.
        SetFieldSize(half, new Vector2(battleP5v5FieldMaxHalfX, battleP5v5FieldMaxHalfY), safeMargin: 200);
    }

    protected override void CheckData(Action onSucc) => QXBattleDataChecker.CheckBattleP5v5(onSucc);

    protected override void PrepareLoot(QXBattleLoot loot) => loot.Use(ConfigBattleDrop.empty);

    protected override IEnumerator<Wait> PlaceFleets()
    {
        // The enemy's routine is not started until the player's has ended, and the battle begins
        // only after both.
        yield return PlaceFleet(QXWorldData.player, QXGlobalBattleP5v5.player0FleetId);
        yield return PlaceFleet(enemy, QXGlobalBattleP5v5.player1FleetId);
    }

    private Wait PlaceFleet(PlayerData player, int fleetId)
    {
        // The id must name a fleet that this player has, as the lookup result is passed on without
        // a null check.
        var building = QXBattleP5v5PlayerBuilding.CreateBuildling(player, player.p5v5Fleets!.Get(fleetId)!);
        return Wait.For(StartRoutine(building.CreateUnits()));
    }

    private static void ResetMeasures()
    {
        battleP5v5BasePosY = 2000;
        battleP5v5StartPosY = 800;
        battleP5v5EnterOffset = 1200;
        battleP5v5ArrayDistanceX = battleP5v5ArrayDistanceY = 1200;
        (battleP5v5FieldHalfX, battleP5v5FieldHalfY) = (2000, 3000);
        (battleP5v5FieldMaxHalfX, battleP5v5FieldMaxHalfY) = (2500, 3500);
    }
}
