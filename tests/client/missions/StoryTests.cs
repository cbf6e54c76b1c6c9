/*
 * These tests cover the story told before a battle, from the dialog data through the window that
 * shows it to the record that it has been heard. Some open the dialog window by hand with a chosen
 * stage, and others enter a battle from the lobby and meet the window there. QXDialog.Find serves
 * as the probe for the record: it returns a stage while that is still to be told and null
 * afterwards. The dialog data has to be put in use before a battle is entered or a stage is looked
 * up.
 */
namespace ClientTests;

public class StoryTests
{
    private static QXDialog Load(string language)
    {
        TestGame.Start();
        // Use puts the loaded data in place as QXDialog.instance, which is then returned, so a
        // file that cannot be used fails here and not in the test that follows.
        Assert.True(QXDialog.Use(KestResourceLoad.LoadXmlData<QXDialog>($"Data/Lang/{language}/Dialog")));
        return QXDialog.instance!;
    }

    [Theory, InlineData("english"), InlineData("chinese")]
    [Trait("Category", "GameContent")]
    public void EveryLineHasItsSpeakerAndItsPicture(string language)
    {
        var stages = Load(language).stages;
        var pictures = Assets.Load<SceneObject>("GUI/Battle/PanelTutorial")!;
        Assert.All(stages.SelectMany(stage => stage.dialogItems), line =>
        {
            Assert.NotNull(Assets.Load<Sprite>($"GUI/Avatar/{line.avatar}"));
            // An empty uiShow means a line without a picture. Any other value has to name an
            // object inside the tutorial panel; it is passed as the message so that a failure
            // tells which one is missing.
            Assert.True(line.uiShow == "" || pictures.Find(line.uiShow) is not null, line.uiShow);
            Assert.NotEmpty(line.content);
        });
        // A finished stage is noted in the user state by its name, so two stages of one name could
        // not be told apart there.
        Assert.Distinct(stages.Select(stage => stage.name));
    }

    [Fact]
    public void TapsLeadThroughAConversationThatIsHeldOnce()
    {
        var stage = Load("english").stages.Single(each => each.name == "Mission1");
        SceneObject.Instantiate(Assets.Load<SceneObject>("GUI/Overlay")!);
        var panel = SceneObject.Instantiate(Assets.Load<SceneObject>("GUI/Battle/PanelTutorial")!);
        var box = KestModalDialogManager.ShowWindow("MessageBoxQXDialog")!;
        box.sceneObject.Get<QXMsgBoxDialog>()!.Init(stage, panel);
        var text = box.sceneObject.FindDeep("Content")!.Get<Text>()!;
        foreach (var line in stage.dialogItems)
        {
            Finger.Run(0.5f);
            Assert.Equal(line.content, text.text);
            // Text appears letter by letter: 10 to 20 characters after half a second. This needs
            // lines longer than that, and no change of the typing speed.
            Assert.InRange(text.shownCount, 10, 20);
            Assert.Equal(line.uiShow == "" ? [] : [line.uiShow],
                panel.children.Where(picture => picture.activeSelf).Select(picture => picture.name));
            // The first tap does not turn the page but shows the rest of the line at once. The
            // second one goes on to the next line, or closes the window after the last.
            Finger.Click(box.sceneObject);
            Assert.True(text.shownCount > text.characterCount);
            // Checked at each line: the stage stays untold until the conversation has been
            // followed to its end.
            Assert.Same(stage, QXDialog.Find(QXDialogCondition.Battle, 1));
            Finger.Click(box.sceneObject);
        }
        Assert.False(KestModalDialogManager.inModel);
        Assert.DoesNotContain(panel.children, picture => picture.activeSelf);
        Assert.Null(QXDialog.Find(QXDialogCondition.Battle, 1));
    }

    /// <summary>
    /// Put on the picture that the first line below wants to show, this makes that line one that
    /// must not be shown.
    /// </summary>
    private sealed class Never : DialogShowContiditon
    {
        public override bool IsShow() => false;
    }

    [Fact]
    public void LinesThatMakeNoSenseAreLeftOutAndAHiddenOneEndsTheConversation()
    {
        Load("english");
        SceneObject.Instantiate(Assets.Load<SceneObject>("GUI/Overlay")!);
        var panel = new SceneObject("panel");
        new SceneObject("Picture", panel).Add<Never>();
        // The first line is left out because of its picture, the second is shown, the third hides
        // the window, and the fourth is empty. The tap on the hidden line closes the conversation,
        // although one more item follows it.
        var stage = new QXDialogStage
        {
            name = "Test",
            dialogItems =
            [
                new() { uiShow = "Picture" },
                new() { avatar = "Nobody", isSearchL = true, bgEffect = BgEffect.MoveShock },
                new() { hide = true },
                new(),
            ],
        };
        var box = KestModalDialogManager.ShowWindow("MessageBoxQXDialog")!.sceneObject.Get<QXMsgBoxDialog>()!;
        var rest = box.background.sceneObject.localPosition;
        box.Init(stage, panel);
        // An avatar that does not exist is replaced by the sprite named "Null" instead of failing.
        Assert.Equal(("Null", true), (box.right.imageAvatar.sprite!.name, box.search_Left.activeInHierarchy));
        Finger.Run(2.1f);
        // The shock moves the background, so its place is noted before Init and must be the same
        // again after 2.1 s.
        Assert.Equal(rest, box.background.sceneObject.localPosition);
        Finger.Click(box.sceneObject);
        Assert.Equal((false, true), (box.dialogWindow.activeSelf, box.textOnHide.activeInHierarchy));
        Finger.Click(box.sceneObject);
        Assert.False(KestModalDialogManager.inModel);
        Assert.Contains("Test", QXWorldData.userState.dialog);
    }

    [Fact]
    public void TheBriefFollowsAStoryThatWasBrokenOffAndWillBeToldAgain()
    {
        TestGame.Start();
        QXDialog.Use(KestResourceLoad.LoadXmlData<QXDialog>("Data/Lang/english/Dialog"));
        QXLobbyMain.EnterBattle(new BattleEnterInfo { id = 61, mode = QXGameMode.Mission });
        Finger.Run(0.5f);
        Assert.True(KestModalDialogManager.IsTopWindow("MessageBoxQXDialog"));
        // Escape leads on to the brief without recording the story, so Find still returns it. The
        // Skip button in the next test does record it.
        Finger.Press(Key.Escape);
        Finger.Run(0.5f);
        Assert.True(KestModalDialogManager.IsTopWindow("MessageBoxQXQuest"));
        Assert.NotNull(QXDialog.Find(QXDialogCondition.Battle, 61));
        var enemies = Finger.Find("MessageBoxQXQuest/Window/Enemies").children;
        Assert.NotEmpty(enemies);
        Assert.All(enemies, enemy => Assert.NotNull(enemy.Find("Icon")!.Get<Image>()!.sprite));
    }

    [Fact]
    public void ANewLoginLeavesTheStoryAndTheBriefOpenAndTheBattleWaitsForThem()
    {
        TestGame.Start();
        QXDialog.Use(KestResourceLoad.LoadXmlData<QXDialog>("Data/Lang/english/Dialog"));
        QXLobbyMain.EnterBattle(new BattleEnterInfo { id = 61, mode = QXGameMode.Mission });
        Finger.WaitUntil(() => QXBattle.initBattleOK);
        Session.Relogin();
        Finger.Click("MessageBoxQXDialog/Skip");
        Finger.Find("MessageBoxQXQuest");
        Session.Relogin();
        Finger.Run(1);
        // A second has passed with the brief open, and the battle clock has not started, even
        // after two new logins.
        Assert.Equal(0, QXBattle.gameTimer);

        Finger.Click("MessageBoxQXQuest/Start");
        Finger.Run(1);
        Assert.InRange(QXBattle.gameTimer, 0.5f, 2);
        Assert.Null(QXDialog.Find(QXDialogCondition.Battle, 61));
    }

    [Theory]
    [InlineData(QXGameMode.Mission, true)]
    [InlineData(QXGameMode.Pirate, false)]
    [InlineData(QXGameMode.Endless, false)]
    public void OnlyMissionsTellTheStoryAndAllBattlesShowNotices(string mode, bool tells)
    {
        TestGame.Start();
        QXDialog.Use(KestResourceLoad.LoadXmlData<QXDialog>("Data/Lang/english/Dialog"));
        // Notices are switched off first, so that finding them on at the end shows that entering
        // the battle enabled them.
        KestMsgScrollManager.SetEnable(false);
        QXLobbyMain.EnterBattle(new BattleEnterInfo { id = 1, mode = mode });
        // A modal window opens in each of the three modes; whether it is the story is what
        // differs.
        Finger.WaitUntil(() => KestModalDialogManager.inModel);
        Assert.Equal(tells, KestModalDialogManager.IsTopWindow("MessageBoxQXDialog"));
        Assert.True(KestMsgScrollManager.inst!.isActiveAndEnabled);
    }

    [Fact]
    public void WhatIsSaidInABattleIsKnownAfterAVictory()
    {
        MissionBattle.Begin(1);
        MissionBattle.Run(2);
        var strip = SceneObject.FindActive("PanelTutorial/DialogMain")!;
        Assert.Equal(KestLocalization.GetScene("Tutorial", "TutorialM1Start"), strip.GetInChildren<Text>()!.text);
        // Also with few frames a second it goes when all is said.
        Finger.Run(12, 0.25f);
        Assert.False(strip.activeSelf);
        // Having been shown is not enough: the lesson is recorded with the victory, as the last
        // check shows.
        Assert.False(QXWorldData.userState.HasTutorial("M1"));
        MissionBattle.main.safeBox.GameWinAtOnce();
        Finger.Run(3);
        Assert.True(QXWorldData.userState.HasTutorial("M1"));
    }
}
