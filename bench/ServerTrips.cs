/*
 * Times two kinds of waiting for the server on the same account: repeated logins, then single
 * stored actions. SetUp enlarges the stock of parts, and Sorted runs each kind of work many times
 * and returns the milliseconds in ascending order, from which Run picks by index. Run replaces the
 * inherited one because whole trips are timed here, not frames.
 */
using System.Diagnostics;
using System.Globalization;

namespace Bench;

/// <summary>How long the player waits for the real server: for an action to be stored, and for a login with many parts.</summary>
public sealed class ServerTrips : Measurement
{
    private const int parts = 500;
    private const int actions = 500;
    private const int logins = 11;

    public override string name => "server";
    protected override string what => $"a login with {parts} parts";

    protected override void SetUp() => OnlineGame.Start(content, AddParts);

    internal override string Run(double loop)
    {
        Engine.Restart(1);
        SetUp();
        var login = Sorted(logins, _ => LogInAgain());
        var action = Sorted(actions, Act);
        // Of 500 sorted actions, index 495 marks the slowest hundredth and 250 the middle; of 11
        // logins, 5 is the middle.
        return string.Create(CultureInfo.InvariantCulture, $"""
            {name,-12} {action[actions * 99 / 100],8:0.000} ms to store 99 of 100 actions, {action[actions / 2]:0.0} for half
            {"",-12} {login[logins / 2],8:0.000} ms for {what}, {login[^1]:0} at most
            """);
    }

    private static void AddParts(Json role)
    {
        var owned = role["parts"]!;
        while (owned.count < parts)
        {
            // Copies the second part, so the account must own at least two. With 7 owned the copy
            // gets id 8, which is new as long as no id exceeds the count.
            var copy = owned[1].Clone();
            copy.Set("id", owned.count + 1);
            owned.Add(copy);
        }
    }

    private static void LogInAgain()
    {
        OnlineGame.Until(() => !GameClient.isInWaiting);
        GameClient.Relogin();
        OnlineGame.Until(() => GameClient.isLoginOK);
    }

    private static void Act(int number)
    {
        // The number gives each action a dialog name of its own, so none repeats an earlier one.
        var request = DataAPI.UserState_DialogAdd($"Dialog{number}")!;
        OnlineGame.Until(() => request.isRsp && !GameClient.isInWaiting);
    }

    private static double[] Sorted(int count, Action<int> work) => [.. Enumerable.Range(0, count).Select(number =>
    {
        var began = Stopwatch.GetTimestamp();
        work(number);
        return Stopwatch.GetElapsedTime(began).TotalMilliseconds;
    }).Order()];
}
