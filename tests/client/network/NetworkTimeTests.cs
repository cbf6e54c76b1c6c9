/*
 * Checks how the client takes its time from the server's heartbeats, and what it does when they
 * come late, unreadable or not at all. Each test begins with a running game, and beats counts the
 * heartbeats heard after that. Slowness and jumps are simulated by moving DeviceClock.shift, so no
 * test has to wait for them. FirstBeat goes round the server and hands an answer to the task
 * directly, while the other tests let Session and Engine drive the real exchange.
 */
namespace ClientTests;

public class NetworkTimeTests
{
    private int beats;

    public NetworkTimeTests()
    {
        TestGame.Start();
        KestNetworkTime.onHeart += _ => beats++;
    }

    /// <summary>Lets the first heartbeat of a login get this answer after so many seconds.</summary>
    private static ILoadTask FirstBeat(string answer, params float[] delays)
    {
        // The clock is moved after Start and before each answer, so the task sees the delay as the
        // time its question took. The shifts add up. The answer is wrapped in an array because
        // OnRsp takes the argument list of an acknowledgement.
        var task = (LoadTaskRequestReliable)KestNetworkTime.InitTask();
        task.Start();
        foreach (var delay in delays)
        {
            DeviceClock.shift += TimeSpan.FromSeconds(delay);
            task.OnRsp(Json.Parse($"[{answer}]"));
        }
        return task;
    }

    /// <summary>
    /// A zone that is 8 hours ahead reaches the same date and hour 8 hours earlier, hence the
    /// minus.
    /// </summary>
    private static string Clock(int zoneHoursAhead = 0) => new Json
    {
        { "rspCode", 0 },
        { "time", DateTime.Now.ToTimestamp() },
        { "zoneCheckTime", KestNetworkTime.zoneCheckTime.AddHours(-zoneHoursAhead).ToTimestamp() },
    }.ToString();

    [Fact]
    public void ALoginSetsTheClockByTheServerWhateverTheDeviceSays()
    {
        DeviceClock.shift = TimeSpan.FromDays(3);
        Session.Relogin();
        // DateTime.Now isn't shifted, so it stands for the server's clock here; a client that
        // trusted its device would be three days off.
        Assert.InRange(Math.Abs((KestNetworkTime.time - DateTime.Now).TotalSeconds), 0, 10);
    }

    [Fact]
    public void DaysBeginWhenTheyDoInTheServersZone()
    {
        FirstBeat(Clock(zoneHoursAhead: 8), 0);
        // At 17:00 on this Sunday it is 01:00 on Monday, 1 April, in the server's zone. Its day,
        // week and month therefore began an hour ago, at 16:00 here.
        var sundayEvening = new DateTime(2024, 3, 31, 17, 0, 0);
        var serverMidnight = sundayEvening.AddHours(-1);
        // The difference is -8 * 3600 = -28800 seconds; taken round the day it is 86400 - 28800 =
        // 57600.
        Assert.Equal((-28800, 57600), (KestNetworkTime.serverZoneDiff, KestNetworkTime.serverZoneDiffCircleRefresh));
        Assert.Equal(serverMidnight, KestNetworkTimeExtern.GetServerDate(sundayEvening, true));
        Assert.Equal(serverMidnight, KestNetworkTimeExtern.GetServerLastMondayDate(sundayEvening, true));
        Assert.Equal(new DateTime(2024, 4, 1, 1, 0, 0), KestNetworkTimeExtern.GetServerLastMondayDate(sundayEvening, false));
        // The server's next month begins on 1 May, 30 days after its 1 April.
        Assert.Equal(serverMidnight.AddDays(30), KestNetworkTimeExtern.GetServerNextMonthFirstDayDate(sundayEvening, true));
    }

    [Theory]
    [InlineData(new[] { 11f, 11, 11, 0 }, RspCode.Succ)]
    [InlineData(new[] { 11f, 11, 11, 11 }, RspCode.TimeCheckFail)]
    public void ASlowFirstAnswerIsAskedForThreeTimesMore(float[] delays, int code)
    {
        Assert.Equal(code, FirstBeat(Clock(), delays).rspCode);
        Assert.Equal(code == RspCode.Succ, KestNetworkTime.isStateOK);
        if (code != RspCode.Succ) TestLog.Expect("too many time", "time init check fail");
    }

    [Theory]
    [InlineData("""{"rspCode": 0, "time": 1700000000000, "zoneCheckTime": "1577923200000"}""")]
    [InlineData("""{"rspCode": 0, "time": "1700000000000"}""")]
    public void AnAnswerWithoutItsTimesIsUnreadable(string answer)
    {
        Assert.Equal(RspCode.RspDataParseError, FirstBeat(answer, 0).rspCode);
        TestLog.Expect("parse data fail", "RspDataParseError: NetworkTime");
    }

    [Fact]
    public void AJumpOfTheClockAndAPauseAreFollowedByAHeartbeat()
    {
        DeviceClock.shift = TimeSpan.FromSeconds(-30);
        Engine.Frame(0);
        Assert.False(KestNetworkTime.isStateOK);
        Session.Settle();
        Assert.Equal((1, true), (beats, KestNetworkTime.isStateOK));

        // The pause falls into a sync that is already under way. Both together must give one more
        // heartbeat, not two.
        KestNetworkTime.SyncAtOnce();
        Engine.Frame(0);
        Engine.Pause(true);
        Engine.Pause(false);
        Engine.Frame(0);
        Assert.Equal((1, true), (beats, KestNetworkTime.inAbnormalSync));
        Session.Settle();
        Assert.Equal(2, beats);
    }

    [Fact]
    public void ALoginEndsAlthoughTheGameStallsInEachOfItsLastFrames()
    {
        // The stall of 20 seconds is tried after 3 to 15 frames, so that it meets the login at
        // different steps.
        for (var frames = 3; frames < 16; frames++)
        {
            GameClient.Relogin();
            for (var i = 0; i < frames; i++) Engine.Frame(0);
            DeviceClock.shift += TimeSpan.FromSeconds(20);
            Session.Until(() => GameClient.isLoginOK && KestNetworkTime.isStateOK);
            Session.Settle();
        }
    }

    [Fact]
    public void AHeartbeatThatWasLostWithItsSocketDoesNotHoldBackThoseOfTheNextLogin()
    {
        // Leaves a heartbeat unanswered when Free takes its socket away.
        KestNetworkTime.SyncAtOnce();
        Engine.Frame(0);
        GameClient.Free();
        GameClient.Init();
        GameClient.Clear();
        GameSetup.Connect(QXWorldData.user.serverInfo!.mainURL);
        GameClient.Login();
        Session.Until(() => GameClient.isLoginOK);
        // One beat is enough below, so it doesn't matter whether the constructor's handler still
        // counts as well.
        KestNetworkTime.onHeart += _ => beats++;
        Session.Until(() => beats > 0);
    }

    [Fact]
    public void TheFifthUnansweredHeartbeatInARowIsAnError()
    {
        KestNetworkTime.SyncAtOnce();
        Engine.Frame(0);
        for (var failures = 1; failures <= 5; failures++)
        {
            // Ends the open question as unanswered. No frame runs between the rounds, so the next
            // heartbeat has to go out while the loss of the last is handled.
            GameClient.IOClient.ClearAck(callback: true);
            Assert.Equal(failures == 5, KestNetworkTime.isError);
        }
        Engine.Frame(0);
        Assert.Equal("The server doesn't answer-NT", GameClient.errorMsg);
    }
}
