/*
 * Builds a bare battle of three lanes, puts single ships into its middle lane and clears it all
 * away again. Begin returns the scene object that End needs, and Enter belongs between the two, as
 * it looks up the enemy's base. The battle lives in static state of the game, so one has to end
 * before the next begins.
 */
namespace Bench;

/// <summary>A battle without missions, builders or firing bases, for fights on its middle lane.</summary>
internal static class OpenLane
{
    internal const int lane = 1;

    /// <summary>Longer than any fight.</summary>
    private const int always = 600;

    internal static SceneObject Begin(PlayerData player, PlayerData enemy)
    {
        Common.InitScene(GameState.Battle, "Bench");
        QXBattle.InitClear();
        (QXBattle.isBattleQX, QXBattle.channelPosX) = (true, QXConst.battleQXmoveChannelPosX);
        (QXBattle.battleFieldMaxHalfX, QXBattle.battleFieldMaxHalfY) = (QXConst.battleFieldMaxHalfX, QXConst.battleFieldMaxHalfY);
        var battle = new SceneObject("battle");
        battle.Add<RVO2DSimulator>();
        battle.Add<QXBattle>();
        BattleTimer.Create(battle);
        BattleLogicFrame.Create(battle);
        QXBattle.InitPlayer(player, enemy);
        QXBattle.InitChlUnit(3, hasOtherUnit: false);
        // The players must be set by now, as MakeBase takes the owner of each base from
        // QXBattle.players.
        QXBattle.InitBase([MakeBase(0, battle), MakeBase(1, battle)], 3);
        QXBattle.Init();
        QXBattle.InitOK();
        return battle;
    }

    internal static void End(SceneObject battle)
    {
        // Goes through a copy, as freeing a unit may take it out of the list.
        foreach (var unit in UnitManager.allUnits.ToArray()) unit.ForceFree();
        BulletManager.Clear();
        EffectManager.Clear();
        EngineObject.DestroyNow(battle);
    }

    /// <summary>
    /// The place is given as player 0 sees it and turned about the centre for player 1: (0, -500)
    /// becomes (0, 500), facing 180 degrees.
    /// </summary>
    internal static QXUnitAI Enter(Unit unit, string aiName, int player, Vector2 place)
    {
        unit.ResetPosition(player == 0 ? place : -place, player == 0 ? 0 : 180);
        unit.channel = lane;
        var ai = QXUnitAI.Create(unit, aiName);
        ai.Init(QXBattle.GetBase(1 - player, lane)!, player, lane);
        ai.PushCmd(QXUnitAI.QXMove, 0);
        unit.Valid();
        QXBattle.AddUnit(unit, ai);
        return ai;
    }

    /// <summary>It only tells where the lanes end; its turrets hold their fire.</summary>
    private static BaseHull MakeBase(int player, SceneObject battle)
    {
        var hull = new SceneObject("Base", battle).Add<BaseHull>();
        hull.Init(QXBattle.players![player], "Human_Base", 1, 0, "Human_TurretNormal", 1, 0);
        ((SimpleUnitBase)hull.GetBase(lane)).turret!.forbidWeaponTime = always;
        return hull;
    }
}
