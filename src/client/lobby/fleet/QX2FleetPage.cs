namespace Game;

/// <summary>The page on which the player puts together his fleet for standard battles; the server hears of it when he leaves.</summary>
public class QX2FleetPage : CataloguePage
{
    internal const string firstFlagship = "Human_Boss1";

    private const string researchWindow = "TalentTech";
    private const int researchShownFrom = 10;

    // One of these three stands below the fleet, as the chosen kind asks.
    [Authored] public QX2FleetItemListView listView = null!;
    [Authored] public QX2FleetItemUnitListView unitListView = null!;
    [Authored] public SceneObject panelBase = null!;

    [Authored] public SceneObject panelCustomUnitInUseList = null!;
    [Authored] public SceneObject panelUnitInUseList = null!;
    [Authored] public Button buttonTalentTech = null!;
    [Authored] public ToDoTipsPoint todoPointTalentTech = null!;

    static QX2FleetPage() => Engine.OnReset(() => instance = null);

    /// <summary>The one that was seen last.</summary>
    public static QX2FleetPage? instance { get; private set; }

    /// <summary>The list that shows the chosen kind.</summary>
    public QX2FleetItemListView itemSelectView => QX2FleetUIEvent.curItemType == GenericType.Unit ? unitListView : listView;

    protected override void OnCreate() => buttonTalentTech.clicked.Add(OnClickTalentTech);

    protected override void OnEnable()
    {
        base.OnEnable();
        instance = this;
        QX2FleetUIEvent.arrangement.onItemTypeChangePre += OnItemTypeChangePre;
    }

    protected override void OnDisable() => QX2FleetUIEvent.arrangement.onItemTypeChangePre -= OnItemTypeChangePre;

    // These do nothing: the label bar leads on and back.
    public void OnClickStart() { }
    public void OnClickReturn() { }

    public override void SceneInit()
    {
        base.SceneInit();
        QX2FleetUIEvent.Init();
    }

    public override void PreloadInit() => ShowAnew();

    public override void Show(string subLabel, object? data, bool newOpenOrGoBack)
    {
        todoPointTalentTech.Show(ToDoCheckTalentTech);
        panelMain.SetActive(true);
        QXWorldData.player.sourceMainPlayerList!.GetBase()?.ApplyLevel(); // the base rises after battles, not by a button
        ShowPageImp(null, null, subLabel, data, newOpenOrGoBack);
        goWorldObject!.localPosition = Vector3.zero;
        buttonTalentTech.sceneObject.SetActive(QXWorldData.playerBase.level >= researchShownFrom);
        if (DueLesson() is not var (type, stage)) return;
        QX2FleetUIEvent.ChangeItemType(type);
        if (stage is not null) KestUIGuide.Show(stage);
    }

    public void OnClickTalentTech()
    {
        if (GlobalTutorial.TestWindowDisable(researchWindow, sceneObject.uiRect!) || !MayResearch(buttonTalentTech.sceneObject.uiRect!))
            return;
        QXAudioPlayer.PlayOneShot(QXAudio.UIMenuSwitch);
        OpenResearch();
    }

    public ToDoTipsType ToDoCheckTalentTech() =>
        GlobalTutorial.IsWindowDisable(researchWindow) || QXWorldData.talentTech.techPointLeft < 1
            ? ToDoTipsType.None
            : ToDoTipsType.Normal;

    protected override void OnNewCatalogue()
    {
        foreach (var card in sceneObject.GetAllInChildren<QX2FleetItemDragButton>()) card.Drop();
        ShowAnew();
    }

    protected override void OnResearchClosed()
    {
        base.OnResearchClosed();
        ShowAnew();
    }

    private static void ShowAnew() => QX2FleetUIEvent.ChangeItemType(QX2FleetUIEvent.curItemType);

    private void OnItemTypeChangePre(GenericType type)
    {
        unitListView.sceneObject.SetActive(type == GenericType.Unit);
        listView.sceneObject.SetActive(type is not (GenericType.Unit or GenericType.Base));
        panelBase.SetActive(type == GenericType.Base);
    }

    /// <summary>
    /// The kind to show and the stage of the guide for what the player hasn't learnt yet; the lesson then counts as given.
    /// </summary>
    private static (GenericType type, string? stage)? DueLesson()
    {
        if (!Knows(TutorialStateName.Mission1Tutorial))
            return (GenericType.CustomUnit, QXWorldData.fleetInUse.customUnits[0] == 0 ? "FleetCustomUse" : null);
        if (QXWorldData.units.HasReady(GenericType.Unit)
            && (Learn(TutorialStateName.FirstUnitUnlock) || TakeFlag(TutorialStateName.FirstUnitUnlockM4_LocalTemp)))
            return (GenericType.CustomUnit, "UnitUnlock");
        if (QXWorldData.units.Get(firstFlagship) is not { isReadyForUnlock: true }) return null;
        if (Learn(TutorialStateName.SkillPointUnitUnlock)) DataAPI.UserState_TutorialAdd(TutorialStateName.TutorialMainFinish);
        else if (!TakeFlag(TutorialStateName.SkillPointUnitUnlockM6_LocalTemp)) return null;
        return (GenericType.Unit, "FleetSkillUnitUnlock2");
    }

    private static bool Knows(string tutorial) => QXWorldData.userState.HasTutorial(tutorial, tutorialMainOnly: true);

    /// <summary>Records a tutorial; false when it was known.</summary>
    private static bool Learn(string tutorial)
    {
        if (Knows(tutorial)) return false;
        DataAPI.UserState_TutorialAdd(tutorial);
        return true;
    }

    private static bool TakeFlag(string flag) => QXWorldData.userState.localTempFlag.Remove(flag);
}
