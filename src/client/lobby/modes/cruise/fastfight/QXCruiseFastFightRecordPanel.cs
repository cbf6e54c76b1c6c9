namespace Game;

/// <summary>The row of one fast fight on a patrol, with the name of the beaten fleet.</summary>
public sealed class QXCruiseFastFightRecordPanel : QXFastFightRecordPanel
{
    [Authored] public Text textFleetName = null!;

    public void Show(List<IReward> list, string nameKey)
    {
        Show(list);
        textFleetName.text = KestLocalization.Get("CruiseFleetPVETypeName", nameKey);
    }

    /// <summary>Shows the row as it stands, for a fight that did not take place.</summary>
    public void ShowStop() => sceneObject.SetActive(true);
}
