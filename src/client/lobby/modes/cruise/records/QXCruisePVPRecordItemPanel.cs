namespace Game;

/// <summary>The row of one battle against another player, with both fleets.</summary>
public class QXCruisePVPRecordItemPanel : OpponentRow
{
    [Authored] public QXCruiseFleetInfoPanel? panelFleetInfo;
    [Authored] public QXCruiseFleetOppInfoPanel? panelOppFleetInfo;

    public void Init(DataCruisePVPRecord record)
    {
        var opponent = Meet(record, (player, fleet) => player.LoadCruiseFleetPVP(fleet));
        panelFleetInfo.Living()?.Init(record.myFleetId, QXWorldData.player);
        if (opponent?.cruiseFleets?.Get() is { } theirs) panelOppFleetInfo.Living()?.Init(theirs.id, opponent);
    }

    // The request refuses an empty list, and that of the window needn't hold this record.
    protected override void Delete(DataPVPRecord record)
    {
        var own = (DataCruisePVPRecord)record;
        DataAPI.CruisePVPRecord_Delete([own], own);
        QXCruisePVPRecordMainPanel.pvpRecordList.Remove(own);
    }
}
