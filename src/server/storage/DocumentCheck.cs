using System.IO.Hashing;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// Finds stored documents and passwords that a failing disk has changed, which SQLite's own check passes over, and takes these alone
/// from the copy.
/// </summary>
/// <remarks>
/// Whenever the copy is renewed, each document gets a checksum, which is forgotten when the document is written. One without a checksum
/// must at least be JSON.
/// </remarks>
internal static class DocumentCheck
{
    private const string prepare = """
        CREATE TABLE IF NOT EXISTS checksums (id TEXT PRIMARY KEY, value INTEGER NOT NULL) WITHOUT ROWID;
        CREATE TRIGGER IF NOT EXISTS roleWritten AFTER UPDATE OF data ON roles
            BEGIN DELETE FROM checksums WHERE id = OLD.id; END;
        CREATE TRIGGER IF NOT EXISTS matchWritten AFTER UPDATE OF fleetData, fleetDataOpp ON matches
            BEGIN DELETE FROM checksums WHERE id = OLD.id; END;
        CREATE TRIGGER IF NOT EXISTS passwordWritten AFTER UPDATE OF passwordHash ON accounts
            BEGIN DELETE FROM checksums WHERE id = OLD.gid; END;
        DELETE FROM checksums WHERE id NOT IN (SELECT id FROM roles UNION ALL SELECT id FROM matches UNION ALL SELECT gid FROM accounts)
        """;

    private static readonly Place accounts = new("accounts", "gid", "passwordHash", "json_quote(passwordHash)");
    private static readonly Place roles = new("roles", "id", "data", "data");
    private static readonly Place matches =
        new("matches", "id", "fleetData, fleetDataOpp", "'[' || fleetData || ',' || fleetDataOpp || ']'");

    private static readonly Place[] places = [accounts, roles, matches];

    /// <param name="columns">Those that are checked.</param>
    /// <param name="json">All of them as one document.</param>
    private sealed record Place(string table, string key, string columns, string json)
    {
        public string Broken(string database) => $"""
            SELECT {key} FROM {database}.{table} AS stored WHERE
                NOT ifnull((SELECT value FROM {database}.checksums WHERE id = stored.{key}) = checksum({json}), json_valid({json}))
            """;
    }

    /// <summary>Notes the checksums of all documents that have none.</summary>
    public static void Note(SqliteConnection connection)
    {
        if (!Prepare(connection)) return;
        foreach (var (table, key, _, json) in places)
            Read(connection, $"""
                INSERT INTO checksums SELECT {key}, checksum({json}) FROM {table}
                WHERE {key} NOT IN (SELECT id FROM checksums) AND json_valid({json})
                """);
    }

    /// <returns>What was broken, and what has become of it.</returns>
    public static List<string> Mend(SqliteConnection connection, string copyPath)
    {
        if (!Prepare(connection) || places.All(place => Read(connection, place.Broken("main")).Count == 0)) return [];
        var told = new List<string>();
        if (Attach(connection, copyPath))
        {
            foreach (var place in places)
                foreach (var id in TakeFromCopy(connection, place))
                    told.Add($"{id} in {place.table} was damaged, so its copy takes its place");
            Read(connection, "DETACH copy");
        }
        // Without its fleets a battle that is over can't be shown, but it would stop the list of all others.
        Read(connection, $"DELETE FROM matches WHERE id IN ({matches.Broken("main")})");
        foreach (var place in new[] { accounts, roles })
            foreach (var id in Read(connection, place.Broken("main")))
                told.Add($"{id} in {place.table} is damaged, and there is no sound copy of it");
        return told;
    }

    private static List<string> TakeFromCopy(SqliteConnection connection, Place place) => Read(connection, $"""
        UPDATE main.{place.table} AS stored
        SET ({place.columns}) = (SELECT {place.columns} FROM copy.{place.table} WHERE {place.key} = stored.{place.key})
        WHERE {place.key} IN ({place.Broken("main")})
            AND {place.key} IN (SELECT {place.key} FROM copy.{place.table}) AND {place.key} NOT IN ({place.Broken("copy")})
        RETURNING {place.key}
        """);

    private static bool Attach(SqliteConnection connection, string copyPath)
    {
        if (DatabaseFile.FindDamage(copyPath) is not null) return false;
        using (var copy = DatabaseFile.Connect(copyPath))
            if (!Prepare(copy)) return false;
        Read(connection, "ATTACH $1 AS copy", copyPath);
        return true;
    }

    /// <returns>False for a database in which nobody has played yet.</returns>
    private static bool Prepare(SqliteConnection connection)
    {
        if (Read(connection, "SELECT name FROM sqlite_master WHERE name IN ('accounts', 'roles', 'matches')").Count < places.Length) return false;
        connection.CreateFunction("checksum", (string text) => (long)XxHash3.HashToUInt64(Encoding.UTF8.GetBytes(text)));
        Read(connection, prepare);
        return true;
    }

    /// <returns>The first column of all rows.</returns>
    private static List<string> Read(SqliteConnection connection, string sql, string? value = null)
    {
        using var command = new SqliteCommand(sql, connection);
        if (value is not null) command.Parameters.AddWithValue("$1", value);
        using var row = command.ExecuteReader();
        var found = new List<string>();
        while (row.Read()) found.Add(row.GetString(0));
        return found;
    }
}
