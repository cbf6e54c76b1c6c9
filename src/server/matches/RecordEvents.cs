/*
 * Answers the game's requests about battle records with what MatchRecords finds or changes. AddTo
 * registers the handlers once for each mode, under the first word which that mode prescribes, and
 * two more for cruises alone. The handlers take the role from the call and only record or fleet
 * ids from its body, so each reads and marks the caller's own side.
 */
namespace Server;

/// <summary>Lets a player read, acknowledge and delete the records of his battles with others.</summary>
public sealed class RecordEvents(MatchRecords records)
{
    public void AddTo(GameEvents events)
    {
        foreach (var mode in MatchMode.all)
        {
            events.On($"{mode.recordEvents}.get", call => List(call, mode, records.Of(mode, call.role.id)));
            events.On($"{mode.recordEvents}.getDefenceNotice", call => List(call, mode, records.NoticesFor(mode, call.role.id)));
            events.On($"{mode.recordEvents}.getLastOne", call => TellLastAttack(call, mode));
            events.On($"{mode.recordEvents}.delete", call => Mark(call, QXPVPRecordReadState.Delete));
        }
        events.On("cruisePVPRecords.newRead", call => Mark(call, QXPVPRecordReadState.Normal));
        events.On("cruisePVPRecords.defenceNoticeAck", Acknowledge);
    }

    private static void List(GameCall call, MatchMode mode, List<Json> found)
    {
        // Whatever isn't won counts as lost, also the attacker's battles that are still open: of 5
        // records with 2 won, 3 are lost.
        var wins = found.Count(record => MatchRecords.IsWonBy(call.role.id, record));
        call.answer.Add("win", wins);
        call.answer.Add("lose", found.Count - wins);
        call.answer.Add($"{mode.record}s", Json.Array(found));
    }

    private void TellLastAttack(GameCall call, MatchMode mode)
    {
        var record = records.LastAttack(mode, call.role.id, call.body.Int("fleetId"));
        call.answer.Add(mode.record, record ?? throw new Refusal(RspCode.GameError_DataTargetNoFound));
    }

    private void Mark(GameCall call, int readState)
    {
        // Records.Mark tries both sides of a record, so the two lists need no separate treatment.
        foreach (var id in call.body.Texts("offenceRecordIds").Concat(call.body.Texts("defenceRecordIds")))
            records.Mark(id, call.role.id, readState);
    }

    // The same request brings the rewards, which are thus granted once.
    private void Acknowledge(GameCall call)
    {
        // Acknowledging succeeds once per notice, so an id that is listed twice fails the second
        // time.
        foreach (var id in call.body.Texts("recordIds"))
            Refusal.Unless(records.Acknowledge(id, call.role.id), RspCode.GameError_DataNeedUpdate);
    }
}
