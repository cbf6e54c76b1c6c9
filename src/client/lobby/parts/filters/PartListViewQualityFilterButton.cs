/*
 * Ties an authored quality choice to QXOption, unlike its siblings, which get their value by Init.
 */
namespace Game;

/// <summary>Narrows the lists of parts to a quality.</summary>
public class PartListViewQualityFilterButton : PartListViewFilterButton
{
    [Authored] public PartListViewQualityFilterType type;
    [Authored] public Text textName = null!;
    [Authored] public Image icon = null!;

    protected override bool isChosen => QXOption.partViewQualityFilter == type;

    /// <summary>
    /// Clicking the chosen button again passes false, which brings back All.
    /// </summary>
    protected override void Choose(bool isOn) => QXOption.partViewQualityFilter = isOn ? type : PartListViewQualityFilterType.All;

    protected override void OnEnable() => PartListViewSubFilterListPanel.Label(type, textName, icon);
}
