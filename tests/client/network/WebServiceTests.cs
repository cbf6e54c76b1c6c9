/*
 * Runs KestStdWebService against a ScriptedWeb, which gives prepared answers in turn and records
 * what it was asked. The tests send a request, let Session or Finger move time on until it ends,
 * and compare its state, codes and data. The constructor makes a new service for every test case,
 * and Hear notes the handlers that fire in the heard list, so a handler called twice would show as
 * an extra entry.
 */
namespace ClientTests;

public sealed class WebServiceTests
{
    private const int patience = 60;

    private readonly KestStdWebService service;
    private readonly List<string> heard = [];

    public WebServiceTests()
    {
        Engine.Restart();
        service = new SceneObject().Add<KestStdWebService>();
    }

    /// <summary>
    /// A failing HTTP status becomes -(10000 + status): 502 gives -10502, and the rspCode 0 in its
    /// body is ignored. A fractional code is cut, 2.9 to 2, and rspCodeApp stays -1 unless the
    /// answer succeeds.
    /// </summary>
    [Theory]
    [InlineData(200, """{"rspCode":0,"rspCodeApp":3}""", RspState.RspSucc, 0, 3)]
    [InlineData(200, """{"rspCode":108,"rspCodeApp":3}""", RspState.RspFail, 108, -1)]
    [InlineData(200, """{"rspCode":2.9}""", RspState.RspFail, 2, -1)]
    [InlineData(200, "<html>", RspState.Error, RspCode.NoCodeError, -1)]
    [InlineData(502, """{"rspCode":0}""", RspState.Error, -10502, -1)]
    public void AnAnswerEndsItOnce(int status, string text, RspState state, int code, int appCode)
    {
        using var web = new ScriptedWeb((status, text));
        var request = Session.Await(Hear(service.Post(web.url, new Json { { "name", "舰" } }, patience)));
        Assert.Equal((state, code, appCode), (request.rspState, request.rspCode, request.rspCodeApp));
        Assert.Equal([code == 0 ? "success" : "failure"], heard);
        Assert.Equal("舰", web.asked.Single().body["name"]!.text);
    }

    /// <summary>
    /// tryCount counts the sends after the first. With 1 the second attempt is the last and ends on
    /// the 503; with 5 the third is the last, because 102 is an answer even though it reports
    /// failure.
    /// </summary>
    [Theory]
    [InlineData(1, -10503, 2)]
    [InlineData(5, 102, 3)]
    public void OnlyWhatGotNoAnswerIsSentAgain(int tryCount, int code, int attempts)
    {
        using var web = new ScriptedWeb((500, ""), (503, ""), (200, """{"rspCode":102}"""));
        Assert.Equal((code, attempts), (Outcome.Of(Hear(service.PostRetry(web.url, [], patience, tryCount, 0))), web.asked.Count));
        Assert.Equal(["failure"], heard);
    }

    [Fact]
    public void ThePauseBetweenAttemptsIsRealTime()
    {
        // Game time stands still at scale 0, so the 1.5 second pause must run on real time: 1.4 is
        // too short, 1.4 + 0.2 is enough. GiveUp during the pause leaves the state at NoStart, and
        // the request still ends with its network error.
        Time.scale = 0;
        var request = service.PostRetry("no address", [], patience, tryCount: 1, tryWaitSeconds: 1.5f);
        Session.Until(() => request.rspState == RspState.NoStart);
        Finger.Run(1.4f);
        Assert.Equal(RspState.NoStart, request.GiveUp().rspState);
        Finger.Run(0.2f);
        Assert.Equal(RspCode.WebNetworkError, Outcome.Of(request));
    }

    [Fact]
    public void AnAnswerAfterGivingUpIsDropped()
    {
        using var web = new ScriptedWeb("""{"rspCode":0}""");
        var request = Hear(service.Get(web.url, patience));
        request.GiveUp();
        // The web request runs on after GiveUp. Waiting for its end, and a little longer, gives
        // the late answer its chance to overwrite the code or call a second handler.
        Session.Until(() => request.isWebRequestDone);
        Finger.Run(0.1f);
        Assert.Equal((RspCode.GiveUp, null), (request.rspCode, request.dataRsp));
        Assert.Equal(["failure"], heard);
    }

    /// <summary>
    /// For typed requests the outcome is in rspState; the request's own rspCode stays -1 for an
    /// answer of 0 as well as of 5.
    /// </summary>
    [Theory]
    [InlineData("""{"rspCode":0,"rank":7}""", RspState.RspSucc, -1, 7)]
    [InlineData("""{"rspCode":5,"rank":7}""", RspState.RspFail, -1, 7)]
    [InlineData("""{"rspCode":0,"rank":[]}""", RspState.Error, RspCode.RspDataParseError, null)]
    public void TypedRequestsCarryRecords(string text, RspState state, int code, int? rank)
    {
        using var web = new ScriptedWeb(text);
        var request = Session.Await(service.Post2(web.url, new Standing { rank = 2 }, typeof(Standing), patience));
        Assert.Equal((state, code, rank), (request.rspState, request.rspCode, (request.dataRsp as Standing)?.rank));
        Assert.Equal(2, web.asked.Single().body["rank"]!.whole);
    }

    [Fact]
    public void ThisMachineIsReachedWithoutTheProxy()
    {
        using var web = new ScriptedWeb("""{"rspCode":0}""");
        var usual = HttpClient.DefaultProxy;
        HttpClient.DefaultProxy = new System.Net.WebProxy("http://proxy.invalid");
        try
        {
            Assert.Equal(RspCode.Succ, Outcome.Of(service.Get(web.url, patience)));
            Assert.False(Proxy.instance.IsBypassed(new Uri("http://far.invalid/")));
        }
        finally
        {
            // DefaultProxy is shared by the whole process, so it must be put back even when an
            // assertion fails.
            HttpClient.DefaultProxy = usual;
        }
    }

    private KestStdWebServiceRequest Hear(KestStdWebServiceRequest request)
    {
        request.AddRspSucc(_ => heard.Add("success")).AddRspFail(_ => heard.Add("failure"));
        return request;
    }

    private sealed class Standing : KestStdResponseBody
    {
        public int rank;
    }
}
