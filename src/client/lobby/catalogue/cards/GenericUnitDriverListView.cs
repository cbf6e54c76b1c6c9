namespace Game;

/// <summary>The pilots of another player's unit, a line for each seat.</summary>
public class GenericUnitDriverListView : Component
{
    [Authored] public SceneObject drvierGridPanel = null!;

    public void Init(QX2GenericSource source)
    {
        if (source.genericUnitData is not { } record) return;
        foreach (var (slot, line) in drvierGridPanel.children.Index())
        {
            line.SetActive(slot < record.driverInstall.Count);
            if (line.activeSelf) line.Get<GenericUnitDriverListViewGrid>()!.Init(record, slot);
        }
    }
}
