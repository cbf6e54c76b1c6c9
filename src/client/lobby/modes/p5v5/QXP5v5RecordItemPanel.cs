/*
 * Fills a row from one record. Init has Meet build the opponent from the record, then gives the
 * fleet panel that opponent as the owner, not the signed-in player.
 */
namespace Game;

/// <summary>One battle of five against five: the opponent's fleet, and how it ended.</summary>
public sealed class QXP5v5RecordItemPanel : OpponentRow
{
    [Authored] public QXP5v5FleetInfoPanel? panelFleetInfo;

    /// <summary>Tells who attacked, and when.</summary>
    [Authored] public Text? textOccasion;

    public int fleetId { get; private set; }

    public void Init(DataP5v5Record pvpRecord)
    {
        var opponent = Meet(pvpRecord, static (player, fleet) => player.LoadP5v5FleetPVP(fleet));
        // Without an opponent or fleet the row keeps its earlier id and texts, which matters as
        // the result box can call Init twice.
        if (opponent?.p5v5Fleets?.Get() is not { } fleet) return;
        fleetId = fleet.id;
        panelFleetInfo.Living()?.Init(fleetId, opponent);
        if (textOccasion == null) return;
        var time = pvpRecord.time.ToString("MM-dd HH:mm", Numbers.culture);
        textOccasion.text = KestLocalization.FormatUIType("P5v5", pvpRecord.isOffenceOrDefence ? "Attack" : "Defence", time);
    }

    /// <summary>
    /// The cast holds because Init takes only records of this type.
    /// </summary>
    protected override void Delete(DataPVPRecord record) => DataAPI.P5v5Record_Delete((DataP5v5Record)record);
}
