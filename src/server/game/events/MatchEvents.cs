/*
 * Registers fixed outcomes for the events of matches between players: what looks for an opponent
 * or a latest record is refused with one code, notices about single records are accepted without
 * effect, and requests for lists get empty ones.
 */
namespace Server;

/// <summary>Stand-in: the matches between players. It finds no opponent, and so has no battles to tell of.</summary>
public static class MatchEvents
{
    private static readonly string[] searches =
    [
        "cruiseEnemies.preparePVP", "p5v5Fleet.battlePlayStart", "cruisePVPRecords.getLastOne", "p5v5Record.getLastOne",
        "userData.pullCruiseFleet",
    ];

    private static readonly string[] readings =
        ["cruisePVPRecords.defenceNoticeAck", "cruisePVPRecords.delete", "cruisePVPRecords.newRead", "p5v5Record.delete"];

    public static void AddTo(GameEvents events)
    {
        foreach (var name in searches) events.On(name, _ => throw new Refusal(RspCode.GameError_PVPNoPlayerMatched));
        foreach (var name in readings) events.On(name, _ => { });
        foreach (var verb in new[] { "get", "getDefenceNotice" })
        {
            // The field of the answer isn't always the event's own prefix: p5v5Record is asked,
            // but p5v5Records is answered.
            events.On($"cruisePVPRecords.{verb}", call => call.answer.Add("cruisePVPRecords", Json.Array()));
            events.On($"p5v5Record.{verb}", call => call.answer.Add("p5v5Records", Json.Array()));
        }
    }
}
