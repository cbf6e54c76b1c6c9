using KestUI;

namespace Bench;

/// <summary>Gives the orders of a <see cref="Tactic"/>, and follows the lessons of the first missions.</summary>
internal static class CareerHand
{
    private const int middleLane = 1;

    /// <summary>The build points that he saves for one group.</summary>
    private const int groupPoints = 14;

    private static QX2BattleMain main => QX2BattleMain.instance!;

    internal static void Play(Tactic tactic)
    {
        LetBuild(tactic is Tactic.Builder or Tactic.BuilderAndSkill);
        if (tactic == Tactic.OneLane) SendGroup();
        if (tactic is Tactic.BuilderAndSkill or Tactic.OneLane) CastSkill();
        FollowLessons(tactic);
    }

    /// <summary>In the first missions, whose screen switches the builder off, it stands for the player's own hand.</summary>
    private static void LetBuild(bool builds)
    {
        if (QXOption.missionAutoBattle == builds && main.autoBuildSlot[0] == builds) return;
        QXOption.missionAutoBattle.value = builds;
        main.OnAutoBuildChange();
    }

    private static void SendGroup()
    {
        var building = main.player0Building;
        building.CreateCustomUnit(middleLane, 0);
        if (building.point < groupPoints) return;
        for (var round = 0; round < groupPoints; round++)
            for (var slot = building.unitInfos.Count - 1; slot >= 0; slot--) building.CreateUnit(slot, middleLane, 1, 0);
    }

    /// <summary>Aims at the foremost enemy of the lane that has most of them.</summary>
    private static void CastSkill()
    {
        if (main.player0Skill is not { } skill || skill.GetSkillState() != SkillState.Ready) return;
        if (QX2BattlePlayUI.instance!.buttonSkill.firstCDTimer > 0) return;
        var (lane, enemies) = QXBattle.chlUnits![1].Index().MaxBy(entry => entry.Item.Count);
        if (enemies.Count == 0) return;
        (skill.castChannel, skill.castPosition) = (lane, enemies.Select(ai => ai.unit.position).MinBy(place => place.y));
        skill.Cast();
    }

    /// <summary>Reads what is shown, and casts the base's skill when the guide asks for something.</summary>
    private static void FollowLessons(Tactic tactic)
    {
        if (KestModalDialogManager.inModel) KestModalDialogManager.ExitWindow(ModalDialogExitCode.Ok);
        foreach (var popUp in main.uiTutorial!.children)
            if (popUp.activeSelf && popUp.name.StartsWith("Quest_", StringComparison.Ordinal)) popUp.Get<Button>()!.clicked.Call();
        if (!KestUIGuide.isShown) return;
        KestUIGuide.Close();
        if (QXBattle.missionId != 1 || tactic == Tactic.Idle || main.player0Skill is not { } skill) return;
        skill.castChannel = middleLane;
        skill.Cast();
    }
}
