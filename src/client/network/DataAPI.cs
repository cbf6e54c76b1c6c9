namespace Game;

/// <summary>One operation for each game action that changes the player's data.</summary>
public static class DataAPI
{
    public static void CustomUnits_PushSub(List<DataCustomUnit> units)
    {
        foreach (var unit in units) unit.dirtySubNickName = unit.dirtySubSlots = unit.dirtySubSpAdds = false;
    }
}
