/*
 * Pages through a list with two panels, one shown and one waiting beside it. ReloadView fills the
 * shown panel; SelectPage fills the other with the wanted page and slides both, and EndMove then
 * swaps their roles and sets curPage. Until that moment curPage, ForEach and GetInCurPage still
 * mean the old page. Before the first ShowView or ReloadView pageCount is 0, so SelectPage does
 * nothing.
 */
namespace Game;

/// <summary>Shows a long list a page at a time, on two panels of slots that slide past each other; subclasses fill the slots.</summary>
public abstract class KestPageGridView : Component, IScroll
{
    private const float slideTime = 0.25f, fadeTime = 0.2f, growTime = 0.3f;

    [Authored] public SceneObject itemButtonType = null!;
    /// <summary>
    /// Needs two panels, as the hidden one is found by 1 - curContentIndex.
    /// </summary>
    [Authored] public UIRect[] viewContent = new UIRect[2];
    [Authored] public Button buttonNextPage = null!;
    [Authored] public Button buttonPrevPage = null!;
    [Authored] public Text textPageState = null!;
    [Authored] public int itemCountPerPage = 1;
    [Authored] public bool moveAnim = true;

    private int curContentIndex;
    /// <summary>
    /// The page that a slide leads to; EndMove copies it to curPage.
    /// </summary>
    private int dstPage;
    private Vector3 posPrev, posCenter, posNext;
    private bool _init;

    public int curPage { get; private set; }
    public int pageCount { get; private set; }
    public int totalCount { get; private set; }
    public bool inMove { get; private set; }

    /// <summary>Whether the player's clicks and wheel may turn the page now.</summary>
    protected virtual bool canTurn => true;

    private SceneObject shownPanel => viewContent[curContentIndex].sceneObject;
    private SceneObject otherPanel => viewContent[1 - curContentIndex].sceneObject;

    /// <summary>Writes an item of the whole list into a slot.</summary>
    protected abstract void OnItemShow(int index, SceneObject item);

    protected virtual void OnGridFrameEnable(SceneObject item) => item.SetActive(true);
    protected virtual void OnGridFrameDisable(SceneObject item) => item.SetActive(false);

    /// <summary>Runs once for each slot.</summary>
    protected virtual void OnGridFrameInit(SceneObject item) { }

    protected override void OnCreate()
    {
        buttonNextPage.clicked.Add(OnClickNextPage);
        buttonPrevPage.clicked.Add(OnClickPrevPage);
    }

    public void ShowView(int totalCount)
    {
        curContentIndex = 0;
        curPage = 0;
        ReloadView(totalCount);
    }

    /// <summary>Takes another number of items, and stays on its page if that is still there.</summary>
    public void ReloadView(int totalCount)
    {
        _Init();
        // A slide that is cut off can leave the panels halfway, so inMove is reset below and both
        // panels are put back in place.
        Tweens.Kill(this);
        this.totalCount = Math.Max(0, totalCount);
        // Rounds up: 11 items at 5 a page give (11 + 4) / 5 = 3 pages, and no items give 0.
        pageCount = (this.totalCount + itemCountPerPage - 1) / itemCountPerPage;
        // The inner Max keeps the upper bound at 0 for an empty list, as Clamp throws when it is
        // below the lower one.
        curPage = Math.Clamp(curPage, 0, Math.Max(0, pageCount - 1));
        inMove = false;
        Fill(shownPanel, curPage, posCenter);
        otherPanel.localPosition = posNext;
        UpdateState();
    }

    public void RefreshView() => ForEach(OnItemShow);

    public void Resize(int countPerSize)
    {
        _Init();
        // At least 1, because the page count divides by it.
        itemCountPerPage = Math.Max(1, countPerSize);
        // The slots must fit before ReloadView, which fills just the slots a panel has.
        foreach (var panel in viewContent) FitSlots(panel.sceneObject);
        ReloadView(totalCount);
    }

    /// <summary>Hands over each filled slot of the present page with the index of its item.</summary>
    public void ForEach(Action<int, SceneObject> action)
    {
        var first = curPage * itemCountPerPage;
        // Stops early on a short last page: with 11 items at 5 a page, page 2 starts at item 10
        // and hands over one slot.
        for (var i = 0; i < shownPanel.children.Count && first + i < totalCount; i++) action(first + i, shownPanel.children[i]);
    }

    /// <summary>
    /// The index counts slots within the page from 0, not items of the whole list.
    /// </summary>
    public SceneObject GetInCurPage(int index) => shownPanel.children[index];

    public virtual void OnClickPrevPage() => TurnByClick(curPage - 1);
    public virtual void OnClickNextPage() => TurnByClick(curPage + 1);

    public void OnScroll(PointerEvent e)
    {
        // Sign limits a wheel event to one page, and a positive y goes back; 0 gives the present
        // page, which SelectPage ignores.
        if (!inMove && canTurn) SelectPage(curPage - Math.Sign(e.wheel.y));
    }

    public void SelectPage(int newPage)
    {
        if (!Has(newPage) || newPage == curPage) return;
        // A later page comes in from posNext while the shown one leaves to posPrev; an earlier
        // page goes the other way.
        var (from, away) = newPage > curPage ? (posNext, posPrev) : (posPrev, posNext);
        dstPage = newPage;
        Tweens.Kill(this);
        Fill(otherPanel, dstPage, from);
        inMove = true;
        UpdateState();
        Tweens.MoveLocal(shownPanel, away, slideTime).Unscaled().Id(this);
        // Only this tween calls EndMove, so the panels swap once for each slide.
        Tweens.MoveLocal(otherPanel, posCenter, slideTime).Unscaled().Id(this).OnDone(EndMove);
        // Completing the tweens puts both panels at their ends and runs EndMove at once, so a turn
        // without animation takes the same path.
        if (!moveAnim) Tweens.Kill(this, complete: true);
    }

    /// <summary>Fades a group in, while the filled slots grow from nothing.</summary>
    protected void Appear(CanvasGroup fader)
    {
        // The growing slots have the group as their id, so a second call first brings them to full
        // size.
        Tweens.Kill(fader, complete: true);
        fader.alpha = 0;
        Tweens.Fade(fader, 1, fadeTime).Unscaled();
        ForEach((_, cell) =>
        {
            cell.localScale = Vector3.zero;
            Tweens.Scale(cell, 1, growTime).Unscaled().Id(fader);
        });
    }

    private bool Has(int page) => page >= 0 && page < pageCount;

    private void TurnByClick(int page)
    {
        // Checked before the sound, so a click that can't turn the page stays silent.
        if (!Has(page) || !canTurn) return;
        KestUISoundPlayer.Play(KestUISoundId.Click);
        SelectPage(page);
    }

    private void EndMove()
    {
        inMove = false;
        // The swap and curPage must both be done before UpdateState, which reads curPage for the
        // buttons and the label.
        curContentIndex = 1 - curContentIndex;
        curPage = dstPage;
        UpdateState();
    }

    private void _Init()
    {
        if (_init) return;
        _init = true;
        // Measured once, from the first panel, which must then stand in the centre. With a width
        // of 400 and a centre at x = 0, the side places are at -400 and 400.
        var way = new Vector3(viewContent[0].width, 0);
        posCenter = viewContent[0].sceneObject.localPosition;
        (posPrev, posNext) = (posCenter - way, posCenter + way);
        foreach (var panel in viewContent)
        {
            // Slots already in the scene get the same preparation as those that FitSlots creates.
            foreach (var slot in panel.sceneObject.children) Prepare(slot);
            FitSlots(panel.sceneObject);
        }
    }

    private void FitSlots(SceneObject panel)
    {
        while (panel.children.Count < itemCountPerPage) Prepare(SceneObject.Instantiate(itemButtonType, panel));
        while (panel.children.Count > itemCountPerPage) Destroy(panel.children[^1]);
    }

    private void Prepare(SceneObject slot)
    {
        OnGridFrameInit(slot);
        OnGridFrameDisable(slot);
    }

    private void Fill(SceneObject panel, int page, Vector3 place)
    {
        for (var i = 0; i < panel.children.Count; i++)
        {
            // On page 2 with 5 slots, slot 3 holds item 13; slots past the end of the list are
            // disabled, as they may still show an earlier page.
            var index = page * itemCountPerPage + i;
            if (index < totalCount)
            {
                OnGridFrameEnable(panel.children[i]);
                OnItemShow(index, panel.children[i]);
            }
            else OnGridFrameDisable(panel.children[i]);
        }
        panel.localPosition = place;
    }

    private void UpdateState()
    {
        // Both buttons are off during a slide, and EndMove calls this again to turn them on.
        buttonPrevPage.interactable = !inMove && Has(curPage - 1);
        buttonNextPage.interactable = !inMove && Has(curPage + 1);
        textPageState.text = $"{curPage + 1}/{pageCount}";
    }
}
