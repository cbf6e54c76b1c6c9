using Microsoft.Data.Sqlite;
using static Game.QXPVPRecordReadState;

namespace Server;

/// <summary>Keeps the battles between players, one row for both sides.</summary>
/// <remarks>
/// A battle counts as the attacker's loss from its start, and is open until his game reports how it ended. The defender sees it only
/// when it is closed, so he is never rewarded for a defence that fails afterwards.
/// </remarks>
public sealed class MatchRecords
{
    private const int keptPerSide = 30;

    /// <summary>The read state of a side that has deleted the record, for use in SQL.</summary>
    private const string deleted = "-1";

    private const string seenByDefender = $"defender = $1 AND mode = $2 AND closes <= $3 AND readStateOpp <> {deleted}";
    private const string seenByAttacker = $"attacker = $1 AND mode = $2 AND readState <> {deleted}";

    /// <summary>Who has beaten off an attack on his patrol is paid with the notice of it; in the arena nobody is.</summary>
    private static readonly string isToBePaid = $"(mode = '{MatchMode.cruise.record}' AND readStateOpp = {Notice})";

    /// <summary>After this time a battle without a report is given up for lost.</summary>
    private static readonly TimeSpan longestBattle = TimeSpan.FromMinutes(30);

    private readonly Database database;

    public MatchRecords(Database database)
    {
        this.database = database;
        database.Execute("""
            CREATE TABLE IF NOT EXISTS matches (
                id TEXT PRIMARY KEY, mode TEXT NOT NULL, began INTEGER NOT NULL, closes INTEGER NOT NULL, result INTEGER NOT NULL,
                attacker TEXT NOT NULL, fleetId INTEGER NOT NULL, fleetData TEXT NOT NULL, readState INTEGER NOT NULL,
                defender TEXT NOT NULL, fleetIdOpp INTEGER NOT NULL, fleetDataOpp TEXT NOT NULL, readStateOpp INTEGER NOT NULL);
            CREATE INDEX IF NOT EXISTS matchesByAttacker ON matches (attacker);
            CREATE INDEX IF NOT EXISTS matchesByDefender ON matches (defender)
            """);
    }

    private static long now => DateTimeOffset.Now.ToUnixTimeMilliseconds();

    /// <summary>Begins a battle between the fleets of two snapshots, and gives its id.</summary>
    public string Open(MatchMode mode, Json attacker, Json defender, DateTimeOffset time)
    {
        var id = Guid.NewGuid().ToString("N");
        var began = time.ToUnixTimeMilliseconds();
        var closes = (time + longestBattle).ToUnixTimeMilliseconds();
        database.Execute("INSERT INTO matches VALUES ($1, $2, $3, $4, $5, $6, $7, $8, $9, $10, $11, $12, $13)",
            [id, mode.record, began, closes, DataPVPRecord.defenderWon, .. Side(mode, attacker, New), .. Side(mode, defender, Notice)]);
        ForgetOldest("attacker", "readState", mode, attacker.Text("id"));
        ForgetOldest("defender", "readStateOpp", mode, defender.Text("id"));
        return id;
    }

    /// <summary>A late report still counts as long as the defender hasn't been paid; a second one changes nothing.</summary>
    public void Close(string id, string attacker, bool hasWon) => database.Execute(
        "UPDATE matches SET result = $3, closes = 0 WHERE id = $1 AND attacker = $2 AND closes > 0",
        id, attacker, hasWon ? DataPVPRecord.attackerWon : DataPVPRecord.defenderWon);

    /// <summary>The attacker has gone on without reporting the fleet's last battle.</summary>
    public void Abandon(MatchMode mode, string attacker, int fleetId) => database.Execute(
        "UPDATE matches SET closes = 0 WHERE attacker = $1 AND mode = $2 AND fleetId = $3 AND closes > 0", attacker, mode.record, fleetId);

    /// <summary>The battles that a role sees, as attacker or as defender; the oldest first.</summary>
    public List<Json> Of(MatchMode mode, string roleId) => Read($"({seenByAttacker}) OR ({seenByDefender})", roleId, mode.record, now);

    public List<Json> NoticesFor(MatchMode mode, string roleId) =>
        Read($"{seenByDefender} AND readStateOpp = $4", roleId, mode.record, now, Notice);

    public int CountNotices(MatchMode mode, string roleId) => database.Query(
        $"SELECT count(*) FROM matches WHERE {seenByDefender} AND readStateOpp = $4", row => row.GetInt32(0),
        roleId, mode.record, now, Notice)[0];

    /// <summary>The one that was recorded last; its time may be that of a clock that was ahead, and so may those of others.</summary>
    public Json? LastAttack(MatchMode mode, string roleId, int fleetId) =>
        Read($"rowid = (SELECT max(rowid) FROM matches WHERE {seenByAttacker} AND fleetId = $3)", roleId, mode.record, fleetId)
            .SingleOrDefault();

    /// <returns>False when the record isn't a notice for this defender, or no longer.</returns>
    public bool Acknowledge(string id, string defender) => database.Execute($"""
        UPDATE matches SET readStateOpp = $3, closes = iif({isToBePaid}, 0, closes)
        WHERE id = $1 AND defender = $2 AND readStateOpp = $4 AND closes <= $5
        """, id, defender, New, Notice, now) > 0;

    /// <summary>Marks the role's own side of a record; what is deleted stays so, and a defence stays until it is paid.</summary>
    public void Mark(string id, string roleId, int readState) => database.Execute($"""
        UPDATE matches SET readState = $3 WHERE id = $1 AND attacker = $2 AND readState <> {deleted};
        UPDATE matches SET readStateOpp = $3 WHERE id = $1 AND defender = $2 AND readStateOpp <> {deleted} AND NOT {isToBePaid};
        DELETE FROM matches WHERE id = $1 AND readState = {deleted} AND readStateOpp = {deleted}
        """, id, roleId, readState);

    public static bool IsWonBy(string roleId, Json record)
    {
        var hasAttackerWon = record.Int("result") == DataPVPRecord.attackerWon;
        return record.Text("userId") == roleId ? hasAttackerWon : !hasAttackerWon;
    }

    /// <summary>The four columns of one side: its role, its fleet's id, the snapshot and the read state.</summary>
    private static object[] Side(MatchMode mode, Json snapshot, int readState)
    {
        var roleId = snapshot.Text("id");
        var fleetId = snapshot.Items(mode.fleets)[0].Int("id");
        // Rivals read no records, so their side counts as deleted from the start.
        var isRival = Rivals.Find(roleId) is not null;
        return [roleId, fleetId, snapshot.ToString(), isRival ? Delete : readState];
    }

    private void ForgetOldest(string side, string readState, MatchMode mode, string roleId) => database.Execute($"""
        UPDATE matches SET {readState} = {deleted} WHERE id IN (
            SELECT id FROM matches WHERE {side} = $1 AND mode = $2 AND {readState} <> {deleted} ORDER BY rowid DESC LIMIT -1 OFFSET $3);
        DELETE FROM matches WHERE {side} = $1 AND readState = {deleted} AND readStateOpp = {deleted}
        """, roleId, mode.record, keptPerSide);

    private List<Json> Read(string condition, params object[] values) =>
        database.Query($"SELECT * FROM matches WHERE {condition} ORDER BY began, rowid", ToJson, values);

    private static Json ToJson(SqliteDataReader row)
    {
        string Text(string column) => (string)row[column];
        long Number(string column) => (long)row[column];
        return new Json
        {
            { "id", Text("id") },
            { "pvpType", nameof(QXCruisePVPType.CruiseMatch) },
            { "result", Number("result") },
            { "timeTS", Number("began").ToString(Numbers.culture) },
            { "userId", Text("attacker") },
            { "fleetId", Number("fleetId") },
            { "readState", Number("readState") },
            { "fleetData", Json.Parse(Text("fleetData")) },
            { "userIdOpp", Text("defender") },
            { "fleetIdOpp", Number("fleetIdOpp") },
            { "readStateOpp", Number("readStateOpp") },
            { "fleetDataOpp", Json.Parse(Text("fleetDataOpp")) },
        };
    }
}
