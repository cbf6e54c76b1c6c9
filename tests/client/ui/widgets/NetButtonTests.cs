/*
 * Checks how a button, a panel and a view behave while they wait for the answer to a network
 * request. Request replaces the network: a test hands it to the widget and later calls Answer to
 * let it succeed or fail. The button tests go through Click, which sets the callbacks and then
 * presses the button, so the wait begins inside the click.
 */
using KestNetwork;

namespace ClientTests;

public class NetButtonTests
{
    private readonly KestNetButton button;
    private readonly List<string> told = [];

    private sealed class Request : KestRequestBase
    {
        internal void Answer(bool isGood = true)
        {
            if (isGood) Succeed();
            else Fail(RspState.RspFail, RspCode.Unknown);
        }

        public override string ToString() => "request";
    }

    public NetButtonTests()
    {
        Bare.Begin();
        button = Bare.Show<KestNetButton>("Send use=GUI/Part/NetButton");
    }

    /// <summary>
    /// The first callback runs on the click and chooses how to wait; the second runs on an answer
    /// and notes whether it was good.
    /// </summary>
    private void Click(Action chooseMode)
    {
        button.AddListenerRspMode(_ => chooseMode(), (_, request) => told.Add($"{request.isRspOK}"));
        Finger.Click("Send");
    }

    [Fact]
    public void OnlyTheAwaitedAnswerEndsTheWait()
    {
        var (earlier, later) = (new Request(), new Request());
        Click(() => button.ClickRspMode_Request(earlier));
        Assert.Equal((true, false), (Finger.Sees("Send/Wait"), Finger.Sees("Send/Text")));
        // Switching the button off and on makes it clickable again while the earlier request is
        // still open.
        button.sceneObject.SetActive(false);
        button.sceneObject.SetActive(true);
        Click(() => button.ClickRspMode_Request(later));
        // The earlier answer still reaches the callback, hence the "True" below, but it must not
        // end the wait for the later one.
        earlier.Answer();
        Assert.True(button.inWaiting);
        later.Answer(isGood: false);
        Assert.Equal((false, "True, False", true), (button.inWaiting, told.Take(), Finger.Sees("Send/Text")));
        // This request has already been answered, so waiting for it would never end; the button
        // must be free right after the click.
        Click(() => button.ClickRspMode_Request(later));
        Assert.False(button.inWaiting);
    }

    [Fact]
    public void ItWaitsForATimeOrForItsOwner()
    {
        Click(() => button.ClickRspMode_Time(0.2f));
        Assert.True(button.inWaiting);
        Finger.Run(0.3f);
        Assert.False(button.inWaiting);
        Click(button.ClickRspMode_Manual);
        Finger.Run(1);
        Assert.True(button.inWaiting);
        button.ManualRsp();
        // Here the release comes during the click itself, before any wait has begun, and must not
        // leave the button waiting.
        Click(button.ManualRsp);
        Assert.False(button.inWaiting);
    }

    [Fact]
    public void AWaitingPanelGoesOnlyWithASuccess()
    {
        var panel = Bare.Show<KestRTRequestWaitingPanel>("Panel active=false | KestRTRequestWaitingPanel");
        // The failure comes first, so the second Show meets a panel that is still open.
        foreach (var isGood in new[] { false, true })
        {
            var request = new Request();
            panel.Show(request);
            request.Answer(isGood);
            Assert.Equal(!isGood, panel.sceneObject.activeSelf);
        }
    }

    [Theory]
    [InlineData(true, true, "Target")]
    [InlineData(true, false, "Error")]
    [InlineData(false, true, "Error")]
    public void AViewShowsWhatBecameOfItsRequest(bool isAnswerGood, bool isUsable, string shown)
    {
        var view = Bare.Show<KestRequestWaitingController>("View use=GUI/Part/RequestView");
        var request = new Request();
        // The check runs on the answer and can reject a good one. Target thus needs both a success
        // and a usable result, and Single makes sure that no other child is shown beside it.
        view.StartRequest(request, _ => new(isUsable, "No use"));
        request.Answer(isAnswerGood);
        Assert.Equal(shown, view.sceneObject.children.Single(child => child.activeSelf).name);
        Assert.Equal(shown == "Error", view.textErrorMsg!.text != "");
    }
}
