/*
 * Shows a set of states by moving shared amount panels into one of two rows and sliding the
 * player's panel in or out. Show filters and compares the states, then leaves the player to
 * ShowUser or HideUser and the rest to ShowAmounts, which picks the row, times its fade and lets
 * Fill place the panels. The three show flags record what is meant to be visible, even while
 * tweens still run. OnCreate must run first, because it reads the resting positions to which the
 * tweens return.
 */
namespace Game;

/// <summary>The bar at the top of the lobby: the player, and the amounts that the current page has chosen.</summary>
public sealed class QXAccountStatePanel : Component
{
    private const float usualTime = 0.25f;
    private const float wipeTime = 0.25f;
    private const int mostInNarrowRow = 2;
    private const int mostInOneLine = 4;
    private const float widestAmount = 336;

    /// <summary>The narrow row, beside the player; its mask opens to the right.</summary>
    [Authored] public UIRect rtAccountPanelMask = null!;

    [Authored] public SceneObject panelAccountPanel = null!;

    /// <summary>The wide row, for more than two amounts without the player.</summary>
    [Authored] public UIRect rtAccountPanelMask2 = null!;

    [Authored] public SceneObject panelAccountPanel2 = null!;
    [Authored] public SceneObject panelUserState = null!;
    [Authored] public QXBlueprintPanel panelBlueprint = null!;
    [Authored] public SceneObject panelFuel = null!;
    [Authored] public QXAccountAmountItemPanel[] panelItems = [];

    /// <summary>Darkens what lies behind the bar, while the bar shows anything.</summary>
    [Authored] public SceneObject shade = null!;

    private string[] curStates = [];
    private float accountPanelMaskWidth;
    private float posStateUserPanel;
    private bool showAccountPanel;
    private bool showAccountPanel2;
    private bool showUserStatePanel;

    static QXAccountStatePanel() => Engine.OnReset(() => instance = null);

    public static QXAccountStatePanel? instance { get; set; }

    private UIRect rtUserStatePanel => panelUserState.uiRect!;

    protected override void OnCreate()
    {
        instance = this;
        accountPanelMaskWidth = rtAccountPanelMask.offsetMax.x;
        posStateUserPanel = rtUserStatePanel.anchoredPosition.y;
        Clear(panelAccountPanel);
        Clear(panelAccountPanel2);
        RaiseUser(time: 0, delay: 0);
    }

    /// <param name="flag">
    /// A name of <see cref="AccountStateFlags"/>, or amounts with commas: "User,Account.Money,PlayerItem.FuelBox".
    /// </param>
    public QXAccountStatePanel Show(string flag, float time, float delay)
    {
        if (time < -1) time = usualTime;
        // Unknown names are dropped first, so they count neither for the comparison nor for the
        // choice of the row.
        var states = Array.FindAll(AccountStateFlags.StatesOf(flag), AccountStateFlags.Exists);
        var isSame = states.SequenceEqual(curStates);
        curStates = states;
        shade.SetActive(states.Length > 0);
        var amounts = Array.FindAll(states, state => state != AccountStateFlags.user);
        var hasUser = amounts.Length < states.Length;
        if (hasUser) ShowUser(time, delay);
        else HideUser(time, delay);
        // With the player shown, the narrow row takes any number of amounts; without him, two stay
        // narrow and three go wide.
        var isWide = !hasUser && amounts.Length > mostInNarrowRow;
        // Hide keeps curStates but resets showAccountPanel, so equal states alone do not prove
        // that the narrow row is still visible.
        var isUpToDate = isSame && (showAccountPanel || showAccountPanel2);
        if (!isUpToDate) ShowAmounts(amounts, isWide, time, delay);
        return this;
    }

    /// <summary>Hides the player and the narrow row; the wide one stays until something else is shown.</summary>
    public void Hide(float time, float delay)
    {
        if (time < -1) time = usualTime;
        showAccountPanel = false;
        if (time == 0) Clear(panelAccountPanel);
        else Fade(panelAccountPanel, 0, time, delay);
        HideUser(time, delay);
    }

    private void ShowAmounts(string[] amounts, bool isWide, float time, float delay)
    {
        var wasNarrowShown = showAccountPanel;
        showAccountPanel = amounts.Length > 0 && !isWide;
        showAccountPanel2 = isWide;
        Clear(panelAccountPanel2);
        if (!showAccountPanel) Clear(panelAccountPanel);
        if (amounts.Length == 0) return;
        if (isWide)
        {
            Fade(panelAccountPanel2, 1, time / 2, time + delay);
            ShareWidth(amounts.Length);
            Fill(rtAccountPanelMask2, amounts);
        }
        else
        {
            // With a time of 0.25 and no delay, the fade starts at 0.25 and lasts 0.125 seconds;
            // the wipe starts at 0.375, just as it ends. A row that was already shown skips the
            // fade and is only wiped open again.
            if (!wasNarrowShown) Fade(panelAccountPanel, 1, time / 2, time + delay);
            Wipe(time * 1.5f + delay);
            Fill(rtAccountPanelMask, amounts);
        }
    }

    /// <summary>Many amounts stand in two lines of the same length.</summary>
    private void ShareWidth(int count)
    {
        var grid = rtAccountPanelMask2.sceneObject.Get<GridLayout>()!;
        // Five amounts give three columns and seven give four, so the second line is never longer
        // than the first. In a row 900 wide with a spacing of 10, three columns get 290 each,
        // below the limit of 336.
        grid.columns = count <= mostInOneLine ? count : (count + 1) / 2;
        grid.cellSize = new Vector2(Math.Min(rtAccountPanelMask2.width / grid.columns - grid.spacing.x, widestAmount), grid.cellSize.y);
    }

    private void Wipe(float delay)
    {
        Tweens.Kill(rtAccountPanelMask);
        rtAccountPanelMask.offsetMax = new Vector2(0, rtAccountPanelMask.offsetMax.y);
        Tweens.OffsetRight(rtAccountPanelMask, accountPanelMaskWidth, wipeTime).Delay(delay).Unscaled();
    }

    private void Fill(UIRect row, string[] amounts)
    {
        // Only ordinary amounts use up panelItems; fuel and blueprints have panels of their own.
        // An ordinary amount, fuel and another ordinary amount give item 0, the fuel panel and
        // item 1. Ordinary amounts beyond the length of panelItems are dropped.
        var used = 0;
        foreach (var amount in amounts)
        {
            if (amount == AccountStateFlags.fuel) Append(panelFuel, row);
            else if (amount == AccountStateFlags.blueprint) Append(panelBlueprint.sceneObject, row);
            else if (used < panelItems.Length)
            {
                Append(panelItems[used].sceneObject, row);
                panelItems[used++].Show(amount);
            }
        }
        panelFuel.SetActive(amounts.Contains(AccountStateFlags.fuel));
        panelBlueprint.sceneObject.SetActive(amounts.Contains(AccountStateFlags.blueprint));
        foreach (var item in panelItems.Skip(used)) item.sceneObject.SetActive(false);
    }

    private static void Append(SceneObject panel, UIRect row)
    {
        panel.SetParent(row.sceneObject, keepWorld: false);
        // Moving each panel to the end as it is added gives the row the order of the names,
        // wherever the panel stood before.
        panel.SetLastSibling();
        panel.SetActive(true);
    }

    private void ShowUser(float time, float delay)
    {
        if (showUserStatePanel) return;
        showUserStatePanel = true;
        // Completing a running raise comes before the activation, so that its OnDone cannot switch
        // the panel off afterwards.
        Tweens.Kill(rtUserStatePanel, complete: true);
        panelUserState.SetActive(true);
        Tweens.MoveAnchoredY(rtUserStatePanel, posStateUserPanel, time).Delay(delay).Unscaled();
    }

    private void HideUser(float time, float delay)
    {
        if (showUserStatePanel) RaiseUser(time, delay);
    }

    private void RaiseUser(float time, float delay)
    {
        showUserStatePanel = false;
        Tweens.Kill(rtUserStatePanel);
        var way = Tweens.MoveAnchoredY(rtUserStatePanel, posStateUserPanel + rtUserStatePanel.height, time);
        way.Delay(delay).Unscaled().OnDone(() => panelUserState.SetActive(false));
        // With no time to take, the move is completed at once and its delay does not apply.
        if (time == 0) way.Complete();
    }

    private static void Clear(SceneObject row) => Fade(row, alpha: 0, time: 0, delay: 0).Complete();

    private static Tween Fade(SceneObject row, float alpha, float time, float delay)
    {
        var group = row.GetOrAdd<CanvasGroup>();
        // This changes at the start of the fade, not at its end, so a row that is fading out
        // already takes no more clicks.
        group.blocksPointer = alpha > 0;
        Tweens.Kill(group);
        return Tweens.Fade(group, alpha, time).Delay(delay).Unscaled();
    }
}
