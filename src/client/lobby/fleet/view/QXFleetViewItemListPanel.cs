namespace Game;

/// <summary>A list of all the player's entries of one kind; it has cells only while it is shown.</summary>
public class QXFleetViewItemListPanel : Component
{
    [Authored] public SceneObject content = null!;

    /// <summary>The template of its cells, in "GUI/Prefab".</summary>
    [Authored] public string unitGridPanelName = "";
    [Authored] public GenericType type;

    public bool shown { get; private set; }

    // Cards that were filled behind the research tree or the pilots still show the costs of those before them.
    protected override void OnEnable()
    {
        foreach (var card in content.GetAllInChildren<CatalogueCard>()) card.Refresh();
    }

    public void Show()
    {
        if (shown) return;
        shown = true;
        KestLog.MDebug(nameof(QXFleetViewItemListPanel), $"{name} show");
        sceneObject.SetActive(true);
        QXFleetViewCustomUnitGridPanel.CounterInit();
        var template = KestResourceManager.instance!.LoadAsset_SceneObject("GUI/Prefab", unitGridPanelName)!;
        foreach (var source in _FillSource(type))
            if (type == GenericType.CustomUnit) content.AddPooled<QXFleetViewCustomUnitGridPanel>(template)?.Init(source);
            else content.AddPooled<QXFleetViewSimpleUnitGridPanel>(template)?.Init(source);
    }

    public void Hide()
    {
        if (!shown) return;
        shown = false;
        KestLog.MDebug(nameof(QXFleetViewItemListPanel), $"{name} hide");
        sceneObject.SetActive(false);
        foreach (var cell in content.children) cell.Get<QXFleetViewCustomUnitGridPanel>()?.Free();
        content.FreeChildren();
    }

    /// <summary>The entries in their order; a young player sees only what he has, or has blueprints of.</summary>
    public static List<QX2GenericSource> _FillSource(GenericType type)
    {
        var seesAll = QXWorldData.playerBase.level >= ConfigMisc._.SimpleFleetViewLevelCondition;
        var entries = QXWorldData.player.sourceMainPlayerList!.OfType(type);
        return QX2GenericSourceScoreSort.Sorted(entries.Where(source => seesAll || source.isInFleet || source.blueprintCount > 0), type);
    }
}
