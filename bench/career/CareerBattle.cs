using static Game.QXWorldData;

namespace Bench;

/// <summary>How a battle went, and what the player had when it began.</summary>
/// <param name="stars">0 for a defeat.</param>
/// <param name="pay">The credits that it brought.</param>
internal sealed record CareerBattle(int level, int score, long money, int fuel, float seconds = 0, int stars = 0, long pay = 0)
{
    private const float frame = 1 / 20f;

    /// <summary>Seconds after the decision in which the battle is settled.</summary>
    private const float ending = 5;

    private static CareerBattle now => new(playerBase.level, Quartermaster.FleetScore(), account.money, playerInfo.fuel);

    internal static CareerBattle Fight(BattleEnterInfo mission, Tactic tactic)
    {
        var before = now;
        Enter(mission);
        while (!QXBattle.isGameStop)
        {
            CareerHand.Play(tactic);
            Step();
        }
        return before.Settled(() => QX2BattleMain.resultStar);
    }

    /// <summary>A battle of two whole fleets, in which nobody gives orders.</summary>
    internal static CareerBattle Watch(string scene)
    {
        var before = now;
        ScreenLoading.LoadBattle(scene);
        AwaitStart();
        while (!QXBattle.isGameStop) Step();
        var battle = before.Settled(() => 1);
        // The arena leads back to the lobby by itself, and from there the next battle would wait for a curtain, which takes time.
        if (Scenes.Find(QXLobbyMain.sceneName) is not null) Scenes.Unload(QXLobbyMain.sceneName);
        return battle;
    }

    private static void Enter(BattleEnterInfo mission)
    {
        QXSetting.SetHardMode(mission is { mode: QXGameMode.Mission, diffcult: > 0 });
        QXLobbyMain.EnterBattle(mission);
        AwaitStart();
        foreach (var slot in QXOption.autoFleetSlots) slot.value = true;
    }

    /// <summary>No time passes meanwhile, so that the battle begins in the same way however long it loads.</summary>
    private static void AwaitStart()
    {
        do Engine.Frame(0);
        while (!QXBattle.initBattleOK || QXBattle.isGameStop);
        OnlineGame.Settle();
        DisplayEffectDetailOption.Apply(DisplayEffectLevel.Low);
    }

    private CareerBattle Settled(Func<int> starsOfWin)
    {
        var (lasted, isWon) = (QXBattle.gameTimer, QXBattle.winner == 0);
        for (var i = 0; i < ending / frame; i++) Step();
        OnlineGame.Settle();
        return this with { seconds = lasted, stars = isWon ? starsOfWin() : 0, pay = account.money - money };
    }

    private static void Step()
    {
        Engine.Frame(frame);
        // Here frames without time would shift what counts frames, so the server just gets a moment to answer.
        if (GameClient.isInWaiting) Thread.Sleep(1);
    }
}
