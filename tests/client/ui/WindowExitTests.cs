/*
 * Opens each sample that shows windows, leaves it in each of the listed ways and reports windows
 * that stay open or states that stay switched on. After the chosen way, PressButton closes what is
 * left, and held then names whatever is still blocked, paused or disabled. Samples that show the
 * same set of windows are tried once, through a static set. Findings of all the ways are collected
 * first and asserted together.
 */
namespace ClientTests;

/// <summary>Every window, left by every way: nothing that it held is still held afterwards.</summary>
public sealed class WindowExitTests
{
    private static readonly HashSet<string> tried = [];

    /// <summary>
    /// The button has to stay first: the test uses the sample that is already open for the first
    /// entry and opens it again for the others.
    /// </summary>
    private static readonly (string name, Action leave)[] ways =
    [
        ("its button", () => PressButton()),
        ("the back key", () => Finger.Press(Key.Escape)),
        ("a click beside it", TapBeside),
        ("a change of page", () => LobbyPageManager.instance.Living()?.Show("ShopVisit", "Supplies")),
        ("a new login", LogInAgain),
        ("the end of the battle", LoseBattle),
    ];

    /// <summary>The sample whose window stands still for its picture, and so never ends what it does.</summary>
    private const string frozen = "Armory.ForgingAStar";

    public static TheoryData<string> samples => [.. Sample.all.Select(sample => sample.name).Where(name => name != frozen)];

    [Sweep]
    [MemberData(nameof(samples))]
    public void AWindowHoldsNothingOnceItHasGone(string screen)
    {
        var sample = Sample.all.Single(each => each.name == screen);
        sample.Open(Language.English);
        // Many windows of the start can't be left without an answer, and a lesson keeps its own open.
        if (QXFirstLoadingUIPanel.isShown || KestUIGuide.holdsPopups || windows.Length == 0) return;
        if (!tried.Add(string.Join(' ', windows.Select(window => window.name)))) return;
        List<string> findings = [];
        foreach (var (way, leave) in ways)
        {
            // Picks up what the previous way, or the opening of the sample, has logged as errors,
            // before the log is emptied.
            findings.AddRange(TestLog.TakeErrors());
            TestLog.TakeAll();
            if (way != ways[0].name) sample.Open(Language.English);
            leave();
            Finger.Run(1.5f, 0.1f);
            // What this way doesn't close goes by its button; some ask first whether to leave them.
            for (var i = 0; i < 5 && windows.Length > 0; i++) PressButton(agrees: i > 2);
            Finger.Run(1.5f, 0.1f);
            // Leaving a battle may end on its result, which has to be left for the lobby before
            // anything is judged.
            if (Finger.Sees("EndUI/Ways")) LeaveResult();
            if (windows.Length > 0) findings.Add($"{way} leaves {windows[^1].name}");
            else if (held != "") findings.Add($"{way} leaves {held}");
        }
        Assert.True(findings.Count == 0, string.Join('\n', findings));
    }

    /// <summary>The open windows, those of the page first.</summary>
    private static KestModalDialog[] windows =>
    [
        .. LobbyPageManager.instance.Living()?.MDManager.callStack ?? [],
        .. KestModalDialogManager.instance.Living()?.callStack ?? [],
    ];

    /// <summary>
    /// Names all that is still held, joined by commas, or gives an empty string if there is
    /// nothing. It reads global state, so it says something only once the windows are closed.
    /// </summary>
    private static string held
    {
        get
        {
            var blocks = FullScreenBlockController.instance!;
            (string what, bool isHeld)[] all =
            [
                ("a pause", KestGlobal.pause || QXBattle.isGamePause),
                ($"the time at {Time.scale}", Time.scale != 1),
                ("a block of the input", blocks.inputBlock.shown || blocks.greyBlockMask.shown || blocks.rspWaitingDelay.shown),
                ("a black mask", blocks.blackMask.shown),
                ("no notices", KestMsgScrollManager.inst.Living() is { sceneObject.activeSelf: false }),
                ("no back key", !QXLobbyMain.enableTapBack),
                ("dead missions", QXMissionIcon.clickDisable),
                ("dead pirates", QXWorldMapPirate.clickDisable && hasPirates),
                ("a patrol without enemies", QXWorldData.cruiseFleets.fleets.Any(fleet => fleet?.lockRefreshEnemy > 0)),
            ];
            return string.Join(", ", all.Where(each => each.isHeld).Select(each => each.what));
        }
    }

    /// <summary>
    /// The flag for dead pirates is global and matters only while an active pirate is on the
    /// screen.
    /// </summary>
    private static bool hasPirates => ScreenPath.everything.Any(each => each.activeInHierarchy && each.Get<QXWorldMapPirate>() is not null);

    private static void LogInAgain()
    {
        // Without a login there is nothing to renew, and the window is then left to its button.
        if (GameClient.isLoginOK) Session.Relogin();
    }

    private static void LoseBattle()
    {
        // A battle that stands still can't end.
        if (QX2BattleMain.instance == null || KestGlobal.pause) return;
        QX2BattleMain.instance.GameLose();
        Finger.Run(4, 0.1f);
    }

    private static void LeaveResult()
    {
        Finger.Click("Ways/Back");
        Finger.WaitUntil(() => QXLobbyMain.instance != null);
        Lobby.Settle();
    }

    /// <summary>
    /// Presses the most suitable exit of the topmost window: a dialog button, then a close button
    /// of the guide bar or of the window itself, and failing these a tap beside it.
    /// </summary>
    private static void PressButton(bool agrees = false)
    {
        if (windows is not [.., var top]) return;
        // Only a yes-no box can be agreed to. Elsewhere the first button that isn't "yes" is
        // looked for.
        agrees &= top.name == KestModalDialogManager.MESSAGEBOX_YES_NO;
        var button = top.sceneObject.GetAllInChildren<KestModalDialogButton>().Find(each => agrees == (each.mb == ModalDialogExitCode.Yes));
        if (button != null) Finger.Click(button.sceneObject);
        else if (Finger.Sees("GuideBar/Close")) Finger.Click("GuideBar/Close");
        else if (Finger.Sees($"{top.name}/Close")) Finger.Click($"{top.name}/Close");
        else TapBeside();
        Finger.Run(0.5f);
    }

    private static void TapBeside()
    {
        // The window gets 0.8 s before the tap, which lands at the left edge, halfway up.
        Finger.Run(0.8f);
        Finger.Tap(new Vector2(4, Screen.height / 2));
    }
}
