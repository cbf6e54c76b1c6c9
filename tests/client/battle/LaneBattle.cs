/*
 * Sets up a lane battle directly from the game's managers, without a mission, a builder or an
 * opponent. Begin has to come first: it fills the static state of QXBattle, creates both players
 * and their bases, and lets the bases settle. After that Send places ships, Turret finds a base's
 * turret, and Run advances the lanes and the engine together.
 */
namespace ClientTests;

/// <summary>A lane battle with the game's own ships, bases and turrets, but nobody who sends them.</summary>
internal static class LaneBattle
{
    internal const float frame = 1 / 30f;

    /// <summary>Those of both players.</summary>
    internal static BaseHull[] hulls { get; private set; } = [];

    internal static void Begin()
    {
        PartTables.Begin();
        KestLocalization.InitEnv();
        KestLocalization.LoadFromResources();
        Common.gameState = GameState.Battle;
        LayerManager.Init();
        UnitManager.Init();
        BulletManager.Init();
        EffectManager.Init();
        QXBattle.InitClear();
        QXBattle.isBattleQX = true;
        QXBattle.hasTurret = true;
        QXBattle.channelPosX = QXConst.battleQXmoveChannelPosX;
        QXBattle.battleStartPosY = QXConst.battleQXStartPosY;
        (QXBattle.battleFieldMaxHalfX, QXBattle.battleFieldMaxHalfY) = (QXConst.battleFieldMaxHalfX, QXConst.battleFieldMaxHalfY);
        var battle = new SceneObject("battle");
        battle.Add<RVO2DSimulator>();
        battle.Add<QXBattle>();
        QXBattle.InitPlayer(new PlayerData { playerId = 0, faction = 0 }, new PlayerData { playerId = 1, faction = 2 });
        // MakeBase reads QXBattle.players, so InitPlayer must have run, and InitBase below needs
        // both hulls. The index in this array is the player's number.
        hulls = [MakeBase(0, "Human_"), MakeBase(1, "Alien_")];
        QXBattle.InitChlUnit(3, hasOtherUnit: false);
        QXBattle.InitBase(hulls, 3);
        QXBattle.Init();
        QXBattle.InitOK();
        // The bases rise into their places.
        Run(3);
    }

    private static BaseHull MakeBase(int player, string people)
    {
        var hull = new SceneObject(people + "Base").Add<BaseHull>();
        hull.Init(QXBattle.players![player], people + "Base", 1, 0, people + "TurretNormal", 1, 0);
        return hull;
    }

    /// <summary>Sends a ship out on a lane, somewhere on the way.</summary>
    /// <param name="aiName">The class that steers it, in place of its own.</param>
    internal static QXUnitAI Send(int player, string name, int lane, float y, int command = QXUnitAI.QXMove, string? aiName = null)
    {
        var unit = UnitManager.CreateSimpleUnit(QXBattle.players![player], name, 1, 0, useAttackDistance2: false);
        unit.channel = lane;
        // Player 1's ships are turned by 180 degrees, since the two sides travel towards each
        // other.
        unit.ResetPosition(new Vector3(QXBattle.channelPosX[lane], y), player == 0 ? 0 : 180);
        var ai = QXUnitAI.Create(unit, aiName ?? QXUnitConfigDefine.Get(name)!.ai);
        // The target is the other side's base on the same lane.
        ai.Init(QXBattle.GetBase(1 - player, lane)!, player, lane);
        ai.PushCmd(command, 0);
        // A ship that enters is given the move command as well. With another command there is no
        // entry to start it, so it is made valid at once.
        if (command == QXUnitAI.QXEnter) ai.PushCmd(QXUnitAI.QXMove, 0);
        else unit.Valid();
        QXBattle.AddUnit(unit, ai);
        return ai;
    }

    internal static SimpleUnitTurret Turret(int player, int lane) => ((SimpleUnitBase)hulls[player].GetBase(lane)).turret!;

    internal static void Run(float seconds)
    {
        // Rounding keeps an inexact quotient from costing a frame: 0.1 s is three frames.
        for (var i = 0; i < MathF.Round(seconds / frame); i++)
        {
            // The walk sorts the lanes and drops the dead, and comes before the frame, so the
            // frame works on lanes that are up to date.
            QXBattle.UpdateList(null);
            Engine.Frame(frame);
        }
    }
}
