namespace Game;

/// <summary>The player's fights of five against five.</summary>
public class DataP5v5RecordList() : DataPVPRecordList<DataP5v5Record>(dataTarget, nameof(DataP5v5RecordList))
{
    public const string dataTarget = "p5v5Records";

    protected override DataP5v5Record Make(Json record) => new(record);
}
