using System.Diagnostics;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// The one file in which the server keeps everything. One thread at a time uses it, and what is committed is on the disk.
/// </summary>
/// <remarks>Values never go into the SQL: it names them $1, $2 and so on.</remarks>
public sealed class Database : IDisposable
{
    private const string fileName = "server.db";

    /// <summary>SQLite first writes into a log beside the file. Whoever loses that after a crash loses about so much play.</summary>
    private static readonly TimeSpan longestLog = TimeSpan.FromSeconds(5);

    private readonly Lock gate = new();
    private readonly string path;
    private readonly SqliteConnection connection;
    private SqliteTransaction? transaction;
    private long emptiedLogAt;
    private long copiedAt = Stopwatch.GetTimestamp();

    public Database(string folder)
    {
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
        else Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        path = Path.Combine(folder, fileName);
        try
        {
            connection = DatabaseFile.Open(path);
            Execute("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL");
        }
        catch (SqliteException error)
        {
            throw new IOException($"{path} can't be used: {error.Message}", error);
        }
    }

    /// <summary>Whoever loses the file itself loses at most so much play, however long the server runs.</summary>
    public TimeSpan copyInterval { get; init; } = TimeSpan.FromDays(1);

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
            if (Stopwatch.GetElapsedTime(emptiedLogAt) > longestLog) EmptyLog();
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

    public void Dispose()
    {
        DatabaseFile.KeepCopy(connection, path);
        connection.Dispose();
    }

    private void EmptyLog()
    {
        Execute("PRAGMA wal_checkpoint(TRUNCATE)");
        emptiedLogAt = Stopwatch.GetTimestamp();
        if (Stopwatch.GetElapsedTime(copiedAt) >= copyInterval) RenewCopy();
    }

    private void RenewCopy()
    {
        // The time counts also when the copy fails, or each action would try again while all others wait.
        copiedAt = Stopwatch.GetTimestamp();
        DatabaseFile.KeepCopy(connection, path);
    }

    private SqliteCommand Command(string sql, object?[] values)
    {
        var command = new SqliteCommand(sql, connection, transaction);
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"${i + 1}", values[i] ?? DBNull.Value);
        return command;
    }
}
