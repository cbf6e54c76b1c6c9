/*
 * Keeps the last unit that was broadcast and, on a click, opens the part popup beside itself with
 * the data of that unit's root part; before the first unit a click does nothing.
 */
namespace Game;

/// <summary>A button that shows a ship's hull as a part.</summary>
public class AssembleUnitInfo_MainFrameInfo : InfoWidget
{
    private AssembleUnit? unit;

    protected override void OnCreate() => OnClick(ShowHull);

    public void MC_Show(AssembleUnit unit) => this.unit = unit;

    private void ShowHull()
    {
        if (unit == null) return;
        PlayClick();
        InfoPopup.OpenBeside(this, InfoPopup.part)?.GetInChildren<PartInfoPanel>()
            ?.Show(unit.rootPart!.dataPart!, null, null, PartInfoShowFlag.MainframeInfo, "");
    }
}
