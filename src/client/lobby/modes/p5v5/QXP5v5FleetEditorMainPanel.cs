namespace Game;

/// <summary>The editor of a fleet of five against five, which shows how much of its tonnage is taken.</summary>
public sealed class QXP5v5FleetEditorMainPanel : QXFleetUseEditorMainPanel
{
    [Authored] public Text textTotalTonnage = null!;
    [Authored] public Image imageTotalTonnageProgress = null!;

    /// <summary>The ships whose tonnage is shown.</summary>
    private readonly List<int> weighed = [];

    // A ship can have been rebuilt since the editor was last open.
    protected override void OnEnable() => weighed.Clear();

    protected override void OnStep()
    {
        if (!GameClient.isLoginOK || QXWorldData.p5v5Fleets.Get(fleetId) is not { } fleet) return;
        if (weighed.SequenceEqual(fleet.customUnits)) return;
        weighed.Clear();
        weighed.AddRange(fleet.customUnits);
        var total = fleet.GetCurTotalTonnage(QXWorldData.player);
        textTotalTonnage.text = QXP5v5FleetInfoPanel.TonnageText(total, fleet.tonnageLimit);
        imageTotalTonnageProgress.fillAmount = (float)total / fleet.tonnageLimit;
    }
}
