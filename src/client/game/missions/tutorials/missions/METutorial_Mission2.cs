/*
 * Lets fighters attack on the outer lanes and then repeats a warning while an enemy medic lives.
 * Progress starts one endless GenWave_Enemy for each of lanes 0 and 2, and these run beside it
 * until the battle stops. Until the first warning OnUpdate holds the skill points at 0; clearing
 * holdsSkillPoints releases them.
 */
namespace Game;

/// <summary>Warns of the enemy's medics for as long as one of them heals his boss.</summary>
public sealed class METutorial_Mission2() : TutorialEvent("M2T")
{
    private const string medicName = "Alien_MedicToBoss";

    /// <summary>
    /// Starts as true and is cleared once by Progress, after two waits of 15 real seconds.
    /// </summary>
    private bool holdsSkillPoints = true;

    public override void OnUpdate()
    {
        if (!noToturial && holdsSkillPoints) building.skillPoint = 0;
    }

    protected override IEnumerator<Wait> Progress()
    {
        yield return RealSeconds(15);
        dialogMain.HideAll(true);
        Start(GenWave_Enemy(0));
        Start(GenWave_Enemy(2));
        yield return RealSeconds(15);
        Voice(QXAudio.TutorialsEnemyMedicBoss);
        KestMsgScrollManager.SetEnable(false);
        holdsSkillPoints = false;
        yield return Wait.Seconds(5);
        // Looked up afresh before each round of hints, which takes 11 real seconds. If no such
        // medic is alive at the first look, the written tips are never shown.
        while (UnitManager.GetUnits(1).Any(unit => unit.isAlive && unit.unitName == medicName))
        {
            Voice(QXAudio.TutorialsEnemyMedicBoss);
            Write("TutorialM3Tips", 2.5f);
            yield return RealSeconds(5);
            KestUIGuide.Show("TutorialBuildUnitM3Tips");
            yield return RealSeconds(6);
            HideDialogIfComplete();
        }
    }

    protected override void TidyUp()
    {
        tutorialPanel.Find("SkillPoint")?.SetActive(false);
        tutorialPanel.Find("UnitSkillPoint")?.SetActive(false);
    }

    private static IEnumerator<Wait> GenWave_Enemy(int lane)
    {
        var enemies = new ScriptedShips(player: 1, level: 1);
        // Each lane draws its own first pause, so the two usually do not attack in step.
        yield return Wait.Seconds(KestRandom.Range(3, 7));
        while (!QXBattle.isGameStop)
        {
            // Drawn anew for each round: five fighters are followed by 20 seconds of rest, three
            // by 15.
            var isLarge = KestRandom.Range(0, 2) == 0;
            yield return enemies.Send(isLarge ? 5 : 3, "Alien_Fighter", lane);
            yield return Wait.Seconds(isLarge ? 20 : 15);
        }
    }
}
