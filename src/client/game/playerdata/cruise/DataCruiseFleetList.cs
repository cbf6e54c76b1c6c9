namespace Game;

/// <summary>The cruise fleets of a participant.</summary>
public class DataCruiseFleetList
{
    private readonly Dictionary<int, DataCruiseFleet> fleets = [];

    public DataCruiseFleet? Get(int id) => fleets.GetValueOrDefault(id);
    public void AddInList(DataCruiseFleet fleet) => fleets[fleet.id] = fleet;
}
