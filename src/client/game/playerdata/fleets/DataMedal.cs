namespace Game;

/// <summary>A medal of a fleet; it has the values of the pilot of its name.</summary>
public class DataMedal : DataDriver
{
    public DataMedal() { }
    public DataMedal(Json record) : base(record) { }

    protected override string ownerField => "cruiseFleetId";
}
