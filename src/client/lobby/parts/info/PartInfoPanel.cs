namespace Game;

/// <summary>Shows one part in detail, with what the player may do with it.</summary>
public partial class PartInfoPanel : Component
{
    private const float fadeTime = 0.1f;

    [Authored] public PartAttributeListPanel panelAttributeList = null!;
    [Authored] public PartMainAttrListPanel panelMainAttrList = null!;
    [Authored] public PartSkillListPanel panelSkillList = null!;
    [Authored] public PartInfoOperButtonList? buttonList;
    [Authored] public PartViewInfoShowModeBar infoShowModeBar = null!;

    private readonly PartInfoCollector _partInfoText = new();
    private PlayerData? _player;
    private PartInfoShowFlag _flag;
    private int _oldStar;

    /// <summary>That of the ship if the part is built in, else a copy that the panel owns.</summary>
    public Part? part { get; private set; }
    public DataPart? partData { get; private set; }

    /// <summary>Whatever the caller wants to know the panel by.</summary>
    public object? userData { get; private set; }

    private bool showsStory => infoShowModeBar.mode == PartViewInfoShowMode.Infor;

    /// <param name="remark">Isn't shown: the remarks always come from the part.</param>
    public void Show(DataPart? partData, object? userData, OperButtonInfo[]? buttonInfos, PartInfoShowFlag flag, string? remark) =>
        Show(QXWorldData.player, partData, userData, buttonInfos, null, flag);

    public void Show(
        DataPart? partData, object? userData, OperButtonInfo[]? buttonInfos, OperButtonInfo[]? buttonInfosMore, PartInfoShowFlag flag) =>
        Show(QXWorldData.player, partData, userData, buttonInfos, buttonInfosMore, flag);

    public void ShowPVPView(PlayerData player, DataPart? partData, object? userData, OperButtonInfo[]? buttonInfos) =>
        Show(player, partData, userData, buttonInfos, null, PartInfoShowFlag.None);

    private void Show(
        PlayerData owner, DataPart? shown, object? tag, OperButtonInfo[]? buttons, OperButtonInfo[]? moreButtons, PartInfoShowFlag flag)
    {
        if (shown is not { isValid: true }) return;
        _player = owner;
        partData = shown;
        userData = tag;
        _flag = flag;
        TakePart();
        infoShowModeBar.Show(OnShowModeChanged);
        Redraw(reload: true, modeChange: false);
        if (buttonList == null) return;
        buttonList.sceneObject.SetActive(buttons is [_, ..]);
        if (buttons is [_, ..]) buttonList.Show(this, buttons, moreButtons);
    }

    /// <param name="reload">Builds the shown part anew from its data.</param>
    public void Refresh(bool reload)
    {
        if (reload) TakePart();
        Redraw(reload, modeChange: false);
        if (sceneObject.activeInHierarchy) StartRoutine(ClampWhenMeasured());
    }

    /// <summary>Refreshes while the pop-up is faded out.</summary>
    public void RefreshWithWindowChange(bool reload)
    {
        if (reload) TakePart();
        if (sceneObject.Get<KestModalDialogPopup>() is { } popup) popup.Refresh(() => Redraw(reload, modeChange: false), fadeTime);
        else Redraw(reload, modeChange: false);
    }

    public void MC_OperButtonClickRefresh() => Refresh(reload: false);

    public void Hide()
    {
        Clear();
        sceneObject.SetActive(false);
    }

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
        var builtIn = partData.isInstalled ? _player?.sourceList?.GetPart(partData) : null;
        part = builtIn.Living() ?? Part.CreateSinglePartForShow(partData);
    }

    private void Clear()
    {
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
        ShowLists(part, rebuilds: reload || modeChange || part.star != _oldStar);
        sceneObject.uiRect!.LayOut();
        _oldStar = part.star;
    }

    private void ShowLists(Part shown, bool rebuilds)
    {
        foreach (var list in new Component[] { panelMainAttrList, panelSkillList, panelAttributeList })
            list.sceneObject.SetActive(!showsStory);
        if (showsStory) return;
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
        if (shown.partType == PartType.MainFrame)
            _partInfoText.Add(new PartAttributeIntShow("Tonnage", PartDefine.GetTonnage(shown.name), 0), less: true);
    }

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
}
