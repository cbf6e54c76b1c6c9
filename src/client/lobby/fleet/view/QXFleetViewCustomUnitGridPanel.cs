/*
 * Fills a pooled list cell with the texts of a custom unit and the live picture from the camera
 * that the fleet page keeps for it. The list calls CounterInit before it fills its cells, then
 * Init on each one, and Free before the cells are given back. In between, OnStep switches the
 * camera's rendering on and off, and the buttons lead to the codex, the editor or a popup of hull
 * operations, whose callbacks refresh or destroy the cell.
 */
using KestUI;

namespace Game;

/// <summary>The cell of a custom unit, with a moving picture of it.</summary>
public class QXFleetViewCustomUnitGridPanel : Component
{
    /// <summary>The cells take turns: each is drawn anew once in so many frames.</summary>
    private const int turns = 6;

    /// <summary>
    /// Shared by the cells and set back whenever a list is filled, so that neighbours get
    /// consecutive numbers and render in different frames.
    /// </summary>
    private static int counter;

    [Authored] public Image type = null!;
    [Authored] public Button customUnitEditEnter = null!;
    [Authored] public Button customUnitView = null!;
    [Authored] public Button customUnitViewButton = null!;
    [Authored] public Button descButton = null!;
    [Authored] public Text customUnitName = null!;
    [Authored] public Text customUnitLevel = null!;
    [Authored] public Text customUnitScore = null!;
    [Authored] public Text customUnitType = null!;
    [Authored] public Text customUnitSubMark = null!;
    [Authored] public RawImage imageIcon = null!;

    public QX2GenericSource? source;

    private QXFleetViewRRTCamera? _rrtCamera;
    private int curCounter;

    public static void CounterInit() => counter = 0;

    protected override void OnCreate()
    {
        customUnitEditEnter.clicked.Add(OnClickCustomUnitEdit);
        customUnitView.clicked.Add(OnClickCustomUnitview);
        customUnitViewButton.clicked.Add(OnClickCustomUnitview);
        descButton.clicked.Add(OnClickDescShow);
    }

    protected override void OnDisable() => _rrtCamera.Living()?.StopRender();

    protected override void OnStep()
    {
        if (_rrtCamera == null) return;
        // With 6 turns, the cell numbered 8 has its turn in frames 2, 8 and 14, where the
        // remainder is 2. In other frames, or out of sight, its camera is stopped.
        if (Time.frame % turns == curCounter % turns && sceneObject.uiRect!.IsVisibleFrom(null)) _rrtCamera.StartRender();
        else _rrtCamera.StopRender();
    }

    public void Init(QX2GenericSource source)
    {
        this.source = source;
        curCounter = counter++;
        Refresh();
        // For a unit that is new to the page, CameraOf first runs UnitInit, which creates the
        // camera; the page must therefore exist before a cell is filled.
        _rrtCamera = QXFleetViewPage.instance!.CameraOf(source);
        _rrtCamera.Init(source);
        imageIcon.texture = _rrtCamera.rt;
        type.sprite = InfoPicture.CategoryIcon(source.positionCategory);
        type.enabled = type.sprite != null;
    }

    public void Free()
    {
        // The camera stays with the page and is only stopped here. Without the two references
        // OnStep does nothing and a late Refresh returns early, until the next Init.
        _rrtCamera.Living()?.StopRender();
        (_rrtCamera, source) = (null, null);
    }

    public void Refresh()
    {
        // The window of its hull can outlast the page.
        if (source is null) return;
        customUnitName.text = source.unitAgentNameText;
        customUnitLevel.text = $"{KestLocalization.GetUI("Level")}:{source.level}";
        customUnitScore.text = $"{KestLocalization.GetUI("Score")}:{source.score}";
        // A star base of 0 adds nothing to the type's name, while 2 adds "+2".
        customUnitType.text = source.unitTypeNameText + (source.starBase > 0 ? $"+{source.starBase}" : "");
        customUnitSubMark.text = source.subMark;
    }

    public void OnClickDescShow() => BookMainPanel.Open(KestLocalization.Core, "MainFrameDesc", source!.genericName);

    public void OnClickCustomUnitEdit()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClickHouse);
        KestModalDialogManager.ExitAllWindow();
        QXLobbyMain.pageManager.Show("UnitEditor", "", source!.id);
    }

    /// <summary>Shows the hull as a part, with what can be done to it.</summary>
    public void OnClickCustomUnitview()
    {
        // The hull is found through the design's root id; if either lookup fails, the click does
        // nothing and makes no sound.
        if (QXWorldData.customUnits.Get(source!.id) is not { } design || QXWorldData.parts.Get(design.rootId) is not { } hull) return;
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClickHouse);
        InfoPopup.OpenBeside(this, InfoPopup.part)?.GetInChildren<PartInfoPanel>()
            ?.Show(hull, null, [.. OperationsOn(hull)], [new PartInfoOperButtonInfoAddShare()], PartInfoShowFlag.LevelUpPrice);
    }

    public void OperButton_OnClickLevelUp_Post(KestButton button) => Refresh();

    public void OperButton_OnClickStarUp_Post(KestButton button) => Refresh();

    public void OperButton_OnClickResolve_Post(KestButton button)
    {
        PartInfoPopupWindow.Hide();
        PartInfoOperButtonInfoMore.HideMoreList();
        Destroy(sceneObject);
    }

    /// <summary>
    /// Resolving needs both the permission and a main frame, and starring up needs only its
    /// permission. The two level entries come without a condition, the one made with 10 before the
    /// one made with 1.
    /// </summary>
    private IEnumerable<OperButtonInfo> OperationsOn(DataPart hull)
    {
        if (hull.allowed.resolve && hull.type == PartType.MainFrame)
            yield return new PartInfoOperButtonInfoResolve(OperButton_OnClickResolve_Post);
        if (hull.allowed.starUp) yield return new PartInfoOperButtonInfoStarUp(OperButton_OnClickStarUp_Post, null);
        yield return new PartInfoOperButtonInfoLevel(10, OperButton_OnClickLevelUp_Post);
        yield return new PartInfoOperButtonInfoLevel(1, OperButton_OnClickLevelUp_Post);
    }
}
