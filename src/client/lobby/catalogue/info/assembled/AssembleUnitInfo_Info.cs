namespace Game;

/// <summary>A button that tells the story of a ship.</summary>
public class AssembleUnitInfo_Info : InfoWidget
{
    private string infoStr = "";

    protected override void OnCreate() => OnClick(() => ExplainAbove(infoStr));

    public void MC_Show(AssembleUnit unit) =>
        infoStr = KestLocalization.GetNullIfNull(KestLocalization.Core, "UnitDesc", unit.unitName) ?? unit.rootPart!.dataPart!.descText;
}
