/*
 * Leads through a fixed run of spoken lines and pop-ups, each step yielding until the one before
 * is over. Once the pop-up on play speed is done, Progress starts two help fleets that run beside
 * it and times its next words to the first of them.
 */
namespace Game;

/// <summary>Explains the lanes, the bases and the play speed, and brings help for the attack.</summary>
public sealed class METutorial_Mission4() : TutorialEvent("M4T")
{
    protected override IEnumerator<Wait> Progress()
    {
        yield return Wait.Seconds(3);
        Say(QXAudio.TutorialChannel1, 3);
        yield return RealSeconds(6);
        Say(QXAudio.TutorialBaseHp, 6, Entry.CrossFade);
        yield return RealSeconds(8);
        dialogMain.HideAll(true);
        yield return ShowPopUp("Quest_Quicken");

        // Both delays count from here, so the fleets come 30 seconds apart, and the wait of 15
        // below matches the first one.
        Start(GenWave_MoveHelp(15));
        Start(GenWave_MoveHelp(45));
        yield return RealSeconds(15);
        Voice(QXAudio.BattleSupport);
        Say(QXAudio.TutorialFleet1, 3);
        yield return ShowPopUp("Quest_4_1");
        Say(QXAudio.TutorialAttackBase, 6, Entry.SamePanel);
        yield return Wait.Seconds(10);
        dialogMain.HideAll(true);
        yield return RemindToBuild(10);
    }

    private static IEnumerator<Wait> GenWave_MoveHelp(float delay)
    {
        // Takes the level of the first filled slot, or 1 if all are empty: slots of null, level 7
        // and level 9 give 7. It is read before the delay, so a later change has no effect.
        var friends = new ScriptedShips(player: 0, level: building.unitInfos.Find(unit => unit is not null)?.level ?? 1);
        yield return Wait.Seconds(delay);
        if (!AnnounceHelp()) yield break;
        yield return friends.Send(4, "Human_Cruiser");
        yield return friends.Send(3, "Human_Medic");
    }
}
