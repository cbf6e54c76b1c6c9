using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// The one file in which the server keeps everything. One thread at a time uses it, and what is committed is on the disk.
/// </summary>
/// <remarks>Values never go into the SQL: it names them $1, $2 and so on.</remarks>
public sealed class Database : IDisposable
{
    private const string fileName = "server.db";

    private readonly Lock gate = new();
    private readonly SqliteConnection connection;
    private SqliteTransaction? transaction;

    public Database(string folder)
    {
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
        else Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        var path = Path.Combine(folder, fileName);
        try
        {
            if (!File.Exists(path)) Create(path);
            // SQLite would take a file that has lost its content for a new database.
            if (new FileInfo(path).Length == 0) throw Damaged(path, "it is empty");
            connection = Open(path);
            Execute("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL");
            var verdict = Query("PRAGMA quick_check(1)", row => row.GetString(0))[0];
            if (verdict != "ok") throw Damaged(path, verdict);
        }
        catch (SqliteException error)
        {
            throw new IOException($"{path} can't be used: {error.Message}", error);
        }
    }

    /// <returns>How many rows it has changed.</returns>
    public int Execute(string sql, params object?[] values)
    {
        lock (gate)
        {
            using var command = Command(sql, values);
            return command.ExecuteNonQuery();
        }
    }

    public List<T> Query<T>(string sql, Func<SqliteDataReader, T> read, params object?[] values)
    {
        lock (gate)
        {
            using var command = Command(sql, values);
            using var row = command.ExecuteReader();
            var found = new List<T>();
            while (row.Read()) found.Add(read(row));
            return found;
        }
    }

    /// <summary>Whether a query finds any row.</summary>
    public bool Exists(string sql, params object?[] values) => Query(sql, _ => true, values).Count > 0;

    /// <summary>Keeps all that the work has written, or nothing of it when it throws. An inner transaction joins the outer one.</summary>
    public T Transaction<T>(Func<T> work)
    {
        lock (gate)
        {
            if (transaction is not null) return work();
            using var begun = connection.BeginTransaction();
            transaction = begun;
            try
            {
                var result = work();
                begun.Commit();
                return result;
            }
            finally
            {
                transaction = null;
            }
        }
    }

    public void Dispose() => connection.Dispose();

    /// <summary>The file gets its name once it has content, so a start that is cut off leaves no empty one.</summary>
    private static void Create(string path)
    {
        var fresh = $"{path}.new";
        using (var blank = Open(fresh))
        using (var command = new SqliteCommand("VACUUM", blank))
            command.ExecuteNonQuery();
        File.Move(fresh, path);
    }

    private static InvalidDataException Damaged(string path, string how) => new($"{path} is damaged: {how}");

    private static SqliteConnection Open(string path)
    {
        var opened = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        opened.Open();
        return opened;
    }

    private SqliteCommand Command(string sql, object?[] values)
    {
        var command = new SqliteCommand(sql, connection, transaction);
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"${i + 1}", values[i] ?? DBNull.Value);
        return command;
    }
}
