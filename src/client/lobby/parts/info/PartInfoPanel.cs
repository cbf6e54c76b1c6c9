/*
 * Fills the detail panel of one part: title, level, facts, attribute lists and the buttons of its
 * caller. The Show overloads meet in the private Show, which stores the data, lets TakePart find
 * or build the Part, and calls Redraw to write the blocks. Refresh, RefreshWithWindowChange and a
 * change of tab come back to Redraw, whose two flags decide how much is built anew. The _old
 * fields remember the star and level last drawn, so that a change can be told. Clear gives the
 * part up, and until TakePart has run again Redraw does nothing.
 */
namespace Game;

/// <summary>Shows one part in detail, with what the player may do with it.</summary>
public class PartInfoPanel : Component
{
    private const float fadeTime = 0.1f;
    private const int noLevel = -1;

    /// <summary>The number of a level that has changed slides away so far, and comes back as the new one.</summary>
    private const float wipeHeight = 70, wipeTime = 0.1f;

    [Authored] public PartAttributeListPanel panelAttributeList = null!;
    [Authored] public PartMainAttrListPanel panelMainAttrList = null!;
    [Authored] public PartSkillListPanel panelSkillList = null!;
    [Authored] public PartInfoOperButtonList? buttonList;
    [Authored] public PartViewInfoShowModeBar infoShowModeBar = null!;
    [Authored] public Text textLevel = null!, textLevelAdd = null!;
    [Authored] public UIRect rtLevelRect = null!;
    [Authored] public Text textName = null!, textPreAffix = null!, textPostAffix = null!, textPowerCost = null!, textRemark = null!;
    [Authored] public Text? textPartType, textQuality, textSellPrice, textDesc, textGenericScore;
    [Authored] public Button? buttonTypeInfo, buttonGenericScore;
    [Authored] public Image? imagePart;
    [Authored] public PartViewCategoryImage? cateogryImage;

    private readonly PartInfoCollector _partInfoText = new();
    private PlayerData? _player;
    private PartInfoShowFlag _flag;
    private int _oldStar;
    private int _oldLevel = noLevel;

    /// <summary>That of the ship if the part is built in, else a copy that the panel owns.</summary>
    public Part? part { get; private set; }
    public DataPart? partData { get; private set; }

    /// <summary>Whatever the caller wants to know the panel by.</summary>
    public object? userData { get; private set; }

    private bool showsStory => infoShowModeBar.mode == PartViewInfoShowMode.Infor;

    protected override void OnCreate()
    {
        buttonTypeInfo.Living()?.clicked.Add(OnClickTypeInfo);
        buttonGenericScore.Living()?.clicked.Add(OnClickGenericScore);
    }

    /// <param name="remark">Isn't shown: the remarks always come from the part.</param>
    public void Show(DataPart? partData, object? userData, OperButtonInfo[]? buttonInfos, PartInfoShowFlag flag, string? remark) =>
        Show(QXWorldData.player, partData, userData, buttonInfos, null, flag);

    public void Show(
        DataPart? partData, object? userData, OperButtonInfo[]? buttonInfos, OperButtonInfo[]? buttonInfosMore, PartInfoShowFlag flag) =>
        Show(QXWorldData.player, partData, userData, buttonInfos, buttonInfosMore, flag);

    /// <summary>
    /// Looks for an installed part with the given player instead of QXWorldData.player; without
    /// flags there is neither price nor slot count.
    /// </summary>
    public void ShowPVPView(PlayerData player, DataPart? partData, object? userData, OperButtonInfo[]? buttonInfos) =>
        Show(player, partData, userData, buttonInfos, null, PartInfoShowFlag.None);

    private void Show(
        PlayerData owner, DataPart? shown, object? tag, OperButtonInfo[]? buttons, OperButtonInfo[]? moreButtons, PartInfoShowFlag flag)
    {
        // Without valid data the call changes nothing, and the former part stays on show.
        if (shown is not { isValid: true }) return;
        _player = owner;
        partData = shown;
        userData = tag;
        _flag = flag;
        TakePart();
        infoShowModeBar.Show(OnShowModeChanged);
        Redraw(reload: true, modeChange: false);
        if (buttonList == null) return;
        // An empty array counts like null and hides the buttons; moreButtons are then dropped too.
        buttonList.sceneObject.SetActive(buttons is [_, ..]);
        if (buttons is [_, ..]) buttonList.Show(this, buttons, moreButtons);
    }

    /// <param name="reload">Builds the shown part anew from its data.</param>
    public void Refresh(bool reload)
    {
        if (reload) TakePart();
        Redraw(reload, modeChange: false);
        // Clamping waits a frame for the new size to be known; the routine is started only on an
        // active object.
        if (sceneObject.activeInHierarchy) StartRoutine(ClampWhenMeasured());
    }

    /// <summary>Refreshes while the pop-up is faded out.</summary>
    public void RefreshWithWindowChange(bool reload)
    {
        // The part is exchanged at once, but its texts are drawn when the popup calls back, or
        // right away without a popup.
        if (reload) TakePart();
        if (sceneObject.Get<KestModalDialogPopup>() is { } popup) popup.Refresh(() => Redraw(reload, modeChange: false), fadeTime);
        else Redraw(reload, modeChange: false);
    }

    /// <summary>
    /// The part at hand is kept, so a new level or star shows as a difference from the _old fields:
    /// the level slides, or the attribute list is rebuilt.
    /// </summary>
    public void MC_OperButtonClickRefresh() => Refresh(reload: false);

    public void Hide()
    {
        Clear();
        sceneObject.SetActive(false);
    }

    /// <summary>
    /// partData outlives this, so Refresh(reload: true) can take the part again, while
    /// Refresh(reload: false) would draw nothing.
    /// </summary>
    protected override void OnDisable() => Clear();

    private void OnShowModeChanged()
    {
        Redraw(reload: false, modeChange: true);
        ClampToWindow();
    }

    private void TakePart()
    {
        Clear();
        if (partData is null) return;
        // A part that isn't installed, or isn't found with the player, is shown by a copy built
        // from its data.
        var builtIn = partData.isInstalled ? _player?.sourceList?.GetPart(partData) : null;
        part = builtIn.Living() ?? Part.CreateSinglePartForShow(partData);
    }

    private void Clear()
    {
        // A part with a unit belongs to the ship and must survive the panel; the copy, which has
        // none, is destroyed.
        if (part != null && part.unit == null) Destroy(part.sceneObject);
        part = null;
        ForgetLevel();
    }

    private void Redraw(bool reload, bool modeChange)
    {
        if (partData is null || part == null) return;
        if (reload) ShowKind(partData);
        ShowName(part, partData);
        ShowLevel(part, reload);
        ShowFacts(part, partData);
        // Star 2 turning to 3 without a reload still rebuilds the attribute list. A star won while
        // the story tab is open isn't missed, as leaving that tab sets modeChange.
        ShowLists(part, rebuilds: reload || modeChange || part.star != _oldStar);
        // Laid out after the writing, since Write and ShowLists switch whole objects on and off.
        sceneObject.uiRect!.LayOut();
        _oldStar = part.star;
    }

    private void ShowLists(Part shown, bool rebuilds)
    {
        foreach (var list in new Component[] { panelMainAttrList, panelSkillList, panelAttributeList })
            list.sceneObject.SetActive(!showsStory);
        if (showsStory) return;
        // Has to run before the lists are shown, as two of them read the shared collector.
        Collect(shown);
        panelMainAttrList.Show(shown, _partInfoText);
        panelSkillList.Show(shown, showCate: true, showLevel: true);
        panelAttributeList.Show(this, _partInfoText, shown, rebuilds, less: infoShowModeBar.mode == PartViewInfoShowMode.Simple);
    }

    private void Collect(Part shown)
    {
        _partInfoText.Clear();
        shown.sceneObject.Send("MC_WriteInfoText", _partInfoText);
        shown.charList.ToInfoText(_partInfoText);
        SetOf(shown)?.ToInfoText(shown, _partInfoText);
        _partInfoText.SortCharList();
        // Comes after the sort, so that the tonnage takes no part in it.
        if (shown.partType == PartType.MainFrame)
            _partInfoText.Add(new PartAttributeIntShow("Tonnage", PartDefine.GetTonnage(shown.name), 0), less: true);
    }

    /// <summary>
    /// Null for a part without a known set. A built-in part takes the entry from its unit's list; a
    /// copy has no unit, so an entry is made from the set and the quality of the data.
    /// </summary>
    private PartSetChar? SetOf(Part shown)
    {
        if (InfoPartSet.Get(shown.partSetName) is not { } set) return null;
        return shown.unit == null ? new PartSetChar(set, partData!.quality, null, 0) : shown.unit.partSetCharList.Get(set.name);
    }

    private IEnumerator<Wait> ClampWhenMeasured()
    {
        yield return Wait.frame;
        ClampToWindow();
    }

    private void ClampToWindow()
    {
        if (sceneObject.Get<KestModalDialogPopup>() is { } popup) popup.ClampToWindow();
        else PopupPlace.Clamp(sceneObject.uiRect!);
    }

    private void ShowLevel(Part shown, bool reload)
    {
        // A reload may bring another part, for which a slide from the old number would mean
        // nothing, so it writes at once.
        var isChanged = !reload && shown.level != _oldLevel;
        _oldLevel = shown.level;
        if (isChanged) WipeLevel();
        else WriteLevel();
    }

    private void WipeLevel()
    {
        EndWipe();
        // From an offset of -10 the top goes to -80 and back, 0.1 seconds each way; the call below
        // swaps the number at the turn.
        Tweens.OffsetTop(rtLevelRect, rtLevelRect.offsetMax.y - wipeHeight, wipeTime).Loops(2, Loop.ThereAndBack).Unscaled();
        Tweens.Call(wipeTime, WriteLevel).Unscaled();
    }

    private void WriteLevel()
    {
        // EndWipe kills what runs on rtLevelRect, but the delayed call may still be pending, and
        // the part may be gone when it comes.
        if (part == null) return;
        textLevel.text = Numbers.Text(part.level);
        textLevelAdd.text = AttributeValueFmt.IntAddOnly(part.levelAdd);
    }

    private void EndWipe() => Tweens.Kill(rtLevelRect, complete: true);

    private void ForgetLevel()
    {
        EndWipe();
        _oldLevel = noLevel;
    }

    public string GetLockStateMarkText() => partData is { isLock: true } ? "\n" + KestLocalization.GetUI("PartFlagLock") : "";

    private void ShowKind(DataPart data)
    {
        if (buttonTypeInfo != null) buttonTypeInfo.sceneObject.Get<Image>()!.sprite = PartLooks.SubIcon(data.sub);
        if (imagePart != null) imagePart.sprite = GoodsIcons.Part(data.name);
        Write(textQuality, QXUtils.QualityTextColor(data.quality));
        Write(textGenericScore, QXUtils.QualityColor(data.genericScoreLevel, data.quality));
        cateogryImage.Living()?.Show(data);
    }

    private void ShowName(Part shown, DataPart data)
    {
        var affixes = PartTexts.ActiveAffixes(data);
        Write(textPreAffix, PartTexts.AffixNames(affixes, InfoAffix.Category.Pre));
        Write(textPostAffix, PartTexts.AffixNames(affixes, InfoAffix.Category.Post));
        Write(textName, shown.star > 0 ? $"{data.nameText} +{shown.star}" : data.nameText);
        textName.color = textPreAffix.color = textPostAffix.color = Common.qualityColors[shown.quality];
    }

    private void ShowFacts(Part shown, DataPart data)
    {
        var isHull = data.sub == PartSub.MainFrame;
        // Neither a hull nor a part that costs nothing shows a cost; the story tab drops cost and
        // type line in favour of the description.
        var showsPower = shown.powerCost > 0 && !isHull && !showsStory;
        Write(textPowerCost, showsPower ? $"{KestLocalization.Get("PowerCost")} {shown.powerCost}" : "");
        Write(textPartType, showsStory ? "" : PartTexts.TypeLine(data));
        Write(textDesc, showsStory ? PartTexts.Description(data) : "");
        Write(textSellPrice, _flag.HasFlag(PartInfoShowFlag.SellPrice) ? PartTexts.SellPrice(data) : " ");
        // Slots are counted for a hull alone, and only if the caller asked by MainframeInfo.
        var slots = isHull && _flag.HasFlag(PartInfoShowFlag.MainframeInfo) ? PartTexts.Slots(shown) : "";
        Write(textRemark, $"{slots}\n{PartTexts.Remark(data)}{GetLockStateMarkText()}".Trim());
    }

    /// <summary>An empty text takes no room.</summary>
    private static void Write(Text? text, string words)
    {
        if (text == null) return;
        text.text = words;
        text.sceneObject.SetActive(words != "");
    }

    private void OnClickTypeInfo()
    {
        var below = KestPopupWindowHelper.GetPopupScreenPoint(buttonTypeInfo!.sceneObject.uiRect!, new Vector2(0, -1), 0);
        if (partData is not null) PartHint.Show(PartTexts.TypeHint(partData), below);
    }

    private void OnClickGenericScore()
    {
        // partData is null until the first Show with valid data, and a click before that does
        // nothing.
        if (partData is not { } data) return;
        var grade = QXUtils.QualityColor(data.genericScoreLevel, data.quality);
        var points = QXUtils.QualityColor(Numbers.Text(data.genericScore), data.quality);
        PartHint.ShowAbove(buttonGenericScore!.sceneObject, PartHint.Describe("GenericScore", grade, points));
    }
}
