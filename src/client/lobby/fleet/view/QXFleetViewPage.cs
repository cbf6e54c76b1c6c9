namespace Game;

/// <summary>The page that shows all the player's ships, his own designs alive, and leads to the fleet and to research.</summary>
public class QXFleetViewPage : CataloguePage
{
    public const string subWindowName_CustomUnit = "CustomUnit";
    public const string subWindowName_SimpleUnit = "SimpleUnit";
    public const string subWindowName_TalentTech = "TalentTech";

    private const string fleetPage = "FleetInUse";

    [Authored] public QXFleetViewItemListPanel customUnitListPanel = null!;
    [Authored] public QXFleetViewItemListPanel simpleUnitListPanel = null!;

    /// <summary>The way from one camera to the next.</summary>
    [Authored] public int customUnitSpacing;

    /// <summary>Above the first one it is told that research is closed.</summary>
    [Authored] public UIRect[] togglesPos = [];

    /// <summary>None is ever taken out, so no two cameras get the same place.</summary>
    public readonly Dictionary<int, QXFleetViewRRTCamera> customUnitShowCameraDict = [];

    private SceneObject customUnitModelShowPoint = null!;
    private string chosenList = "";
    private LobbyPageGuideToggleButtonInfo[] toggleInfos = [];
    private SPageLabelButtonInfo[] directiInfos = [];

    static QXFleetViewPage() => Engine.OnReset(() => instance = null);

    public static QXFleetViewPage? instance { get; private set; }

    protected override void OnCreate() => instance = this;

    public override void SceneInit()
    {
        base.SceneInit();
        toggleInfos =
        [
            ListTab(subWindowName_CustomUnit, customUnitListPanel),
            ListTab(subWindowName_SimpleUnit, simpleUnitListPanel),
            new(subWindowName_TalentTech, OnResearchTab, onInteractableChanged: () => MayResearch(togglesPos[0])),
        ];
        directiInfos = [new(fleetPage, _ => QXLobbyMain.pageManager.Show(fleetPage), ToDoCheckUnlock)];
    }

    public override void PreloadInit()
    {
        base.PreloadInit();
        customUnitListPanel.sceneObject.SetActive(false);
        simpleUnitListPanel.sceneObject.SetActive(false);
    }

    public override void SetupSubWindow() => LobbyPageGuideToggleButtonInfo.SetValue(toggleInfos, subWindow, 0);

    public override void Show(string subLabel, object? data, bool newOpenOrGoBack)
    {
        goWorldObject!.localPosition = Vector3.zero;
        goWorldObject.SetActive(true);
        customUnitModelShowPoint = goWorldObject.Find("CutomUnitModelShowPoint")!;
        UnitInit();
        panelMain.SetActive(true);

        // The research tree and the pilots' seats are closed when the page opens anew; the list that they covered is seen again.
        var tab = subLabel is "" or subWindowName_CustomUnit or subWindowName_SimpleUnit ? subLabel : chosenList;
        ShowPageImp(directiInfos, toggleInfos, tab, data, newOpenOrGoBack);
    }

    public override void Hide()
    {
        // Models that stayed below a world that is switched off would lose their effects.
        if (customUnitModelShowPoint != null) catalogue.HideAllUnit();
        HideLists();
        base.Hide();
    }

    /// <summary>Puts each custom unit in front of a camera of its own.</summary>
    public void UnitInit()
    {
        foreach (var source in catalogue.customUnits.Where(source => !customUnitShowCameraDict.ContainsKey(source.id)))
            customUnitShowCameraDict[source.id] =
                QXFleetViewRRTCamera.Create(customUnitModelShowPoint, customUnitShowCameraDict.Count * customUnitSpacing);
        catalogue.ShowAllUnit(customUnitShowCameraDict);
    }

    /// <summary>The camera that sees a custom unit, also one that the player has only just gained.</summary>
    public QXFleetViewRRTCamera CameraOf(QX2GenericSource source)
    {
        if (!customUnitShowCameraDict.TryGetValue(source.id, out var camera) || camera.point.children.Count == 0) UnitInit();
        return customUnitShowCameraDict[source.id];
    }

    protected override void OnNewCatalogue()
    {
        var shownList = Array.Find([customUnitListPanel, simpleUnitListPanel], list => list.shown);
        HideLists();
        UnitInit();
        shownList.Living()?.Show();
    }

    private LobbyPageGuideToggleButtonInfo ListTab(string tab, QXFleetViewItemListPanel list) => new(tab, (isOn, byClick) =>
    {
        if (isOn && byClick) ChangeSubWindow(tab, null);
        if (isOn)
        {
            chosenList = tab;
            list.Show();
        }
        else list.Hide();
    });

    private void OnResearchTab(bool isOn, bool byClick)
    {
        if (isOn && byClick) OpenResearch();
    }

    /// <summary>Turrets and skills, too, are unlocked in the line-up, whose tabs show where.</summary>
    private static ToDoTipsType ToDoCheckUnlock() => QXWorldData.units.HasReady() ? ToDoTipsType.Normal : ToDoTipsType.None;

    private void HideLists()
    {
        simpleUnitListPanel.Hide();
        customUnitListPanel.Hide();
    }
}
