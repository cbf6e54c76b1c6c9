/*
 * Checks single requests, from the acknowledgement they get to the callbacks that tell their
 * outcome, and a list that sends several in turn. Heard notes each success or failure in a shared
 * list, so a test sees what was reported, how often and when. Some answers are fed to OnRsp
 * directly; the tests that need a server start the game first. The constructor restarts the
 * engine, so no connection exists before that.
 */
namespace ClientTests;

public class RequestTests
{
    private readonly List<string> heard = [];

    public RequestTests() => Engine.Restart();

    private KestRequest Heard(KestRequest request) =>
        request.AddRspSucc(_ => heard.Add("success")).AddRspFail(failed => heard.Add($"failure {failed.rspCode}"));

    [Theory]
    [InlineData("""[{"rspCode": 0, "rspCodeApp": 7}, {"rspCode": 9}]""", RspState.RspSucc, "success", 7)]
    [InlineData("""[{"rspCode": 262.9, "rspCodeApp": 7}]""", RspState.RspFail, "failure 262", 0)]
    [InlineData("""[{"x": 1}]""", RspState.Error, "failure -2", 0)]
    [InlineData("""["text"]""", RspState.Error, "failure -2", 0)]
    [InlineData("[]", RspState.Error, "failure -3", 0)]
    public void AnAcknowledgementEndsItsRequest(string arguments, RspState state, string outcome, int applicationCode)
    {
        var request = Heard(new KestRequest());
        request.OnRsp(Json.Parse(arguments));
        Assert.Equal((state, outcome, applicationCode), (request.rspState, Assert.Single(heard), request.rspCodeApp));
        Assert.False(request.keepWaiting);
    }

    [Fact]
    public void WithoutAConnectionTheCallbacksHearOfItInTheNextFrame()
    {
        // The socket is created but never connected.
        KestSocketIOClient.Create("Socket").Init();
        var plain = Heard(new KestRequest().Start("a.b", []));
        var queued = new KetsANRequest(null, "a.b", []);
        Heard(queued);
        queued.StartTask();
        // The plain request has failed already and the queued one still waits, yet neither has
        // called back; both do so in the frames that follow.
        Assert.Equal((RspState.Error, RspState.Waiting, 0), (plain.rspState, queued.rspState, heard.Count));
        Finger.Run(0.1f);
        Assert.Equal(["failure -5", "failure -3"], heard);
    }

    [Fact]
    public void TheAnswerToARequestThatWasGivenUpIsDropped()
    {
        TestGame.Start();
        var request = Heard(HelperAPI.Verison());
        // The second call must not report the failure again.
        request.GiveUp().GiveUp();
        // Awaiting a later request gives the answer to the first the time to arrive, so that it
        // can be seen to be dropped.
        Session.Await(HelperAPI.Verison());
        Assert.Equal(["failure -4"], heard);
        Assert.Null(request.dataRsp);
    }

    [Theory, InlineData(-1, "failure -1"), InlineData(0, "success")]
    public void ARefusedRequestTellsItsOutcomeAtOnce(int code, string outcome)
    {
        // It counts as an error even with the code 0, while the callbacks go by the code. They are
        // called within Start, without a frame.
        Assert.True(Heard(new KestRequestError("no", code)).Start("a.b", []).isError);
        Assert.Equal([outcome], heard);
    }

    [Fact]
    public void ACodeWithoutATextIsShownWithItsNumber()
    {
        TestGame.Start();
        // Codes below -10000 carry the server's number: -10404 is shown as 404.
        int[] codes = [RspCode.RspTimeout, 150, -10404];
        Assert.Equal(["The server doesn't answer", "Unknown error(150)", "The server reported an error(404)"],
            codes.Select(RspCode.GetMsg));
    }

    [Fact]
    public void SecretsAreMaskedAtAnyDepthAndOnlyInTheText()
    {
        // The token occurs twice at the top and the password inside a list, so neither a repeated
        // key nor depth may let one through.
        const string body = """{"token":"a","list":[{"password":"b","name":"c"}],"token":"d"}""";
        var sent = Json.Parse(body);
        Assert.Equal("""{"token":"***","list":[{"password":"***","name":"c"}],"token":"***"}""", Secrets.Mask(sent));
        Assert.Equal(body, sent.ToString());
    }

    [Fact]
    public void ATaskListStopsAtItsFirstFailure()
    {
        TestGame.Start();
        var list = new KestRequestTaskList(GameClient.IOClient);
        foreach (var name in new[] { "user.online", "no.such", "user.online", "user.online" })
            list.AddTask(name, GameClient.GenReqJson, done => heard.Add(done.eventName));
        list.SetFinish(() => heard.Add("all"), failed => heard.Add($"{failed.eventName} {failed.rspCode}"));
        for (var i = 0; i < 10; i++)
        {
            list.OnUpdate();
            Engine.Frame(0);
        }
        Assert.Equal(["user.online", "no.such 9"], heard);
        // The failed second task counts as passed: 2 of 4 is 0.5.
        Assert.Equal((true, 0.5f), (list.isErrorOrFail, list.progress));
    }
}
