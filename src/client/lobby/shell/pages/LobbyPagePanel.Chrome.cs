namespace Game;

/// <content>What the lobby shows around the page: the main bar, tabs and label buttons, currencies and side buttons.</content>
public partial class LobbyPagePanel
{
    private const string noChange = "$NoChange";
    private const float pageLabelTime = 0.4f;
    private const float quickTime = 0.1f;
    private const float slideTime = 0.25f;

    [Authored] public bool hideMainLabel;
    [Authored] public QXAudio goBackAudio = QXAudio.UIMenuSwitch;
    [Authored] public bool showSideButtonPanel;

    /// <summary>What the currency bar shows, see <see cref="QXAccountStatePanel.Show"/>; "$NoChange" leaves it alone.</summary>
    [Authored] public string? accountStateFlag = "";

    public readonly List<SPageLabelButtonInfo> mainLabelButtonInfo = [];
    public readonly List<LobbyPageGuideToggleButtonInfo> pageMainToggleInfo = [];

    protected void MainLabelAddGoBack(QXAudio audio)
    {
        if (!isMainPage) mainLabelButtonInfo.Add(GoBackButton(audio == QXAudio.None ? goBackAudio : audio));
    }

    private static SPageLabelButtonInfo GoBackButton(QXAudio audio) => new("GoBack", _ => LobbyPageManager.instance!.GoBack(), null, audio);

    protected void _ShowDefaultPageUI() =>
        ShowUIPageMode([.. mainLabelButtonInfo], [.. pageMainToggleInfo], accountStateFlag, showSideButtonPanel);

    /// <summary>Brings the bars in as a page opens.</summary>
    public void ShowUIPageMode(
        SPageLabelButtonInfo[]? buttons, LobbyPageGuideToggleButtonInfo[]? tabs, string? accountStateFlag, bool showSideButtonPanel)
    {
        if (!hideMainLabel) LobbyMainLabelBar.instance!.Show(pageLabelTime, 0);
        LobbyPageGuideLabelBar.instance!.ShowDirect(buttons, hideMainLabel, pageLabelTime, 0);
        LobbyPageGuideLabelBar.instance.ShowToggle(tabs, hideMainLabel, pageLabelTime, 0);
        ShowCurrencies(accountStateFlag, delay: slideTime);
        ShowSideButtons(showSideButtonPanel, delay: 2 * slideTime);
    }

    /// <summary>Changes the bars for a sub-window; buttons or tabs that are null stay as they are.</summary>
    /// <param name="onMaskCompleteHide">If there is one, the mask covers the page for a moment, and this runs meanwhile.</param>
    public void ShowUISubWindowMode(
        SPageLabelButtonInfo[]? buttons, LobbyPageGuideToggleButtonInfo[]? tabs, string? accountStateFlag, bool showSideButtonPanel,
        Action? onMaskCompleteHide)
    {
        if (buttons is not null) LobbyPageGuideLabelBar.instance!.ShowDirect(buttons, hideMainLabel, quickTime, 0);
        if (tabs is not null) LobbyPageGuideLabelBar.instance!.ShowToggle(tabs, hideMainLabel, quickTime, 0);
        ShowCurrencies(accountStateFlag, delay: 0);
        ShowSideButtons(showSideButtonPanel, delay: 0);
        if (onMaskCompleteHide is not null) LobbyPageManager.instance!.ShowSwitchMask(onMaskCompleteHide, slideTime);
    }

    public void ShowUISubWindowMode(
        SPageLabelButtonInfo[]? buttons, string? accountStateFlag, bool showSideButtonPanel, Action? onMaskCompleteHide) =>
        ShowUISubWindowMode(buttons, [], accountStateFlag, showSideButtonPanel, onMaskCompleteHide);

    public void ShowUIAuto(SPageLabelButtonInfo[]? buttons, string? accountStateFlag, bool showSideButtonPanel) =>
        ShowUIAuto(buttons, [], accountStateFlag, showSideButtonPanel, appendPageGoBack: false);

    /// <summary>Shows the bars as for a page while this one is being opened, and as for a sub-window later.</summary>
    public void ShowUIAuto(
        SPageLabelButtonInfo[]? buttons, LobbyPageGuideToggleButtonInfo[]? tabs, string? accountStateFlag, bool showSideButtonPanel,
        bool appendPageGoBack)
    {
        if (appendPageGoBack) buttons = [.. buttons ?? [], GoBackButton(goBackAudio)];
        if (inPageInitShow) ShowUIPageMode(buttons, tabs, accountStateFlag, showSideButtonPanel);
        else ShowUISubWindowMode(buttons, tabs, accountStateFlag, showSideButtonPanel, null);
    }

    private static void ShowCurrencies(string? flag, float delay)
    {
        if (flag is not (null or noChange)) QXAccountStatePanel.instance!.Show(flag, slideTime, delay);
    }

    private static void ShowSideButtons(bool isShown, float delay)
    {
        if (isShown) LobbyPageManager.SideButtonPanel.Show(slideTime, delay);
        else LobbyPageManager.SideButtonPanel.Hide(slideTime, delay);
    }

    /// <summary>The mask begins to cover the page, and its bars leave.</summary>
    public virtual void StartHide(LobbyPagePanel nextPage)
    {
        LobbyPageGuideLabelBar.instance!.HideAll(quickTime);
        LobbyPageManager.instance!.HideLabels(quickTime, 0);
        LobbyPageManager.SideButtonPanel.Hide(quickTime, 0);
        QXAccountStatePanel.instance!.Hide(2 * quickTime, quickTime);
        if (!hideMainLabel) LobbyMainLabelBar.instance!.Hide(quickTime, 2 * quickTime);
    }
}
