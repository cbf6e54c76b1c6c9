/*
 * Picks one of three lessons by QXBattle.missionId; each shows a prompt, waits for the player to
 * act, closes with EndLesson and then reminds him to build. The waiting rests on counters: Prepare
 * adds handlers that raise them, and the lessons poll them through Wait.Until. Prompts are
 * children of the overlay, shown and hidden by FadeIn and FadeOut, and TidyUp switches them off
 * whatever stage was reached.
 */
namespace Game;

/// <summary>One tutorial for missions 1 to 3 that runs every time: the own ship, the base's skill, or a unit for skill points.</summary>
public sealed class METutorial_Mission_Old() : TutorialEvent("")
{
    private const int tipsThreshold = 20;
    private const float fadeTime = 0.5f;
    private const string skillUnitStage = "TutorialBuildUnitSkillPoint";

    private int skillCastCount;
    private int customUnitCount;
    private int skillUnitCount;
    /// <summary>
    /// Set by Progress3 before it waits, since QX2UnitCreated compares each new unit with it.
    /// </summary>
    private string skillUnitName = "";

    protected override bool isWanted => true;
    protected override bool fadesAtStop => false;

    protected override void Prepare()
    {
        main.player0Skill?.onCastNotify += _ => skillCastCount++;
        QXBattle.onUnitCreatedPlayer0 += QX2UnitCreated;
        // Adds 10 to the timer, so the player's own ship is ready later and the prompt on the base
        // comes first.
        if (QXBattle.missionId == 1) building.customUnitCreateCDTimer += 10;
    }

    public override void OnUpdate()
    {
        if (QXBattle.missionId == 1) building.skillPoint = 0;
    }

    protected override IEnumerator<Wait> Progress() => QXBattle.missionId switch
    {
        1 => Progress1(),
        2 => Progress2(),
        3 => Progress3(),
        _ => InTurn(),
    };

    protected override void TidyUp()
    {
        Overlay("BaseHp").SetActive(false);
        Overlay("SkillPointUnitBuild").SetActive(false);
    }

    private IEnumerator<Wait> Progress1()
    {
        yield return Wait.Seconds(1);
        FadeIn("BaseHp", fadeTime);
        Write("TutorialBaseHp", 5);
        KestUIGuide.Show("TutorialBuildUnitM1Star");
        yield return Wait.Seconds(10);
        FadeOut("BaseHp");
        dialogMain.HideAll(true);
        // The lesson waits for the ship to be ready, however long that takes, so the prompt never
        // asks for something that cannot be done yet.
        yield return Wait.Until(() => building.isCustomUnitReady);
        // Ends tweens that still run on the dialog, so that the hiding begun above does not act on
        // the new text.
        Tweens.Kill(dialogMain);
        Write("TutorialBuildCustomUnit", 8);
        KestUIGuide.Show("TutorialBuildCustomUnit");
        // Ships sent before the prompt do not count.
        customUnitCount = 0;
        yield return Wait.Until(() => customUnitCount > 0);
        yield return EndLesson("TutorialBuildCustomUnit");
        yield return RemindToBuild(tipsThreshold);
    }

    private IEnumerator<Wait> Progress2()
    {
        yield return Wait.Seconds(16);
        // Casts during the first 16 seconds are dropped, so the player has to cast once more after
        // the prompt.
        skillCastCount = 0;
        Write("TutorialSkill", 8);
        KestUIGuide.Show("TutorialCastSkill");
        yield return Wait.Until(() => skillCastCount > 0);
        yield return EndLesson("TutorialCastSkill");
        yield return RemindToBuild(tipsThreshold);
    }

    private IEnumerator<Wait> Progress3()
    {
        yield return Wait.Seconds(1.5f);
        // Finds the highest slot whose unit costs skill points, or -1 if there is none: with such
        // units in slots 1 and 3 it gives 3.
        var slot = Enumerable.Range(0, playUI.buttonUnits.Count).LastOrDefault(building.IsSkillPointUnit, -1);
        if (slot >= 0)
        {
            skillUnitName = building.unitInfos[slot]!.name;
            PinPrompt(slot);
            yield return Wait.Seconds(3);
            FadeIn("SkillPointUnitBuild", 0.2f);
            Write(skillUnitStage, 8);
            // The guide appears only when the points suffice for this slot.
            yield return Wait.Until(() => building.skillPoint >= building.unitBuildSkillPoint[slot]);
            KestUIGuide.Show(skillUnitStage);
            // The count is not reset, so a matching unit built since its name was set above ends
            // the wait at once.
            yield return Wait.Until(() => skillUnitCount > 0);
            FadeOut("SkillPointUnitBuild");
        }
        // Also reached when no slot was found; then only the closing steps and the reminder run.
        yield return EndLesson(skillUnitStage);
        yield return RemindToBuild(tipsThreshold);
    }

    private Wait EndLesson(string stage)
    {
        LeaveGuide(stage);
        dialogMain.HideAll(true);
        return Wait.Seconds(3);
    }

    /// <summary>The prompt of the last button points the other way, so that it stays on the screen.</summary>
    private void PinPrompt(int slot)
    {
        var isLast = slot == playUI.buttonUnits.Count - 1;
        var left = Overlay("SkillPointUnitBuild/Prompt_UnitLeft");
        var right = Overlay("SkillPointUnitBuild/Prompt_UnitRight");
        left.SetActive(!isLast);
        right.SetActive(isLast);
        var prompt = isLast ? right : left;
        // Ties the chosen prompt to the rectangle of the slot's button.
        prompt.Get<GuidePositionSetter>()!.target = playUI.buttonUnits[slot].sceneObject.uiRect;
    }

    private void FadeIn(string child, float seconds)
    {
        var group = Overlay(child).Get<CanvasGroup>()!;
        // Made transparent before it is switched on, so that it does not flash up at full
        // strength.
        group.alpha = 0;
        group.sceneObject.SetActive(true);
        Tweens.Fade(group, 1, seconds).Unscaled().Id(this);
    }

    private void FadeOut(string child)
    {
        var group = Overlay(child).Get<CanvasGroup>()!;
        // Switched off only when the fade is done, as an inactive object would vanish at once.
        Tweens.Fade(group, 0, fadeTime).Unscaled().Id(this).OnDone(() => group.sceneObject.SetActive(false));
    }

    private void QX2UnitCreated(Unit unit, int channel)
    {
        // A custom unit counts here alone, even if its name is the awaited one.
        if (unit.unitClass == UnitClass.Custom) customUnitCount++;
        else if (unit.unitName == skillUnitName && CostsSkillPoints(unit)) skillUnitCount++;
    }
}
