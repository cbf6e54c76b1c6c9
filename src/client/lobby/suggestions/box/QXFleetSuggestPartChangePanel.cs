/*
 * Searches the fleet for part suggestions and lists them, one row for each slot that got one. The
 * analysis and the batch are static, so CheckIsNeedShow can run before a panel exists; Init then
 * lists those findings without a new search. A click on a row comes back to OnClickPartChange.
 */
namespace Game;

/// <summary>The part of the suggestion box that lists new parts for the fleet's custom units.</summary>
public class QXFleetSuggestPartChangePanel : Component
{
    private static CoreCustomUnitPartAnalyticFleet customUnitPartAnalyticList = new();
    private static readonly CoreFleetSuggestPartChange fleetSuggetPartChange = new();

    [Authored] public SceneObject viewContent = null!;
    [Authored] public SceneObject prefabPartChangeItemGrid = null!;
    [Authored] public Text textTitle = null!;

    private QXFleetSuggestFleetUpgradePanel? upgradePanel;

    static QXFleetSuggestPartChangePanel() => Engine.OnReset(() => customUnitPartAnalyticList = new());

    public static bool CheckIsNeedShow() => customUnitPartAnalyticList.AnalyzeFleet();

    protected override void OnCreate() => Clear();

    /// <summary>Lists what the last check has found.</summary>
    public void Init(QXFleetSuggestFleetUpgradePanel? upgradePanel)
    {
        this.upgradePanel = upgradePanel;
        textTitle.text = KestLocalization.GetUI("FleetSuggest", "PartChangeTitle");
        // The batch outlives the panel, and anything left in it would go out with the next commit.
        fleetSuggetPartChange.Clear();
        Clear();
        foreach (var finding in customUnitPartAnalyticList.suggestResult)
            SceneObject.Instantiate(prefabPartChangeItemGrid, viewContent).Get<QXFleetSuggestPartChangeItemPanel>()!
                .Init(fleetSuggetPartChange, finding, commitAtOnce: true, OnClickPartChange);
    }

    /// <summary>
    /// The loop takes the last row each time and ends only because Destroy removes it from the
    /// children at once.
    /// </summary>
    public void Clear()
    {
        while (viewContent.children is [.., var item]) Destroy(item);
    }

    public void OnClickPartChange()
    {
        // Parts and upgrades are paid from the same money, so the offer there may have changed.
        upgradePanel.Living()?.Refresh();
        if (IsEmpty()) textTitle.text = KestLocalization.GetUI("FleetSuggest", "PartChangeTitle_Empty");
    }

    public bool IsEmpty() => viewContent.children.Count == 0;
}
