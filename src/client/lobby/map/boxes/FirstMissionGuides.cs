using static Game.QXWorldData;

namespace Game;

/// <summary>What a new player is given and shown when he opens the box of a mission.</summary>
internal static class FirstMissionGuides
{
    private const int moneyForUnlock = 3000;
    private const int mostBlueprints = 99;

    private static readonly Lesson firstUnit = new(4, "Human_Frigate", TutorialStateName.FirstUnitUnlock,
        TutorialStateName.FirstUnitUnlockM4_LocalTemp, TutorialStateName.FirstUnitUnlockPre);

    private static readonly Lesson firstFlagship = new(6, "Human_Boss1", TutorialStateName.SkillPointUnitUnlock,
        TutorialStateName.SkillPointUnitUnlockM6_LocalTemp, TutorialStateName.SkillPointUnitUnlockPre);

    /// <summary>A mission at which the player learns to unlock a unit.</summary>
    /// <param name="tutorial">Is done when he has learnt it.</param>
    /// <param name="again">Flags that he is to be led there all the same.</param>
    /// <param name="pointed">Is done when he has been shown the way.</param>
    private sealed record Lesson(int mission, string unit, string tutorial, string again, string pointed);

    /// <summary>Returns whether there is room for other advice.</summary>
    internal static bool Run(BattleEnterInfo battle)
    {
        var mission = battle is { mode: QXGameMode.Mission, diffcult: 0 } ? battle.id : 0;
        if (mission == firstUnit.mission) Grant(firstUnit);
        if (mission == firstFlagship.mission) Grant(firstFlagship);
        if (mission == 1) return LeadIntoFirstMission();
        if (units.HasReady(GenericType.Unit) && LeadToFleet(firstUnit)) return false;
        if (units.Get(firstFlagship.unit) is { isReadyForUnlock: true } && LeadToFleet(firstFlagship)) return false;
        if (!missionPass.IsPassNormal(3) || playerInfo.fuel >= playerInfo.maxFuel / 2) return true;
        if (!userState.HasTutorial(TutorialStateName.UseFulBox))
            KestUIGuide.Show("UseFuelBox", () => DataAPI.UserState_TutorialAdd(TutorialStateName.UseFulBox));
        return false;
    }

    private static bool IsDone(string tutorial) => userState.HasTutorial(tutorial, true);

    private static void Grant(Lesson lesson)
    {
        if (account.money <= moneyForUnlock || units.Get(lesson.unit) is not { isUnlock: false, blueprint: <= mostBlueprints }) return;
        DataAPI.GenericUnits_TutorialSet(lesson.unit);
        if (IsDone(lesson.tutorial)) userState.AddLocalTempFlag(lesson.again);
    }

    private static bool LeadIntoFirstMission()
    {
        if (userState.HasTutorial(TutorialStateName.Mission1Tutorial) && missionPass.IsPassNormal(1)) return true;
        // He has found the way here.
        GameUIGuide.Dismiss("FirstMission");
        var hasOwnShip = fleetInUse.customUnits[0] != 0;
        if (!hasOwnShip) QXOption.battleShowHpBar.value = true;
        KestUIGuide.Show(hasOwnShip ? "Mission1Start" : "BattleInfoFirstFleetEnter");
        KestAppTool.AnalyticsEvent(hasOwnShip ? "tutorial_guide_m1_enter_battle" : "tutorial_guide_m1_prepare_set_fleet", "tutorial", "1");
        return hasOwnShip;
    }

    private static bool LeadToFleet(Lesson lesson)
    {
        if (IsDone(lesson.pointed) || (IsDone(lesson.tutorial) && !userState.HasLocalTempFlag(lesson.again))) return false;
        KestUIGuide.Show("BattleInfoFleetEnter");
        DataAPI.UserState_TutorialAdd(lesson.pointed);
        return true;
    }
}
