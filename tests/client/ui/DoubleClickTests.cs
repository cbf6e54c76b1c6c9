/*
 * Presses the controls of every sample and lobby page twice at one spot. TryAll opens a screen,
 * takes its reachable controls from a queue and hands one of each new kind to Try, which compares
 * place and purse around the second press. The set of tried kinds is static, so a kind met on one
 * screen is skipped on later ones. Findings pile up during the run and are asserted once at its
 * end.
 */
using System.Text.RegularExpressions;

namespace ClientTests;

/// <summary>
/// Every kind of control, pressed twice at one place: the second press may repeat what the first one did, but leads nowhere else
/// and pays for nothing else.
/// </summary>
public sealed partial class DoubleClickTests
{
    private const float usualPause = 0.2f;

    /// <summary>Also tried where a click pays for something or closes something.</summary>
    private static readonly float[] otherPauses = [0.1f, 0.3f];

    private static readonly HashSet<string> tried = [];

    private readonly List<string> findings = [];

    public static TheoryData<string> samples => [.. Sample.all.Select(sample => sample.name)];
    public static TheoryData<string> pages => [.. RichPlayer.pages];

    /// <summary>
    /// Where the player is, as one line that can be compared: page, its sub-window, then the open
    /// dialogs. Without a living lobby only the dialogs count.
    /// </summary>
    private static string place
    {
        get
        {
            var dialogs = KestModalDialogManager.instance.Living()?.callStack.Select(dialog => dialog.name) ?? [];
            if (LobbyPageManager.instance.Living() is not { } pages) return string.Join(' ', dialogs);
            var subWindows = pages.MDManager.callStack.Select(dialog => dialog.name);
            return string.Join(' ', [pages.curPageName, pages.curPage.Living()?.subWindow, .. subWindows, .. dialogs]);
        }
    }

    /// <summary>All that a click can use up; nothing before the player has signed in.</summary>
    private static int[] purse => QXWorldData.items is not { init: true } ? [] :
    [
        .. Enum.GetValues<AccountType>().Select(type => QXWorldData.account[type]),
        .. InfoPlayerItem.itemDict.Keys.Select(item => QXWorldData.items[item]),
        QXWorldData.playerInfo.fuel, QXWorldData.talentTech.techPointLeft, QXWorldData.parts.all.Count, QXWorldData.inventories.count,
        QXWorldData.units.allUnits.Sum(unit => unit.blueprint), QXWorldData.units.allUnits.Sum(unit => unit.drivers.Count),
        QXWorldData.customUnits.all.Values.Sum(unit => unit.spAdds.Sum()),
    ];

    [Sweep]
    [MemberData(nameof(samples))]
    public void ItDoesOneThingOnASample(string screen) =>
        TryAll(() => Sample.all.Single(each => each.name == screen).Open(Language.English));

    [Sweep]
    [MemberData(nameof(pages))]
    public void ItDoesOneThingOnAPage(string page) => TryAll(() => Lobby.Open(page, prepare: RichPlayer.Prepare));

    private void TryAll(Action open)
    {
        var left = Open(open);
        while (left.TryDequeue(out var control))
        {
            // Reachability is asked again because an earlier press may have covered or removed a
            // queued control. It is asked before Add, so that an unreachable control doesn't use
            // up its kind.
            if (!Controls.IsReachable(control) || !tried.Add(KindOf(control))) continue;
            var (kind, start, full) = (KindOf(control), place, purse);
            Try(control, usualPause);
            // A shorter place is taken as a sign that something closed. Each further pause gets a
            // fresh screen, where the control has to be found again by its kind.
            if (place.Length < start.Length || !purse.SequenceEqual(full))
                foreach (var pause in otherPauses)
                    if (Open(open).FirstOrDefault(each => KindOf(each) == kind) is var again && again != null) Try(again, pause);
            // Once a press has led elsewhere the queue is stale, so it is filled anew; the tried
            // kinds keep this from going on for ever.
            if (place != start) left = Open(open);
        }
        Assert.True(findings.Count == 0, string.Join('\n', findings));
    }

    private Queue<SceneObject> Open(Action open)
    {
        // Errors that the previous presses logged are kept as findings before the rest of the log
        // is emptied.
        findings.AddRange(TestLog.TakeErrors());
        TestLog.TakeAll();
        open();
        return new(Controls.Reachable());
    }

    private void Try(SceneObject control, float pause)
    {
        var kind = KindOf(control);
        var at = Finger.On(control);
        var meaning = MeaningOf(control);
        var scene = Scenes.active.name;
        var full = purse;
        Finger.Tap(at);
        Finger.Run(pause - 0.02f, 0.02f);
        // A new scene may go on to the page that was asked for.
        if (Scenes.active.name != scene) return;
        var (before, left, isSame) = (place, purse, MeaningOf(control) == meaning);
        Finger.Tap(at);
        if (place != before) findings.Add($"{kind} after {pause} s: from \"{before}\" on to \"{place}\"");
        // Paying again is fine only if the first press paid and the control still says the same.
        // If "Buy 10" took fuel and now reads "Buy 9", a second payment passes; if it now reads
        // "Sell", it is a finding.
        var isRepeated = isSame && !left.SequenceEqual(full);
        if (!isRepeated && !purse.SequenceEqual(left)) findings.Add($"{kind} after {pause} s: pays for what the first press hasn't");
        Finger.Run(1, 0.1f);
    }

    private static string KindOf(SceneObject control) => Digits().Replace(Controls.KindOf(control), "");

    /// <summary>What is written on a control and beside it, but for its numbers.</summary>
    private static string MeaningOf(SceneObject control)
    {
        if (control == null) return "";
        var texts = (control.parent.Living() ?? control).GetAllInChildren<Text>();
        return Digits().Replace(string.Join('|', texts.Select(text => text.text)), "");
    }

    [GeneratedRegex(@"\d+")]
    private static partial Regex Digits();
}
