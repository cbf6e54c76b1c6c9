using KestUI;
using static Game.QXWorldData;

namespace Bench;

/// <summary>A mission as the automatic builder fought it, and what the player had when it began.</summary>
/// <param name="stars">0 for a defeat.</param>
internal sealed record CareerBattle(int level, int score, long money, int fuel, float seconds, int stars)
{
    private const float frame = 1 / 20f;

    /// <summary>Seconds after the decision in which the battle is settled.</summary>
    private const float ending = 5;

    private static QX2BattleMain main => QX2BattleMain.instance!;

    internal static CareerBattle Fight(BattleEnterInfo mission, bool builds)
    {
        var before = new CareerBattle(playerBase.level, Quartermaster.FleetScore(), account.money, playerInfo.fuel, 0, 0);
        Enter(mission);
        while (!QXBattle.isGameStop)
        {
            LetBuild(builds);
            FollowLessons();
            Step();
        }
        var (seconds, isWon) = (QXBattle.gameTimer, QXBattle.winner == 0);
        for (var i = 0; i < ending / frame; i++) Step();
        return before with { seconds = seconds, stars = isWon ? QX2BattleMain.resultStar : 0 };
    }

    private static void Enter(BattleEnterInfo mission)
    {
        QXLobbyMain.EnterBattle(mission);
        do Step();
        while (!QXBattle.initBattleOK || QXBattle.isGameStop);
        DisplayEffectDetailOption.Apply(DisplayEffectLevel.Low);
        foreach (var slot in QXOption.autoFleetSlots) slot.value = true;
    }

    /// <summary>In the first missions, whose screen switches the builder off, it stands for the player's own hand.</summary>
    private static void LetBuild(bool builds)
    {
        if (QXOption.missionAutoBattle == builds && main.autoBuildSlot[0] == builds) return;
        QXOption.missionAutoBattle.value = builds;
        main.OnAutoBuildChange();
    }

    /// <summary>Reads what is shown, and casts the base's skill when the guide asks for something.</summary>
    private static void FollowLessons()
    {
        if (KestModalDialogManager.inModel) KestModalDialogManager.ExitWindow(ModalDialogExitCode.Ok);
        foreach (var popUp in main.uiTutorial!.children)
            if (popUp.activeSelf && popUp.name.StartsWith("Quest_", StringComparison.Ordinal)) popUp.Get<Button>()!.clicked.Call();
        if (!KestUIGuide.isShown) return;
        KestUIGuide.Close();
        if (QXBattle.missionId != 1 || !QXOption.missionAutoBattle || main.player0Skill is not { } skill) return;
        skill.castChannel = 1;
        skill.Cast();
    }

    private static void Step()
    {
        Engine.Frame(frame);
        OnlineGame.Settle();
    }
}
