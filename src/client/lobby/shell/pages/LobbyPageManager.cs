namespace Game;

/// <summary>Shows the lobby's pages one at a time, and remembers for each main label the way back.</summary>
public sealed partial class LobbyPageManager : Component
{
    private const string pageFolder = "GUI/Page";
    private const float labelTime = 0.3f;
    private const float labelPause = 0.1f;
    private const float maskTime = 0.25f;

    /// <summary>For each main label the pages that were left, the latest last; they outlast the lobby's scene.</summary>
    private static readonly List<Call>[] _mainLabelCallList = [.. Enum.GetValues<LobbyMainLabel>().Select(_ => new List<Call>())];

    /// <summary>The page that is shown, or is about to be.</summary>
    private static Call _currentCall;

    [Authored] public LobbySideButtonMainPanel sideButtonPanel = null!;

    /// <summary>Holds the sub-windows of pages.</summary>
    [Authored] public KestModalDialogManager MDManager = null!;

    /// <summary>The first has one button, and each has one more than the one before.</summary>
    [Authored] public LobbyPageLabelBar[] subLabelBarList = [];

    /// <summary>Covers the pages, and keeps the pointer from them meanwhile.</summary>
    [Authored] public Image pageSwitchMask = null!;

    private LobbyPageLabelBar? _curSubLabelBar;
    private bool subLabelBarShown;
    private Tween labelChange;

    static LobbyPageManager() => Engine.OnReset(Forget);

    public static LobbyPageManager? instance { get; set; }
    public static SceneObject? currentBackground { get; set; }
    public static SceneObject? currentWorldGO { get; set; }

    public static bool InSwitching => instance!.inSwitching;
    public static LobbyPagePanel? CurPage => instance!.curPage;
    public static LobbySideButtonMainPanel SideButtonPanel => instance!.sideButtonPanel;

    /// <summary>During a change it is the page that is left, until the screen is covered.</summary>
    public LobbyPagePanel? curPage { get; private set; }

    public string curPageName => curPage.Living()?.name ?? "";

    private IEnumerable<LobbyPagePanel> pages =>
        [.. sceneObject.children.Select(child => child.Get<LobbyPagePanel>()).OfType<LobbyPagePanel>()];

    private static void Forget()
    {
        instance = null;
        currentBackground = currentWorldGO = null;
        ClearHistory();
    }

    public static void ClearHistory()
    {
        _currentCall = default;
        foreach (var history in _mainLabelCallList) history.Clear();
    }

    /// <param name="todoFunc">Says for the number of a main label whether there is something to do behind it.</param>
    public static void SetMainPages(string[] pages, string firstPage, Func<int, ToDoTipsType>? todoFunc)
    {
        LobbyMainLabelInfo.mainPages = [.. pages];
        LobbyMainLabelInfo.firstPage = firstPage;
        LobbyMainLabelInfo.todoFunc = todoFunc;
        LobbyMainLabelBar.instance!.SetButtonNameText(pages);
    }

    /// <summary>Whether this version of the game has a page; buttons that would lead nowhere ask before they show.</summary>
    public static bool HasPage(string pageName) => TemplateOf(pageName) != null;

    private static SceneObject? TemplateOf(string pageName) => KestResourceManager.instance!.LoadAsset_SceneObject(pageFolder, pageName);

    protected override void OnCreate() => instance = this;
    protected override void OnStart() => pageSceneLoadingTips.Living()?.sceneObject.SetActive(false);

    public void SceneInit()
    {
        pageSwitchMask.sceneObject.localPosition = Vector3.zero;
        foreach (var page in pages)
        {
            page.SceneInit();
            page.Hide();
        }
    }

    public void ScenePreload()
    {
        foreach (var page in pages) page.ScenePreload();
    }

    /// <summary>The object of a page that has been made already.</summary>
    public SceneObject? FindPage(string pageName) => sceneObject.Find(pageName);

    /// <summary>A page is made from its template when it is first asked for, and stays.</summary>
    public LobbyPagePanel? GetPage(string pageName)
    {
        var page = (FindPage(pageName) ?? CreatePage(pageName)).Living()?.Get<LobbyPagePanel>();
        if (page == null) KestLog.Error("LobbyPageManager: page is not found: " + pageName);
        return page;
    }

    private SceneObject? CreatePage(string pageName)
    {
        KestLog.Info("LobbyPageManager: create page in game: " + pageName);
        if (TemplateOf(pageName) is not { } template) return null;
        var copy = SceneObject.Instantiate(template, sceneObject);
        copy.name = pageName;
        copy.localScale = Vector3.one;
        if (copy.Get<LobbyPagePanel>() is not { } page) return copy;
        page.SceneInit();
        page.Hide();
        page.ScenePreload();
        return copy;
    }

    /// <summary>Changes to a page; the current one stays as it is, whatever sub-label and data are asked for.</summary>
    public void Show(string pageName, string? subLabel = "", object? data = null)
    {
        KestLog.Debug2("LobbyPageManager: go to page: " + pageName);
        if (curPage != null && curPage.name == pageName) return;
        CloseSubWindows();
        if (GetPage(pageName) is not { } next) return;
        if (curPage != null) Remember(curPage);
        if (!next.freePage && next.mainLabelBelong != LobbyMainLabelInfo.curMainLabel) ChangeMainLabel(next.mainLabelBelong);
        LobbyMainLabelBar.instance!.PageChangeCheck();
        SwitchTo(next, new Call(pageName, subLabel, data), newOpenOrGoBack: true);
    }

    /// <summary>Changes to the main page of another label.</summary>
    public void ShowMainLabel(LobbyMainLabel mainLabel)
    {
        KestLog.Debug2($"LobbyPageManager: go to mainLabel: {mainLabel}");
        if (mainLabel == LobbyMainLabelInfo.curMainLabel) return;
        if (GetPage(LobbyMainLabelInfo.PageOf(mainLabel)) is { } next)
        {
            ChangeMainLabel(mainLabel);
            CloseSubWindows();
            SwitchTo(next, new Call(next.name), newOpenOrGoBack: false);
        }
        LobbyMainLabelBar.instance!.PageChangeCheck();
    }

    /// <summary>Returns to the page that was left last, or else to where the current one says that it belongs.</summary>
    public void GoBack()
    {
        var history = HistoryOf(LobbyMainLabelInfo.curMainLabel);
        var hasHistory = history.Count > 0;
        var call = hasHistory ? history[^1] : WayBackOf(curPage!);
        if (hasHistory) history.RemoveAt(history.Count - 1);
        if (GetPage(call.page) is not { } next || (!hasHistory && next == curPage)) return;
        CloseSubWindows();
        SwitchTo(next, call, newOpenOrGoBack: false);
    }

    private static Call WayBackOf(LobbyPagePanel page) => string.IsNullOrEmpty(page.goBackPage)
        ? new Call(LobbyMainLabelInfo.PageOf(LobbyMainLabelInfo.curMainLabel))
        : new Call(page.goBackPage, page.goBackPageSubWindow);

    /// <summary>Opens the lobby on a page; without a name on the one that it showed last, or else on the first page.</summary>
    public void FirstShow(string? pageName, string? subPage, object? data, Action? onShowComplete)
    {
        curPage.Living()?.Hide();
        var isNew = !string.IsNullOrEmpty(pageName);
        if (isNew) _currentCall = new Call(pageName!, subPage, data);
        var page = string.IsNullOrEmpty(_currentCall.page) ? null : GetPage(_currentCall.page);
        if (page == null)
        {
            _currentCall = new Call(LobbyMainLabelInfo.firstPage);
            page = GetPage(_currentCall.page)!;
            isNew = true;
        }
        if (isNew)
        {
            LobbyMainLabelInfo.curMainLabel = page.mainLabelBelong;
            HistoryOf(page.mainLabelBelong).Clear();
        }
        ResetChrome();
        foreach (var other in pages.Where(each => each != page)) other.Hide();
        ShowAtOnce(page, onShowComplete);
    }

    private void ResetChrome()
    {
        LobbyPageGuideLabelBar.instance!.HideAll(totalTime: 0);
        QXAccountStatePanel.instance!.Hide(time: 0, delay: 0);
        LobbyMainLabelBar.instance!.InitState();
        sideButtonPanel.Hide(time: 0, delay: 0);
        CloseSubWindows();
        QXLobbyMain.instance!.defaultBackground.SetActive(false);
        QXLobbyMain.instance.defaultWorldObject.SetActive(false);
    }

    internal void CloseSubWindows() => MDManager.ExitAll(enableExitCallback: false, showAnim: true);

    /// <summary>Notes the sub-window of the current page, so that the lobby can open on it again.</summary>
    public void SavePageSubWindowToCallHistory() => _currentCall = _currentCall with { subLabel = curPage!.subWindow, data = curPage.data };

    private static List<Call> HistoryOf(LobbyMainLabel label) => _mainLabelCallList[(int)label];

    private static void ChangeMainLabel(LobbyMainLabel label)
    {
        HistoryOf(LobbyMainLabelInfo.curMainLabel).Clear();
        HistoryOf(label).Clear();
        LobbyMainLabelInfo.curMainLabel = label;
    }

    private static void Remember(LobbyPagePanel left)
    {
        // The way back is looked up under the current label, and a free page can be open under any.
        var history = HistoryOf(left.freePage ? LobbyMainLabelInfo.curMainLabel : left.mainLabelBelong);
        if (left.isMainPage)
        {
            // Without a history the way back leads to the main page anyway. A view can be told by its data alone, as the pirates' box is.
            if (string.IsNullOrEmpty(left.subWindow) && left.data is null) return;
            history.Clear();
        }
        else if (left.disableHistory || (history is [.., var last] && last.page == left.name)) return;
        history.Add(new Call(left.name, left.subWindow, left.data));
    }

    public string Debug() => string.Concat(_mainLabelCallList.Select(DescribeHistory));

    private static string DescribeHistory(List<Call> history, int label) =>
        $"Label{label}:{string.Concat(history.Select(call => $"{call.Debug()},"))}; ";

    public void HideLabels(float time, float delay)
    {
        labelChange.Kill();
        if (!subLabelBarShown || _curSubLabelBar == null) return;
        subLabelBarShown = false;
        _curSubLabelBar.Hide(LabelTime(time), delay);
    }

    public void ShowLabels(List<SPageLabelButtonInfo> newInfos, float time, float delay)
    {
        if (newInfos.Count > subLabelBarList.Length)
        {
            KestLog.Error("LobbyPageManager: ChangeSubLabels: button infos' count is more than bar list ");
            return;
        }
        var wasShown = subLabelBarShown;
        time = LabelTime(time);
        HideLabels(time, delay);
        if (wasShown) labelChange = Tweens.Call(time + labelPause + delay, () => ShowBar(newInfos, time, 0)).Unscaled();
        else ShowBar(newInfos, time, delay);
    }

    private static float LabelTime(float time) => time < -1 ? labelTime : time;

    private void ShowBar(List<SPageLabelButtonInfo> infos, float time, float delay)
    {
        _curSubLabelBar = infos.Count == 0 ? null : subLabelBarList[infos.Count - 1];
        subLabelBarShown = _curSubLabelBar != null;
        _curSubLabelBar.Living()?.Show(infos, time, delay);
    }

    /// <summary>Covers the screen, calls back, and uncovers it again.</summary>
    public void ShowSwitchMask(Action? onCompleteHide, float time)
    {
        Cover(time, onCompleteHide);
        Uncover(time).Delay(MaskTime(time));
    }

    /// <summary>Covers the screen, calls back, and uncovers it when it may.</summary>
    public IEnumerator<Wait> ShowSwitchMask(Func<bool> canShow, Action? onCompleteHide, float time)
    {
        Cover(time, onCompleteHide);
        yield return Wait.RealSeconds(MaskTime(time));
        yield return Wait.Until(canShow);
        Uncover(time).Delay(MaskTime(time));
        yield return Wait.RealSeconds(2 * MaskTime(time));
    }

    /// <summary>Hides the page behind the mask.</summary>
    public IEnumerator<Wait> HideMask(float time)
    {
        Cover(time, null);
        yield return Wait.RealSeconds(MaskTime(time));
    }

    /// <summary>Shows the page again.</summary>
    public IEnumerator<Wait> ShowMask(float time)
    {
        Uncover(time);
        yield return Wait.RealSeconds(MaskTime(time));
    }

    private static float MaskTime(float time) => time < 0 ? maskTime : time;

    private void Cover(float time, Action? onCovered)
    {
        // A change of page loses its last fade here, which would have ended it.
        if (switchHidden && loads.Count == 0) inSwitching = false;
        TakeMask();
        CloseMask(MaskTime(time), onCovered);
    }

    private void CloseMask(float time, Action? onCovered) => FadeMask(1, time).OnDone(() =>
    {
        onCovered?.Invoke();
        Common.ReleaseMemoryIfGrown();
    });

    private Tween Uncover(float time) => FadeMask(0, MaskTime(time)).OnDone(ReleaseMask);
    private Tween FadeMask(float alpha, float time) => Tweens.Fade(pageSwitchMask, alpha, time).Unscaled();
    private void ReleaseMask() => pageSwitchMask.takesPointer = false;

    private void TakeMask()
    {
        Tweens.Kill(pageSwitchMask);
        pageSwitchMask.takesPointer = true;
    }

    /// <summary>A page as it was asked for.</summary>
    public readonly record struct Call(string page, string? subLabel = "", object? data = null)
    {
        public string Debug() => string.IsNullOrEmpty(subLabel) ? page : $"{page}({subLabel})";
    }
}
