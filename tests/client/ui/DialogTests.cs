/*
 * Tests KestModalDialogManager and the windows built on it: how dialogs stack, close, call back
 * and stop the game, also when driven from Lua. The constructor restarts the engine and puts up
 * the overlay that holds the manager. Open makes a dialog whose callbacks write to a shared list,
 * and Take reads and empties that list, so a test can compare the exact order of calls after each
 * step. A dialog normally closes only when it is on top, and the game stays stopped while any is
 * open.
 */
namespace ClientTests;

public class DialogTests
{
    private readonly KestModalDialogManager manager;
    private readonly List<string> calls = [];

    public DialogTests()
    {
        Engine.Restart();
        Content.OpenGame();
        KestLocalization.InitEnv("English", []);
        KestLocalization.LoadFromResources();
        SceneObject.Instantiate(Assets.Load<SceneObject>("GUI/Overlay")!);
        // The instance exists only once the overlay has been instantiated, so this comes last.
        manager = KestModalDialogManager.instance!;
    }

    /// <summary>A dialog without a look that notes how it ends.</summary>
    private KestModalDialog Open(string name)
    {
        // Show looks the dialog up by name in this panel, so a missing template is added first.
        // Later calls with the same name use it again.
        if (manager.panelMDTemplate.Find(name) is null) new SceneObject(name, manager.panelMDTemplate).Add<UIRect>();
        var dialog = manager.Show(name)!;
        // An exit with Yes notes "first yes, first Yes, first closed": the callback for that code,
        // the one for any code, then the close. Another code skips the first note.
        return dialog.SetExitCallback(ModalDialogExitCode.Yes, _ => calls.Add($"{name} yes"))
            .SetExitCallback(d => calls.Add($"{name} {d.exitCode}")).SetCloseCallback(_ => calls.Add($"{name} closed"));
    }

    private string Take()
    {
        var all = string.Join(", ", calls);
        calls.Clear();
        return all;
    }

    [Fact]
    public void TheAnswerToAQuestionComesByTheButton()
    {
        var box = KestModalDialogManager.ShowWindow_MessageBoxYesNo()!.ShowMsgWithText("Sure?");
        // The note is written inside the callback, so it proves that the pause has been lifted and
        // the time scale is back at 1 before the callback runs.
        box.SetExitCallback(ModalDialogExitCode.Yes, _ => calls.Add($"yes, stopped {KestGlobal.pause} {Time.scale}"));
        Assert.Equal(("Sure?", "Yes", true, 0f), (box.textMessage!.text, box.textYes!.text, KestGlobal.pause, Time.scale));

        Finger.Run(0.3f);
        // A label without text is hidden, and it appears by itself in a later frame once it has a
        // text.
        Assert.False(box.textLabel!.sceneObject.activeSelf);
        box.textLabel.text = "A question";
        Finger.Run(0.1f);
        Assert.True(box.textLabel.sceneObject.activeSelf);
        Finger.Click(box.sceneObject.FindDeep("Yes")!);
        Assert.Equal("yes, stopped False 1", Take());
        Assert.Equal((false, false), (KestModalDialogManager.inModel, box.sceneObject.activeInHierarchy));

        // The box is used again, without what the last caller set.
        Assert.Same(box, KestModalDialogManager.ShowWindow_MessageBoxYesNo());
        KestModalDialogManager.ExitWindow(ModalDialogExitCode.Yes);
        // The callback set for the first question must be gone, or it would answer the second one
        // too.
        Assert.Equal("", Take());
    }

    [Fact]
    public void ScriptsAskQuestionsAndShowHints()
    {
        var lua = new LuaState();
        lua.OpenClasses();
        lua.Start();
        // The OK box lies above the question, so closing the question by name fails at first. The
        // exit with User1 then closes the OK box, and the question goes by its id, for which any
        // object serves, here its own text. The callbacks fill the list in that order.
        var script = """
            local told = {}
            local box = KestModalDialogManager.ShowWindow_MessageBoxYesNo():ShowMsgWithText("Sure?"):ShowYes(nil)
            box:SetId(box.textMessage):SetExitCallback(ModalDialogExitCode.Yes, function(dialog) told[#told + 1] = dialog.name end)
            KestModalDialogManager.ShowWindow_MessageBoxOK():SetExitCallback(function(dialog)
                told[#told + 1] = tostring(dialog.exitCode) end)
            assert(not KestModalDialogManager.instance:Exit("MessageBoxYesNo"))
            KestModalDialogManager.instance:Exit(ModalDialogExitCode.User1)
            assert(KestModalDialogManager.ExitWindow(box.textMessage, ModalDialogExitCode.Yes))

            KestPopupTextWindow.ShowMsg("a hint", Vector2(500, 500), 3)
            assert(KestPopupTextWindow.IsShown())
            KestPopupTextWindow.HideMsg()
            assert(not KestPopupTextWindow.IsShown())
            return table.concat(told, ", ")
            """u8;
        Assert.Equal("User1, MessageBoxYesNo", lua.Load(script.ToArray(), "=test").Result<string>());
    }

    [Fact]
    public void DialogsCloseFromAboveUnlessForced()
    {
        var first = Open("first");
        // The length is 5, a separate value from the 5 passed to ExitForce below, so ids must be
        // compared by value and not by reference.
        var second = Open("second").SetId("an id".Length);
        var third = Open("third");
        // The first dialog is covered and no fourth exists. Both calls must return false and run
        // no callback.
        Assert.False(manager.Exit("first", ModalDialogExitCode.Yes));
        Assert.False(manager.ExitIncludeAbove("fourth"));
        Assert.Equal("", Take());

        // A forced exit takes the dialog out of the middle of the stack; the third stays on top
        // and the game stays stopped.
        Assert.True(manager.ExitForce(5, ModalDialogExitCode.Yes));
        Assert.Equal("second yes, second Yes, second closed", Take());
        Assert.Equal((true, true), (third.isTop, KestGlobal.pause));

        Open("second");
        Assert.True(manager.ExitIncludeAbove(third, ModalDialogExitCode.Yes));
        // The exit code goes to the dialog that is named. The one above it ends with Close, so its
        // callback for Yes stays silent.
        Assert.Equal("second Close, second closed, third yes, third Yes, third closed", Take());

        Open("third");
        // Returns false because the third dialog covers the first, but the request is kept: once
        // the third has gone, the first closes with the Yes given here.
        Assert.False(first.ExitCloseWait(ModalDialogExitCode.Yes));
        Finger.Run(0.1f);
        Assert.Equal("", Take());
        manager.Exit(ModalDialogExitCode.No);
        Finger.Run(0.1f);
        Assert.Equal("third No, third closed, first yes, first Yes, first closed", Take());
        Assert.Equal((0, false, 1f), (manager.callStack.Count, KestGlobal.pause, Time.scale));
    }

    [Fact]
    public void AllDialogsCloseWithThoseThatCallbacksOpen()
    {
        // The added callback does not replace the one from Open. The second dialog appears while
        // all are being closed, and it must be closed too.
        Open("first").SetCloseCallback(_ => Open("second"));
        manager.ExitAll(enableExitCallback: false, showAnim: true);
        Assert.Equal("first closed, second closed", Take());

        // The dialog is opened again under its own name during its exit. The exit under way must
        // not close the new one as well.
        Open("first").SetExitCallback(_ => Open("first"));
        manager.Exit(ModalDialogExitCode.Yes);
        Assert.Equal("first yes, first Yes, first closed", Take());
        Assert.True(manager.IsTop("first"));
    }

    [Fact]
    public void DialogsBelowStayWhenACallbackHasAlreadyClosedTheOneThatIsMeant()
    {
        Open("first");
        var second = Open("second");
        // Closing the third already closes the second. ExitIncludeAbove must then stop, and not go
        // on down to the first.
        Open("third").SetCloseCallback(_ => second.Exit());
        second.ExitIncludeAbove();
        Assert.True(manager.IsTop("first"));
    }

    [Theory]
    [InlineData("| KestModalDialogBlockExit defaultExitCode=No", "")]
    [InlineData("", "| KestModalDialogAutoExit defaultExitCode=No")]
    public void APressBesideTheWindowClosesADialogThatHasBeenOpenForAMoment(string background, string window)
    {
        Content.Open(("GUI/MessageBox/box.template", $"box | Image | KestModalDialog {background}\n Window | Image {window}"));
        var dialog = manager.Show("box")!;
        var corner = new Vector2(50, 50);
        // A press right after opening does nothing, so the tap that opened a dialog cannot close
        // it at once.
        Finger.Down(corner);
        Finger.Up(corner);
        Finger.Run(0.8f);
        Finger.Click(dialog.sceneObject.children[0]);
        Assert.True(dialog.shown);
        // After the wait a press inside the window is still harmless, but one beside it closes the
        // dialog as the finger goes down, with the code set as defaultExitCode.
        Finger.Down(corner);
        Assert.Equal((false, ModalDialogExitCode.No), (dialog.shown, dialog.exitCode));
    }

    [Fact]
    public void ADialogThatFadesAwayKeepsTheGameStoppedUntilItHasGone()
    {
        var dialog = Open("slow");
        dialog.hideAnimDelay = 0.5f;
        dialog.Exit();
        Finger.Run(0.4f);
        // After 0.4 of the 0.5 seconds the dialog no longer counts as shown, but its callbacks
        // have not run and the game is still stopped.
        Assert.Equal(("", false, true), (Take(), manager.IsInShown("slow"), KestGlobal.pause));
        Finger.Run(0.2f);
        Assert.Equal(("slow Close, slow closed", false), (Take(), KestGlobal.pause));
    }

    [Fact]
    public void ATapBesideAPopupClosesItAndThosePopupsBelow()
    {
        Open("page");
        var popups = new[] { "low", "high" }.Select(name =>
        {
            var made = new SceneObject(name, manager.panelMDTemplate);
            made.Add<Image>();
            made.Add<KestModalDialogPopup>();
            return (KestModalDialogPopup)manager.Show(name)!;
        }).ToArray();
        foreach (var popup in popups) popup.Show(new Vector2(1070, 1900), upperOrDownInScreen: true);
        Finger.Run(0.6f);
        // The popup asked for x = 1070 is moved left to 980 to fit the screen, and its height is
        // kept.
        Assert.Equal(new Vector2(980, 1900), (Vector2)popups[1].sceneObject.position);
        Finger.Click(popups[1].sceneObject);
        Assert.True(popups[1].isTop);
        // One press beside both popups closes the two of them, but the page below is no popup and
        // stays.
        Finger.Down(new Vector2(100, 100));
        Assert.True(manager.IsTop("page"));
    }

    [Fact]
    public void ATextWindowStaysForTheTapThatOpensItAndInsideTheScreen()
    {
        KestPopupTextWindow.ShowMsg("a hint", new Vector2(1079, 1000), 3);
        // This click follows ShowMsg at once and stands for the tap that opened the hint, so it
        // must not close it.
        Finger.Click(manager.sceneObject);
        Assert.True(KestPopupTextWindow.IsShown());
        // The right edge must stay within the 1080 units of the screen, although the hint was
        // asked for at 1079.
        Assert.InRange(KestPopupTextWindow.inst!.sceneObject.position.x + KestPopupTextWindow.inst.sceneObject.uiRect!.width / 2, 900,
            1080);
        Finger.Run(0.3f);
        var guide = SceneObject.Instantiate(Assets.Load<SceneObject>("GUI/Guide/Guide")!).Get<KestUIGuide>()!;
        // The guide's own updates are off, but its object is active, and that is enough to keep
        // taps from closing the hint until the flag below allows it.
        guide.enabled = false;
        guide.sceneObject.SetActive(true);
        Finger.Click(manager.sceneObject);
        Assert.True(KestPopupTextWindow.IsShown());
        guide.enablePopupWindowTouchToClose = true;
        Finger.Click(manager.sceneObject);
        Assert.False(KestPopupTextWindow.IsShown());
        KestPopupTextWindow.ShowMsg("a hint", default, 1);
        // The last argument of ShowMsg is the time in seconds, so after 1.1 the hint has gone
        // without a tap.
        Finger.Run(1.1f);
        Assert.False(KestPopupTextWindow.IsShown());
    }
}
