/*
 * Checks the clock that takes its time from a web service, against a small HTTP server started for
 * each test on a free local address. The clock runs on engine frames, which Session.Until advances
 * until a condition holds, while the server answers from another thread. Dispose closes the
 * server.
 */
using System.Net;
using System.Text;
using Clock = Game.KestNetworkTime_ExtenServer;

namespace ClientTests;

public class OutsideTimeTests : IDisposable
{
    private readonly string address = Loopback.FreeUrl();

    private readonly HttpListener server = new();

    public OutsideTimeTests()
    {
        Engine.Restart();
        server.Prefixes.Add(address);
        server.Start();
    }

    public void Dispose() => server.Close();

    private void Answer(string text)
    {
        var request = server.GetContext();
        request.Response.Close(Encoding.UTF8.GetBytes(text), willBlock: true);
    }

    [Fact]
    public void TheClockFollowsTheServiceAndTriesAgain()
    {
        Content.Open(("Data/Net/Server.txt", $"Time.URL = {address}"));
        Clock.Init();
        // GetContext blocks until a request comes, so answering on the test's thread would stop
        // the frames that send it. The first answer is no number and costs one try.
        _ = Task.Run(() =>
        {
            Answer("""{"data":{"t":"soon"}}""");
            Answer("""{"data":{"t":"1704103200000"}}""");
        });
        Session.Until(() => Clock.isStateOK, step: 0.1f);
        Assert.Equal(9, Clock.tryCount);
        // The service gives milliseconds since 1970 in UTC: 1704103200000 is ten o'clock on the
        // first day of 2024.
        Assert.Equal(new DateTime(2024, 1, 1, 10, 0, 0), Clock.networkTime.ToUniversalTime());
        var before = Clock.time;
        Engine.Frame(2);
        Assert.Equal(2, (Clock.time - before).TotalSeconds, 3);
    }

    [Fact]
    public void ItGivesUpAfterTenTries()
    {
        // No content is opened here, so there is no address to ask and the tries run out.
        Clock.Init();
        Session.Until(() => Clock.status == Clock.Status.Error, step: 0.5f);
        Assert.Equal(-1, Clock.tryCount);
        TestLog.Expect("LoadResource fail: Data/Net/Server");
    }
}
