namespace Game;

/// <summary>A battle between the cruise fleets of two players.</summary>
public class DataCruisePVPRecord(Json record) : DataPVPRecord(record)
{
    public QXCruisePVPType pvpType = Enum.TryParse<QXCruisePVPType>(record["pvpType"]?.text, out var type) ? type : QXCruisePVPType._Error;
}
