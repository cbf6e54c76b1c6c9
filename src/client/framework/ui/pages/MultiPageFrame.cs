namespace Game;

/// <summary>Base of the frames that show one of several pages, chosen by a row of tabs.</summary>
public abstract class MultiPageFrame : Component
{
    [Authored] public virtual int currentSelect { get; set; }
    [Authored] public bool autoInitPageWhenEnabled;
    [Authored] public KestMultiPageSub[] panelSub = [];
    [Authored] public bool autoBackToTopWhenOpen = true;

    private protected bool _start;

    /// <summary>The page that faded out last; at the end of its fade it shows the next one.</summary>
    private KestMultiPageSub? leaving;

    private protected virtual bool isReady => _start;
    private protected abstract Component? tabRow { get; }
    private protected abstract void SetTab(int index, bool isOn);

    public virtual void InitPage() => InitPage(currentSelect);

    /// <summary>Shows a page and its tab at once.</summary>
    public virtual void InitPage(int index)
    {
        currentSelect = index;
        for (var i = 0; i < panelSub.Length; i++) SetTab(i, i == index);
        ShowCurrentOnly();
    }

    /// <summary>Fades to a page and leaves the tabs as they are.</summary>
    public virtual void ChangePage(int index)
    {
        if (isReady) Turn(currentSelect, index);
    }

    public virtual void OnPageChangeByToggle(int current, int dest)
    {
        if (!isReady) return;
        Turn(current, dest);
        KestUISoundPlayer.Play(KestUISoundId.Click);
        if (tabRow == null) return;
        var tabs = tabRow.sceneObject.GetOrAdd<CanvasGroup>();
        tabs.blocksPointer = false;
        Tweens.Call(panelSub[current].time, () => tabs.blocksPointer = true).Unscaled();
    }

    private protected void ShowCurrentOnly()
    {
        for (var i = 0; i < panelSub.Length; i++)
            if (i == currentSelect) panelSub[i].Show(fade: false);
            else panelSub[i].Hide(fade: false);
    }

    private void Turn(int from, int to)
    {
        // A change that is still under way would show its page later, beside the one that is chosen now.
        if (leaving != null) Tweens.Kill(leaving, complete: true);
        leaving = panelSub[from];
        leaving.ChangeTo(panelSub[to], fade: true);
        currentSelect = to;
        if (autoBackToTopWhenOpen && panelSub[to].sceneObject.GetInChildren<ScrollView>(inactive: true) is { } scroll)
            scroll.normalizedPosition = Vector2.one;
    }
}
