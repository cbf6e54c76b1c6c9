using Microsoft.Data.Sqlite;
using static Microsoft.Data.Sqlite.SqliteOpenMode;
using static SQLitePCL.raw;

namespace Server;

/// <summary>Opens the database's file. A copy lies beside it, which takes its place when it is damaged or missing.</summary>
internal static class DatabaseFile
{
    /// <summary>SQLite's code for a file of which the disk can't read a part.</summary>
    private const int badSector = SQLITE_IOERR | 33 << 8;

    /// <summary>The columns that each table has had from the first version on; a later one would make older files look damaged.</summary>
    private static readonly Dictionary<string, string> columns = new()
    {
        ["accounts"] = "gid, phoneNumber, email, passwordHash, agentId, ageBand, hasDebugMode, isSuper, isRobot",
        ["signIns"] = "gid, device, token",
        ["roles"] = "id, gid, nickName, data",
        ["matches"] = "id, mode, began, closes, result, "
            + "attacker, fleetId, fleetData, readState, defender, fleetIdOpp, fleetDataOpp, readStateOpp",
        ["checksums"] = "id, value",
    };

    public static SqliteConnection Open(string path)
    {
        foreach (var file in Directory.GetFiles(Path.GetDirectoryName(path)!, $"{Path.GetFileName(path)}*")) MakePrivate(file);
        if (!File.Exists(path) && !File.Exists(Copy(path))) Create(path);
        else if (FindDamage(path) is { } damage) Replace(path, damage);
        var connection = Connect(path);
        foreach (var line in DocumentCheck.Mend(connection, Copy(path))) Complaint.Tell(line);
        KeepCopy(connection, path);
        return connection;
    }

    /// <summary>Renews the copy, unless what would be copied is damaged.</summary>
    /// <param name="source">The open database: its file may have been deleted since.</param>
    public static void KeepCopy(SqliteConnection source, string path)
    {
        var fresh = $"{path}.copying";
        try
        {
            File.Delete(fresh);
            DocumentCheck.Note(source);
            using (var copy = Connect(fresh, ReadWriteCreate)) source.BackupDatabase(copy);
            if (FindDamage(fresh) is { } damage)
            {
                Complaint.Tell($"{path} is damaged, so its copy stays as it was: {damage}");
                return;
            }
            using (var copy = Connect(fresh)) DocumentCheck.Mend(copy, Copy(path));
            File.Move(fresh, Copy(path), overwrite: true);
        }
        catch (Exception error) when (error is SqliteException or IOException)
        {
            Complaint.Tell($"{path} can't be copied: {error.Message}");
        }
    }

    /// <returns>Null for a sound file.</returns>
    public static string? FindDamage(string path)
    {
        if (!File.Exists(path)) return "it is missing";
        // SQLite would take a file that has lost its content for a new database.
        if (new FileInfo(path).Length == 0) return "it is empty";
        try
        {
            using var connection = Connect(path);
            // The quick check passes over a damaged key, whose player would no longer be found.
            using var check = new SqliteCommand("PRAGMA integrity_check(1)", connection);
            if (check.ExecuteScalar() is string verdict && verdict != "ok") return verdict;
            CheckNames(connection);
            return null;
        }
        catch (SqliteException error) when (error.SqliteErrorCode is SQLITE_CORRUPT or SQLITE_NOTADB or SQLITE_ERROR
            || error.SqliteExtendedErrorCode == badSector)
        {
            return error.Message;
        }
    }

    /// <summary>SQLite's check passes over a damaged name of a column, which would then fail every request.</summary>
    private static void CheckNames(SqliteConnection connection)
    {
        foreach (var (table, names) in columns)
        {
            using var find = new SqliteCommand($"SELECT 1 FROM sqlite_master WHERE name = '{table}'", connection);
            if (find.ExecuteScalar() is null) continue;
            // It is never run. Unlike a query, it also needs sound triggers.
            using var useAll = new SqliteCommand($"UPDATE {table} SET ({names}) = (SELECT {names})", connection);
            useAll.Prepare();
        }
    }

    private static string Copy(string path) => $"{path}.spare";

    private static void Create(string path)
    {
        var fresh = $"{path}.new";
        using (var blank = Connect(fresh, ReadWriteCreate))
        using (var command = new SqliteCommand("VACUUM", blank))
            command.ExecuteNonQuery();
        PutInPlace(fresh, path);
    }

    /// <summary>The damaged file is kept under another name.</summary>
    private static void Replace(string path, string damage)
    {
        var copy = Copy(path);
        if (FindDamage(copy) is { } other) throw new InvalidDataException($"{path} can't be used: {damage}; nor can its copy: {other}");
        Complaint.Tell($"{path} can't be used, so its copy of {File.GetLastWriteTime(copy):s} takes its place: {damage}");
        var fresh = $"{path}.new";
        File.Copy(copy, fresh, overwrite: true);
        // What lies on a bad sector can't be copied, but moved.
        if (File.Exists(path)) File.Move(path, $"{path}.damaged", overwrite: true);
        PutInPlace(fresh, path);
    }

    /// <summary>The file gets its name once it is whole, so a start that is cut off leaves no half one.</summary>
    private static void PutInPlace(string fresh, string path)
    {
        // What SQLite was still to write belongs to the file that was there before.
        File.Delete($"{path}-wal");
        File.Delete($"{path}-shm");
        File.Move(fresh, path, overwrite: true);
    }

    /// <param name="mode">By default a missing file isn't made: it would pass for a new player's.</param>
    public static SqliteConnection Connect(string path, SqliteOpenMode mode = ReadWrite)
    {
        if (mode == ReadWriteCreate)
        {
            File.WriteAllBytes(path, []);
            MakePrivate(path);
        }
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, Mode = mode }.ToString());
        connection.Open();
        return connection;
    }

    /// <summary>The folder may be one that others can read.</summary>
    private static void MakePrivate(string path)
    {
        if (OperatingSystem.IsWindows()) return;
        try
        {
            File.SetUnixFileMode(path, UnixFileMode.UserRead | UnixFileMode.UserWrite);
        }
        catch (UnauthorizedAccessException)
        {
            // One start as root has left files of root's. The copy will be replaced, and if another is needed, SQLite complains of it.
        }
    }
}
