namespace Game;

/// <summary>The panel in which a cruise or five-versus-five fleet is put together.</summary>
public class QXFleetUseEditorMainPanel : Component
{
    /// <summary>Tells the script whose rules hold.</summary>
    [Authored] public string fleetUseType = "";

    /// <summary>Slides in and out.</summary>
    [Authored] public UIRect mainPanel = null!;

    /// <summary>The server hears of changes while the editor is open, not only when it closes.</summary>
    [Authored] public bool autoFleetPush;
    [Authored] public float autoFleetPushInterval = 1;

    private readonly KestRepeatExecutor _reTimeRefresh = new(unscaledTime: true, KestRepeatExecutor.CatchUpMode.Simple);
    private QX2GenericSourceList? shownCatalogue;

    public int fleetId { get; private set; }
    public bool isShown { get; private set; } = true;

    public void InitAndShow(int fleetId, float showTime) => InitAndShow(fleetId, null, showTime);
    public void InitAndShow(GenericType type, int fleetId, float showTime) => InitAndShow(type, fleetId, null, showTime);

    public void InitAndShow(int fleetId, Action<bool>? onDriverWinowShow, float showTime) =>
        InitAndShow(QXFleetUseEditorUIEvent.curItemType, fleetId, onDriverWinowShow, showTime);

    public void InitAndShow(GenericType type, int fleetId, Action<bool>? onDriverWinowShow, float showTime)
    {
        this.fleetId = fleetId;
        shownCatalogue = QXWorldData.player.sourceList;
        QXFleetUseEditorUIEvent.Init(mainPanel.sceneObject, fleetUseType, fleetId, onDriverWinowShow);
        Show(showTime);
        QXFleetUseEditorUIEvent.ChangeItemType(type);
    }

    public void Show(float time)
    {
        if (isShown) return;
        isShown = true;
        sceneObject.SetActive(true);
        mainPanel.sceneObject.SetActive(true);
        SteppedSlide.In(this, mainPanel.sceneObject, time);
    }

    public void Hide(float time, bool autoFree)
    {
        if (!isShown) return;
        if (autoFree) Free();
        isShown = false;
        SteppedSlide.Out(this, mainPanel.sceneObject, time);
    }

    public void Free() => QXFleetUseEditorUIEvent.Free();

    protected override void OnStep()
    {
        if (autoFleetPush) _reTimeRefresh.Update(autoFleetPushInterval, Push);
    }

    // A login in between brings a new catalogue, and the cards hold entries of the old one.
    protected override void OnLateStep()
    {
        if (shownCatalogue == QXWorldData.player.sourceList) return;
        shownCatalogue = QXWorldData.player.sourceList;
        QXUIUtils.ClosePopup();
        foreach (var card in sceneObject.parent!.GetAllInChildren<QX2FleetItemDragButton>()) card.Drop();
        QXFleetUseEditorUIEvent.ChangeItemType(QXFleetUseEditorUIEvent.curItemType);
    }

    private static void Push()
    {
        if (GameClient.isLoginOK && KestNetworkTime.isStateOK) QXFleetUseEditorUIEvent.FleetPush();
    }
}
