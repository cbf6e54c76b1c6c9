namespace Game;

/// <summary>A page that shows a custom unit in a dock, as a whole or by one layer of its slots.</summary>
public abstract class UnitPage<THub> : LobbyPagePanel where THub : UnitHub<THub>
{
    /// <summary>The most pixels for one unit of the world; small hulls are magnified no further.</summary>
    private const float closestZoom = 1.8f;

    /// <summary>All that needs a ship, and what is seen in its place when the player has none.</summary>
    [Authored] public SceneObject panelShip = null!, panelNoShip = null!;

    [Authored] public SceneObject panelUnitInfo = null!, panelUnitCharPower = null!, panelUnitCharAll = null!, panelUnitName = null!;
    [Authored] public SlotRangeShowButton<THub> buttonSlotRangeShow = null!;

    /// <summary>The part of the screen that the model fills.</summary>
    [Authored] public UIRect panelUnitModelPosInUI = null!;

    public SceneObject? nodeUnitModelShow { get; private set; }
    public Camera? gameCamera { get; private set; }

    private static QX2GenericSourceList catalogue => UnitHub<THub>.player!.sourceList!;

    public override void SceneInit()
    {
        base.SceneInit();
        InitHub();
        UnitHub<THub>.onUnitChange += OnUnitChange;
        UnitHub<THub>.onSlotLayerChangePre += OnSlotLayerChangePre;
        foreach (var widget in sceneObject.GetAllInChildren<IKestSceneInit>(inactive: true)) widget.SceneInit();
    }

    public override void Show(string subLabel, object? data, bool newOpenOrGoBack)
    {
        inPageInitShow = true;
        (subWindow, this.data) = (subLabel, data);
        ClearSubWindowBackupStack();
        _ShowPageGO();
        gameCamera = goWorldObject!.Find("Camera")!.Get<Camera>();
        nodeUnitModelShow = goWorldObject.Find("ModelShow");
        PlaceModel();
        mainLabelButtonInfo.Clear();
        MainLabelAddGoBack(goBackAudio);
        Open(data);
        inPageInitShow = false;
    }

    public void OnUnitChange(int unitId)
    {
        // Asking the catalogue for the model that it shows already would put it away.
        if (catalogue.GetCustomUnitSource(unitId) is not { isShown: true }) catalogue.ShowCustomUnit(unitId, nodeUnitModelShow);
        if (UnitHub<THub>.FindUnit() is { } unit) ZoomTo(unit);
    }

    public void OnSlotLayerChangePre(int unitId, SlotLayer slotLayer)
    {
        catalogue.ShowCustomUnitOnSlotLayerChange(unitId, slotLayer);
        ShowPanels(slotLayer);
    }

    protected abstract void InitHub();

    /// <summary>Shows the bars and the unit that the opener has asked for.</summary>
    protected abstract void Open(object? data);

    protected abstract void ShowPanels(SlotLayer slotLayer);

    /// <param name="unitId">Below 1 for the player's first unit.</param>
    protected void ShowUnit(int unitId)
    {
        var ids = UnitHub<THub>.player?.customUnits?.unitIdList ?? [];
        panelShip.SetActive(ids.Count > 0);
        panelNoShip.SetActive(ids.Count == 0);
        if (ids.Count > 0) UnitHub<THub>.UnitChange(unitId > 0 ? unitId : ids[0], SlotLayer.None);
    }

    protected void PlaceModel()
    {
        if (gameCamera == null || nodeUnitModelShow == null) return;
        var onScreen = panelUnitModelPosInUI.ToScreen(panelUnitModelPosInUI.rect.center);
        nodeUnitModelShow.position = (Vector2)gameCamera.ToWorld(new Vector3(onScreen.x, onScreen.y, gameCamera.near));
    }

    protected void HideModels(PlayerData owner) => owner.sourceList?.ShowCustomUnit(0, nodeUnitModelShow);

    /// <summary>Hulls differ threefold in length, and each must fit the page with the frames that lie on it.</summary>
    private void ZoomTo(CustomUnit unit)
    {
        if (unit.model!.mainRenderer.Living() is not { } hull) return;
        var length = 2 * hull.bounds.extents.y / unit.sceneObject.worldScale.y * UnitPartList<THub>.insideSpread;
        gameCamera!.halfHeight = Screen.height / 2f / MathF.Min(closestZoom, panelUnitModelPosInUI.height / length);
        PlaceModel();
    }
}
