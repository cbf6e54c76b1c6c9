using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace Server;

/// <summary>Gives every request an answer with a code, whatever becomes of its handler.</summary>
public static class Answers
{
    /// <summary>
    /// Bytes; a longer body is refused. The game's longest, the sale of a full store of parts, has half of that; while many long ones are
    /// read, which takes no login, all players wait.
    /// </summary>
    public const int longestBody = 128 << 10;

    /// <param name="name">Of the request, for the log. Its body never goes there, as it holds secrets.</param>
    /// <param name="handle">Gives the fields of a success.</param>
    public static async Task<Json> Of(string name, Func<Task<Json>> handle)
    {
        try
        {
            var answer = await handle();
            answer.Set("rspCode", RspCode.Succ);
            return answer;
        }
        catch (Refusal refusal)
        {
            return Failure(refusal.code);
        }
        catch (JsonFieldException)
        {
            return Failure(RspCode.ClientError);
        }
        catch (SqliteException error) when (error.SqliteErrorCode is SQLITE_FULL or SQLITE_IOERR or SQLITE_READONLY or SQLITE_CANTOPEN)
        {
            Complaint.Tell($"{name} can't be stored now: {error.Message}");
            return Failure(RspCode.ServiceNotWork);
        }
        catch (Exception error)
        {
            Complaint.Tell($"{name} has failed: {error}");
            return Failure(RspCode.SystemError);
        }
    }

    /// <summary>For a handler that never waits.</summary>
    public static Json Of(string name, Func<Json> handle) => Of(name, () => Task.FromResult(handle())).Result;

    private static Json Failure(int code) => new() { { "rspCode", code } };
}
