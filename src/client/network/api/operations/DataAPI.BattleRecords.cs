/*
 * Fetches, acknowledges, marks and deletes the battle records of the cruise and P5v5 modes. Plain
 * questions use the Queue overload that sends whatever happens, so they return a request even when
 * the guard refuses. Changes run an AS_ method of the record or its list first and are sent only
 * if it returns true; otherwise the caller gets a failed request.
 */
using static Game.QXWorldData;

namespace Game;

/// <content>The records of battles between players.</content>
public static partial class DataAPI
{
    // The server looks the ids up in the records of both modes.
    private const string defenceNoticeAck = "cruisePVPRecords.defenceNoticeAck";

    public static KestRequest CruisePVPRecord_Get() => Queue("cruisePVPRecords.get");
    public static KestRequest CruisePVPRecord_GetDefenceNotice() => Queue("cruisePVPRecords.getDefenceNotice");
    public static KestRequest CruisePVPRecord_GetLastOne(int fleetId) => AskForLastOne("cruisePVPRecords.getLastOne", fleetId);

    /// <summary>
    /// Rewards are granted only once the list has accepted the acknowledgement, so a refused one
    /// gains nothing. Null rewards count as none.
    /// </summary>
    public static KestRequest? CruisePVPRecord_DefenceNoticeAck(DataCruisePVPRecordList pvpRecordList, List<IReward>? rewards,
        string debug) =>
        Queue(defenceNoticeAck, body =>
        {
            body.Add("debugStr", debug);
            return pvpRecordList.AS_DefenceNoticeAck(body) && Grant(rewards, body);
        }, Refusal.ErrorRequest);

    /// <summary>
    /// AS_NewRead fits the step's signature and is passed as it is; its result decides whether the
    /// request is sent.
    /// </summary>
    public static KestRequest? CruisePVPRecord_NewRead(DataCruisePVPRecordList pvpRecordList) =>
        Queue("cruisePVPRecords.newRead", pvpRecordList.AS_NewRead, Refusal.ErrorRequest);

    /// <summary>
    /// Acts on the list as a whole, while the overload below deletes one record under the same
    /// event name.
    /// </summary>
    public static KestRequest? CruisePVPRecord_Delete(DataCruisePVPRecordList pvpRecordList) =>
        Queue("cruisePVPRecords.delete", pvpRecordList.AS_Delete, Refusal.ErrorRequest);

    public static KestRequest? CruisePVPRecord_Delete(DataCruisePVPRecordList pvpRecordList, DataCruisePVPRecord record) =>
        Queue("cruisePVPRecords.delete", body => pvpRecordList.AS_Delete(record, body), Refusal.ErrorRequest);

    public static KestRequest P5v5Record_Get() => Queue("p5v5Record.get");
    public static KestRequest P5v5Record_GetDefenceNotice() => Queue("p5v5Record.getDefenceNotice");
    public static KestRequest P5v5Record_GetLastOne(int fleetId) => AskForLastOne("p5v5Record.getLastOne", fleetId);
    /// <summary>
    /// The record deletes itself here, so no list is needed, unlike in the cruise mode.
    /// </summary>
    public static KestRequest? P5v5Record_Delete(DataP5v5Record record) =>
        Queue("p5v5Record.delete", record.AS_Delete, Refusal.ErrorRequest);

    public static KestRequest? P5v5Record_DefenceNoticeAck(DataP5v5RecordList pvpRecordList, List<IReward>? rewards) =>
        Queue(defenceNoticeAck, body => pvpRecordList.AS_DefenceNoticeAck(body) && Grant(rewards, body), Refusal.ErrorRequest);

    // There may be no such record, which does no harm.
    private static KestRequest AskForLastOne(string eventName, int fleetId) =>
        Queue(eventName, body => body.Add("fleetId", fleetId)).AllowError(true);
}
