namespace Server;

/// <summary>Gives every request an answer with a code, whatever becomes of its handler.</summary>
public static class Answers
{
    /// <summary>Bytes; a longer body is refused.</summary>
    public const int longestBody = 1 << 20;

    /// <param name="name">Of the request, for the log. Its body never goes there, as it holds secrets.</param>
    /// <param name="handle">Gives the fields of a success.</param>
    public static Json Of(string name, Func<Json> handle)
    {
        try
        {
            var answer = handle();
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
        catch (Exception error)
        {
            Console.Error.WriteLine($"{name} has failed: {error}");
            return Failure(RspCode.SystemError);
        }
    }

    private static Json Failure(int code) => new() { { "rspCode", code } };
}
