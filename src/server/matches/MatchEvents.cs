/*
 * Answers the game's requests around battles against other players' fleets. On a cruise this takes
 * two requests: MeetOnCruise stores the opponent with the role, and StartCruiseBattle takes it out
 * again and opens a record. For five against five, StartP5v5Battle finds the opponent and opens
 * the record at once. The record's id goes back to the game, which names it when the battle is won
 * or lost, while a reset goes by the fleet's id.
 */
using static Game.KestJSONObjectReader;

namespace Server;

/// <summary>Hands out opponents, and notes how the battles against them begin and end.</summary>
public sealed class MatchEvents(Roles roles, Matchmaker matchmaker, MatchRecords records)
{
    public void AddTo(GameEvents events)
    {
        events.On("cruiseEnemies.preparePVP", MeetOnCruise);
        events.On("cruiseFleets.battlePlayStart", StartCruiseBattle);
        // The two modes send the record's id under different names, so Close is told which field
        // to read.
        events.On("cruiseFleets.battlePlayWin", call => Close(call, "pvpRecordId", hasWon: true));
        events.On("cruiseFleets.battlePlayLose", call => Close(call, "pvpRecordId", hasWon: false));
        events.On("cruiseFleets.battlePlayReset", call => Abandon(call, MatchMode.cruise, "cruiseBattlePlaySet"));
        events.On("p5v5Fleet.battlePlayStart", StartP5v5Battle);
        events.On("p5v5Fleet.battlePlayWin", call => Close(call, "p5v5RecordId", hasWon: true));
        events.On("p5v5Fleet.battlePlayLose", call => Close(call, "p5v5RecordId", hasWon: false));
        events.On("p5v5Fleet.battlePlayReset", call => Abandon(call, MatchMode.p5v5, "p5v5BattlePlayReset"));
        events.On("userData.pullCruiseFleet", ShowCruiseFleet);
    }

    private void MeetOnCruise(GameCall call)
    {
        var wish = call.body.Field("cruisePreparePVP");
        var fleetId = call.role.Entry(MatchMode.cruise.fleets, wish.Int("id")).Int("id");
        var opponent = Match(call, MatchMode.cruise, fleetId, wish.Int("score"));
        var enemies = CruiseEnemies(call.role);
        // Whoever waited for this fleet goes first, so asking again replaces the opponent and a
        // fleet has one at most.
        enemies.TakeOut(fleetId);
        enemies.Add(new Json { { "id", fleetId }, { "mode", nameof(QXCruiseMode.PVP) }, { "pvp", opponent } });
        call.answer.Add("pvp", opponent);
    }

    private void StartCruiseBattle(GameCall call)
    {
        // Without this field there is no attack on a player to record, and the answer names none.
        if (call.body["cruisePVPRecordAdd"] is not { } attack) return;
        // Taking the opponent out makes it good for one attack. The result is null if nobody waits
        // for this fleet.
        var opponent = CruiseEnemies(call.role).TakeOut(attack.Int("id"))?["pvp"];
        // The game must attack the one who waits here: if it names another player, its data is out
        // of date and it is told so.
        Refusal.Unless(opponent is not null && opponent.Text("id") == attack.Text("enemyUserId"), RspCode.GameError_DataNeedUpdate);
        call.answer.Add("pvpRecordId", Open(call, MatchMode.cruise, attack.Int("id"), opponent));
    }

    private void StartP5v5Battle(GameCall call)
    {
        var fleetId = call.body.Field("p5v5BattlePlayStart").Int("id");
        var fleet = call.role.Entry(MatchMode.p5v5.fleets, fleetId);
        // The score comes from the role's stored fleet, not from the request.
        var opponent = Match(call, MatchMode.p5v5, fleetId, ReadInt(fleet, FleetField.score));
        call.answer.Add("oppFleet", opponent);
        call.answer.Add("p5v5RecordId", Open(call, MatchMode.p5v5, fleetId, opponent));
    }

    private Json Match(GameCall call, MatchMode mode, int fleetId, int score)
    {
        // The game may have a hull that this server doesn't know, and such a fleet can be shown to nobody.
        Refusal.Unless(FleetSnapshot.Of(call.role, mode, fleetId) is not null, RspCode.GameError_PVPNoPlayerMatched);
        // Stays null while this fleet has no attack on record.
        var lastMet = records.LastAttack(mode, call.role.id, fleetId)?.Text("userIdOpp");
        return matchmaker.Find(mode, call.role, score, lastMet) ?? throw new Refusal(RspCode.GameError_PVPNoPlayerMatched);
    }

    /// <returns>The record's id; empty, as without a record, where the attacker's fleet has become one that can't be shown.</returns>
    private string Open(GameCall call, MatchMode mode, int fleetId, Json opponent)
    {
        // Must come before the new record is opened: it goes by role and fleet, not by a record's
        // id, so afterwards it would meet the new one too.
        records.Abandon(mode, call.role.id, fleetId);
        // The attacker's fleet is copied afresh here, so the record holds it as it is when the
        // battle starts.
        return FleetSnapshot.Of(call.role, mode, fleetId) is { } own ? records.Open(mode, own, opponent, DateTimeOffset.Now) : "";
    }

    // A battle against the computer has no record, and names none.
    private void Close(GameCall call, string idField, bool hasWon) =>
        records.Close(ReadStr(call.body, idField), call.role.id, hasWon);

    /// <summary>
    /// The parameter names the object in the body that holds the fleet's id, which differs between
    /// the modes.
    /// </summary>
    private void Abandon(GameCall call, MatchMode mode, string record) =>
        records.Abandon(mode, call.role.id, call.body.Field(record).Int("id"));

    private void ShowCruiseFleet(GameCall call)
    {
        var id = call.body.Text("targetId");
        // Stored roles are searched first, and Rivals only if none has the id. An unknown owner
        // and a fleet that can't be shown are refused with different codes.
        var owner = roles.Find(id) ?? Rivals.Find(id, call.role) ?? throw new Refusal(RspCode.UserError_NoUser);
        var fleet = FleetSnapshot.Of(owner, MatchMode.cruise, call.body.Int("cruiseFleetId"));
        call.answer.Add("pvp", fleet ?? throw new Refusal(RspCode.GameError_DataTargetNoFound));
    }

    /// <summary>The enemies that wait for the role's cruise fleets, each under the id of its fleet.</summary>
    private static EntryList CruiseEnemies(Role role) => new(role.data.Ensure("cruiseEnemies", Json.Array()));
}
