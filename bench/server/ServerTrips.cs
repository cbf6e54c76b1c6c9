/*
 * Logs in a player with 500 parts at a real server, then times logins and stored actions one after
 * another. Each wait runs frames through `OnlineGame.Until`, so a time includes the frames that
 * pass before the answer is seen.
 */
namespace Bench;

/// <summary>How long the player waits for the real server: for an action to be stored, and for a login with many parts.</summary>
public sealed class ServerTrips : Measurement
{
    private const int parts = 500;
    private const int actions = 500;
    private const int logins = 11;

    public override string name => "server";
    protected override string what => "the real server in a process of its own";

    protected override void Measure()
    {
        OnlineGame.Start(content, AddParts);
        Report.Figure($"a login with {parts} parts, at worst", Timings.Of(logins, LogInAgain).worst.time, "ms", aim: 300);
        var stored = new Timings(Enumerable.Range(0, actions).Select(number => Cost.Of(() => Act(number))));
        // Of 500 sorted costs this takes index 500 * 99 / 100 = 495, so the four slowest may lie
        // above the aim.
        Report.Figure($"to store 99 of 100 actions ({stored.middle:0.0} ms for half)", stored.Within(percent: 99), "ms", aim: 20);
    }

    private static void AddParts(Json role)
    {
        var owned = role["parts"]!;
        while (owned.count < parts)
        {
            // The second part is the pattern, so the role must come with at least two. Ids go on
            // from the count: the copy added to two parts gets id 3.
            var copy = owned[1].Clone();
            copy.Set("id", owned.count + 1);
            owned.Add(copy);
        }
    }

    private static void LogInAgain()
    {
        OnlineGame.Settle();
        GameClient.Relogin();
        OnlineGame.Until(() => GameClient.isLoginOK);
    }

    private static void Act(int number)
    {
        var request = DataAPI.UserState_DialogAdd($"Dialog{number}")!;
        OnlineGame.Until(() => request.isRsp && !GameClient.isInWaiting);
    }
}
