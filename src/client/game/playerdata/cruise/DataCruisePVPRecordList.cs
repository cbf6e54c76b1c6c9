namespace Game;

/// <summary>The battles of the player's cruise fleets against those of others.</summary>
public class DataCruisePVPRecordList() : DataPVPRecordList<DataCruisePVPRecord>(dataTarget, nameof(DataCruisePVPRecord))
{
    public const string dataTarget = "cruisePVPRecords";

    public override bool AS_DefenceNoticeAck(Json body)
    {
        if (!base.AS_DefenceNoticeAck(body)) return false;
        body.Set("win", totalWin);
        body.Set("lose", totolLose);
        return true;
    }

    protected override DataCruisePVPRecord Make(Json record) => new(record);
}
