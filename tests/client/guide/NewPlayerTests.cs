/*
 * Plays through the lessons of a new player and checks which ones appear, when they stay away and
 * what they leave in the player's data. Tests either start at the first scene with an empty data
 * folder or call Open, which builds a player with missions won and chosen lessons unlearnt.
 * Novice.FollowUntil then follows the guide until a condition holds and returns the stages it went
 * through, while Finger and Lobby do what the player does by himself. A learnt lesson is a flag in
 * userState.tutorial. Logging in again shows what the server has kept.
 */
namespace ClientTests;

/// <summary>The way of a new player, with the pointer and against the real server.</summary>
public class NewPlayerTests
{
    /// <summary>
    /// The lobby must have been created before this is asked; while it exists but is hidden, as
    /// during a battle, the answer is false.
    /// </summary>
    private static bool isInLobby => QXLobbyUI.instance!.isActiveAndEnabled;

    /// <summary>Opens the lobby for a player who has won some missions and has had all lessons but some.</summary>
    internal static void Open(string page, int missions, Action<Json>? prepare = null, params string[] unlearnt)
    {
        // One "1" stands for each mission won, so 3 gives "111". The test's own prepare is joined
        // behind it and can therefore change the role that the missions have produced.
        TestGame.Start(prepare: Campaign.After(new string('1', missions)) + prepare);
        Trained.OfferLessons(true);
        // Every flag that any stage's condition names is set first, and then the unlearnt ones are
        // taken out. This has to happen before the lobby is entered, as a lesson may start there
        // at once.
        var flags = KestUIGuideInfo.stages.Select(stage => stage.showCondition?.tutorialStateName ?? "").Where(flag => flag != "");
        QXWorldData.userState.tutorial.UnionWith(flags);
        QXWorldData.userState.tutorial.ExceptWith(unlearnt);
        Lobby.Enter(page);
    }

    [Fact]
    public void HeIsLedFromAnEmptyDataFolderThroughTheFirstMissionToHisFirstFittedPart()
    {
        FirstScene.Start(isNew: true);
        FirstScene.Click("Asking/Agree");
        FirstScene.Click("FirstLoadingUserSignPanel/Guest");
        FirstScene.LogIn();
        Finger.WaitUntil(() => Finger.Sees(FirstScene.story));
        Assert.EndsWith("Take command.", Finger.Read($"{FirstScene.story}/Content"));
        // Clicks until the story is gone, so the number of its pages does not matter.
        for (; Finger.Sees(FirstScene.story); Finger.Run(1)) Finger.Click($"{FirstScene.story}/Content");
        Finger.WaitUntil(() => !QXFirstLoadingUIPanel.isShown);
        Session.Join(TestServer.shared);
        Assert.Equal(QXGameMode.Tutorial, QXSetting.gameMode);

        Assert.Contains("TutorialBuildUnitMulti", Novice.FollowUntil(() => isInLobby));
        Assert.Equal(KestLocalization.GetUI("Map", "Galaxy"), Finger.Read("Heading/Title"));
        Assert.Equal(["FirstChapter", "FirstMission", "BattleInfoFirstFleetEnter", "FleetCustomUse", "Mission1Start"],
            Novice.FollowUntil(() => !isInLobby));
        Assert.Contains("TutorialCastSkill", Novice.FollowUntil(() => isInLobby));
        Assert.True(QXWorldData.missionPass.IsPassNormal(1));

        // From here the player leaves the guided path in the middle of the lesson: he changes the
        // layer, opens all parts, closes the guide bar and goes back. The guide must still lead
        // him to a fitted cannon.
        Novice.FollowUntil(() => Novice.step == "FirstPart.5");
        Finger.Click("Layers/SlotLayerButton_Module");
        Assert.Equal(SlotLayer.Module, QXUnitEditorUIEvent.curSlotLayer);
        Finger.Click("AllParts");
        Finger.Click("GuideBar/Close");
        Finger.Click("GoBack");
        Novice.FollowUntil(() => !KestUIGuide.isShown);
        Lobby.Show("World");
        Assert.False(KestUIGuide.isShown);
        // The checks below read the data after a new login, so they fail if the part or the flags
        // were changed on the client alone.
        Session.Relogin();
        var ship = QXWorldData.customUnits.Get(QXWorldData.fleetInUse.customUnits[0])!;
        // A slot holds only the id of its part, so the name has to be looked up among the player's
        // parts.
        Assert.Equal("Cannon", QXWorldData.parts.Get(ship.slots.Single(slot => slot.name == "Cannon1").id)!.name);
        Assert.Superset(new HashSet<string> { "T1", "M1T", "FirstPart" }, QXWorldData.userState.tutorial);
    }

    [Fact]
    public void WhoLosesTheFirstBattleFightsItAgain()
    {
        FirstScene.StartAsGuest();
        FirstScene.Play();
        Session.Join(TestServer.shared);
        // The battle is lost on purpose in its first building lesson, before any custom ship
        // exists.
        Novice.FollowUntil(() => Novice.step == "TutorialBuildUnit.1");
        QX2BattleMain.instance!.GameLose();
        Assert.Contains("FirstBattleAgain", Novice.FollowUntil(() => Novice.step == "FirstBattleEnter.1"));
        Assert.Equal((QXGameMode.Tutorial, 0), (QXBattle.gameMode, QXWorldData.customUnits.count));
    }

    [Fact]
    public void WhoLeavesTheFirstBattleKeepsHisAccount()
    {
        FirstScene.StartAsGuest();
        FirstScene.Play();
        // Remembered before he quits, because playing again must return to this account and not
        // create another guest.
        var account = (DataUser.instance!.gid, DataUser.instance.id);
        Novice.FollowUntil(() => Finger.Sees("ButtonTutorialQuit"));
        Finger.Click("ButtonTutorialQuit");
        Finger.Click("MessageBoxQuitTutorialBattle/Leave");
        FirstScene.Until(() => !QXFirstLoadingState.gameInitAndLoginOK);
        FirstScene.Play();
        Assert.Equal(account, (DataUser.instance!.gid, DataUser.instance.id));
        Assert.Equal(QXGameMode.Tutorial, QXSetting.gameMode);
    }

    [Fact]
    public void WhoSkipsALessonNeverMeetsItAgain()
    {
        Open("Base", missions: 0);
        // All flags are set here, yet the lesson appears: with no mission won, the flags alone do
        // not hold it back.
        Assert.Equal("FirstCampaign.1", Novice.step);
        Finger.Click("Guide/Skip");
        Lobby.Show("World");
        Assert.False(KestUIGuide.isShown);
        KestUIGuide.Show("BattleInfoFirstFleetEnter");
        Finger.Run(1);
        Finger.Click("Guide/Skip");
        Finger.Run(1);
        Session.Relogin();
        Lobby.Enter("Base");
        // Even a direct request for a stage shows nothing after the skip and the new login.
        KestUIGuide.Show("BattleInfoFirstFleetEditor");
        Assert.False(KestUIGuide.isShown);

        Open("Base", missions: 2, unlearnt: "FIU");
        Finger.Click("Guide/Skip");
        Lobby.Show("World");
        Assert.False(KestUIGuide.isShown);

        // Nor is he led to his first mission again once he has been there.
        Open("Chapter1", missions: 0);
        Campaign.Arrive("Chapter1");
        Novice.FollowUntil(() => Finger.Sees("MessageBoxBattleInfo"));
        KestUIGuide.Close();
        Lobby.Show("Base");
        Assert.False(KestUIGuide.isShown);
    }

    /// <summary>
    /// Without stage names a row expects no lesson at all. That holds when the cannon is already
    /// fitted, when none is owned and when another gun sits in its slot. Only an empty slot with a
    /// cannon in store brings the lesson, even if many other parts crowd the list.
    /// </summary>
    [Theory]
    [InlineData("fitted")]
    [InlineData("sold")]
    [InlineData("replaced")]
    [InlineData("out of sight", "FirstPart")]
    public void TheLessonOnTheCannonNeverAsksForOneThatIsNotThere(string fate, params string[] stages)
    {
        Open("Base", missions: 1, unlearnt: "FirstPart", prepare: role =>
        {
            var slots = role["customUnits"]!.items.Single()["slots"]!;
            var slot = slots.items.Single(each => each.Text("n") == "Cannon1");
            // Id 0 empties the slot.
            if (fate is "sold" or "out of sight") slot.Set("id", 0);
            // Renaming the one part called Cannon leaves the player without any.
            if (fate == "sold") role["parts"]!.items.Single(part => part.Text("n") == "Cannon").Set("n", "Gun");
            // 30 is the first of the thirty Railguns with ids 30 to 59 that are added below.
            if (fate == "replaced") slot.Set("id", 30);
            if (fate is "replaced" or "out of sight")
                for (var id = 30; id < 60; id++) Quartermaster.Add(role, $"{id}|Railgun|3|1|1|0|0||");
        });
        Assert.Equal(stages, Novice.FollowUntil(() => !KestUIGuide.isShown));
    }

    [Fact]
    public void HeRaisesHisFirstShipAfterTheSecondMissionEvenIfHePressesEscape()
    {
        Open("Chapter1", missions: 2, unlearnt: "FIU");
        Novice.FollowUntil(() => Novice.step == "FirstUpgrade.3");
        // Escape in the middle of the lesson must neither end it nor leave a dialog open: the same
        // stage goes on until the fighter has level 2.
        Finger.Press(Key.Escape);
        Assert.Equal(["FirstUpgrade"], Novice.FollowUntil(() => !KestUIGuide.isShown));
        Assert.Equal(2, QXWorldData.units.Get("Human_Fighter")!.level);
        Assert.False(KestModalDialogManager.inModel);
    }

    [Fact]
    public void TheLessonOnLevelsWaitsUntilThereIsOneToGain()
    {
        Open("Base", missions: 2, unlearnt: "FIU", prepare: role =>
        {
            // The fighter is raised to the level of the base, which leaves nothing to gain.
            foreach (var unit in role["genericUnits"]!.items.Where(unit => unit.Text("n") == "Human_Fighter"))
                unit.Set("l", role["playerBase"]!.Int("level"));
        });
        Assert.False(KestUIGuide.isShown);
        // The flag must stay unset, so that the lesson can still come later.
        Assert.False(QXWorldData.userState.HasTutorial("FIU"));
    }

    [Theory]
    [InlineData(4, "Human_Frigate", "Human_Bomber", "UnitUnlock", "FUUP")]
    [InlineData(6, "Human_Boss1", "Human_Bomber", "FleetSkillUnitUnlock2", "SUUP")]
    public void BeforeSomeMissionsHeUnlocksAShipAndTakesItAlong(int mission, string unit, string replaced, string stage, string flag)
    {
        // Level 0 means that the ship is still locked. The missions before the given one are won,
        // and only the lesson under test is unlearnt.
        Open("Chapter1", mission - 1, role => role["genericUnits"]!.items.Single(each => each["n"]!.text == unit).Set("l", 0), flag);
        if (mission == 6) QXWorldData.userState.tutorial.Add("FUU");
        // The place is noted before the change, since the new ship has to stand exactly where the
        // replaced one stood.
        var slot = QXWorldData.fleetInUse.units.ToList().IndexOf(replaced);
        Campaign.Arrive("Chapter1");
        Campaign.Tap($"Things/{mission}");
        Assert.Equal(["BattleInfoFleetEnter", stage], Novice.FollowUntil(() => QXWorldData.fleetInUse.units[slot] == unit));
        // Removing BMO opens another lesson, and it must not come up over the mission's box.
        QXWorldData.userState.tutorial.Remove("BMO");
        Novice.FollowUntil(() => Finger.Sees("MessageBoxBattleInfo"));
        Lobby.Settle();
        Assert.False(KestUIGuide.isShown);
    }

    [Fact]
    public void HeDecidesWhichShipMakesRoomForTheNewOne()
    {
        Open("Chapter1", 3, role => role["genericUnits"]!.items.Single(each => each["n"]!.text == "Human_Frigate").Set("l", 0), "FUUP");
        Campaign.Arrive("Chapter1");
        Campaign.Tap("Things/4");
        Novice.FollowUntil(() => Novice.step == "UnitUnlock.4");
        Finger.Run(1);
        // Slots count from 0, so this is the third. The guided way replaces Human_Bomber in the
        // fourth; here the player drops the frigate on another ship, and the lesson must accept
        // that and move on.
        var slot = Finger.Find("Standard").GetAllInChildren<QX2FleetInUseSlot>().Single(slot => slot.slotId == 2);
        Finger.Drag(Admiral.Card("Human_Frigate"), Finger.On(slot.sceneObject));
        Assert.Equal(["Human_Fighter", "Human_Cruiser", "Human_Frigate", "Human_Bomber"], QXWorldData.fleetInUse.units);
        Assert.NotEqual("UnitUnlock.4", Novice.step);
    }

    /// <summary>
    /// Each row removes one flag at a base level and names the stages that must follow. EMO stands
    /// twice: at level 30 its lesson comes, at level 5 it does not.
    /// </summary>
    [Theory]
    [InlineData("ML", 5, "FirstMail")]
    [InlineData("BMO", 5, "WaySettlement")]
    [InlineData("PMO", 30, "WayPirate")]
    [InlineData("Armory", 5, "WayArmory")]
    [InlineData("TTP", 30, "WayResearch")]
    [InlineData("EMO", 30, "WayEndless")]
    [InlineData("EMO", 5)]
    [InlineData("Pilots", 30, "Pilots")]
    public void WhatOpensIsIntroduced(string flag, int level, params string[] stages)
    {
        Open("Base", missions: 9, role => role["playerBase"]!.Set("level", level), flag);
        Assert.Equal(stages, Novice.FollowUntil(() => !KestUIGuide.isShown));
    }

    [Theory]
    [InlineData("EMO", "Endless")]
    [InlineData("PMO", "World", "BattlePirateInfo")]
    [InlineData("TTP", "FleetView", null, "GuideBar/TalentTech")]
    public void WhatHeHasFoundByHimselfIsNotIntroduced(string flag, string page, string? data = null, string? click = null)
    {
        Open("Base", missions: 9, role => role["playerBase"]!.Set("level", 30));
        Lobby.Show(page, data: data);
        if (click is not null) Finger.Click(click);
        // The flag is removed only once he is on the page, so the lesson could not come earlier.
        // Settling there must count as having found it, or the guide would appear back at the
        // base.
        QXWorldData.userState.tutorial.Remove(flag);
        Lobby.Settle();
        Lobby.Show("Base");
        Assert.False(KestUIGuide.isShown);
    }

    [Fact]
    public void ALessonThatIsDueKeepsTheNextMissionsBoxFromFlashingUp()
    {
        Open("World", missions: 3);
        QXWorldData.userState.tutorial.Remove("BMO");
        Lobby.pages.Show("Chapter1", "BattleInfo", new BattleEnterInfo { mode = QXGameMode.Mission, id = 4 });
        // The box is looked for at every check and not just at the end, because even a short flash
        // would be a failure.
        Finger.WaitUntil(() =>
        {
            Assert.False(Finger.Sees("MessageBoxBattleInfo"));
            return KestUIGuide.isShown;
        });
        Assert.Equal(["WaySettlement"], Novice.FollowUntil(() => !KestUIGuide.isShown));
    }

    [Fact]
    public void TheDrillCostsNothingAndLeavesTheGalaxyOnceItIsWon()
    {
        Open("World", missions: 1, unlearnt: "T2");
        Campaign.Arrive("World");
        var fuel = QXWorldData.playerInfo.fuel;
        Campaign.Tap("World/Drill");
        // The battle's main object does not exist until its scene has loaded, hence the test for
        // null in the condition.
        Assert.Equal(["BattleInfoSecond"],
            Novice.FollowUntil(() => QX2BattleMain.instance != null && QX2BattleMain.instance.questDiglogClose));
        Finger.WaitUntil(() => UnitManager.GetUnits(0).OfType<PrefabUnit>().Any());
        Assert.Equal("QXBattleMovie", Scenes.active.name);
        // Keeps building the largest number allowed until the battle stops by itself, with some
        // frames between orders so that the game can go on.
        for (var building = QX2BattleMain.instance!.player0Building; !QXBattle.isGameStop; Finger.Run(3))
            building.CreateUnit(1, 1, building.MaxBuildCount(1), 0);
        Assert.Equal(0, QXBattle.winner);
        // Bounds the length of the drill: a win before 20 or after 240 on the battle's timer
        // counts as a failure.
        Assert.InRange(QXBattle.gameTimer, 20, 240);
        Finger.Click("Ways/Back");
        Campaign.Arrive("World");
        // Fuel is compared with the amount noted before the drill was entered, so any cost, even
        // one charged at the end, would show.
        Assert.Equal((true, fuel), (QXWorldData.userState.HasTutorial("T2"), QXWorldData.playerInfo.fuel));
        Assert.False(Finger.Sees("World/Drill"));
    }

    [Fact]
    public void EachHintHasItsText()
    {
        TestGame.Start();
        // Gathers the keys of both mask and pointer. Items without a key are skipped, since a hint
        // may have no text, but a key that is given must lead to one.
        var keys = KestUIGuideInfo.stages.SelectMany(stage => stage.items)
            .SelectMany(item => new[] { item.mask?.textKey, item.pointer?.textKey });
        Assert.All(keys.Where(key => key is not (null or "")),
            key => Assert.NotEqual("", KestLocalization.GetEmptyIfNull(KestLocalization.UI, "UIGuide", key!)));
    }
}
