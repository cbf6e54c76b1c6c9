/*
 * Checks the two managers through which the game sends its requests. The one for actions sends
 * them one after another, stops at a failure and holds the player with a waiting screen; the
 * real-time one sends key and parallel requests, of which only some may stop it. The tests use a
 * name the server accepts and one it refuses, then follow the states of the requests, the login
 * error and the screens. After a stop only a new login makes the manager usable again.
 */
namespace ClientTests;

public class RequestManagerTests
{
    private const string accepted = "user.online", refused = "no.such";

    public RequestManagerTests() => Stage.Begin();

    private static KestANRequestManager queue => GameClient.ANRequestManager;
    private static bool showsWaiting => FullScreenBlockController.instance!.rspWaiting.shown;

    private static KestRequest Act(string name) => queue.Add(name, GameClient.GenReqJson());

    [Fact]
    public void ActionsLeaveOneByOneAndHoldThePlayerUntilAllAreAnswered()
    {
        queue.Init(GameClient.IOClient, queueCountToWait: 2, timeToWait: 0);
        // The first action is sent at once, the second stays unsent until the first is answered.
        // AllowError lets the queue go on after the refusal.
        KestRequest[] actions = [Act(accepted), Act(refused).AllowError(), Act(accepted), Act(accepted)];
        Assert.Equal([RspState.Waiting, RspState.NoStart], actions[..2].Select(action => action.rspState));
        Session.Await(actions[2]);
        // The third is answered but the fourth is still open, so the player must still be held.
        Assert.True(queue.inBusy && showsWaiting);
        Session.Settle();
        // The screen needs one more frame after the last answer to disappear.
        Engine.Frame(0);
        Assert.Equal([0, RspCode.ClientError, 0, 0], actions.Select(action => action.rspCode));
        Assert.True(queue.isReady && GameClient.isLoginOK && !showsWaiting);
    }

    [Fact]
    public void OnlyALongWaitDarkensTheScreen()
    {
        var wait = FullScreenBlockController.instance!.rspWaiting;
        wait.Show();
        var view = wait.sceneObject.Find("View")!.Get<CanvasGroup>()!;
        // The screen takes input from the start but stays transparent: it is still invisible after
        // 0.8 seconds and fully visible after 1.6.
        Finger.Run(0.8f);
        Assert.Equal(0, view.alpha);
        Finger.Run(0.8f);
        Assert.Equal(1, view.alpha);
    }

    [Fact]
    public void AFailedActionStopsTheQueueUntilTheNextLogin()
    {
        Act(refused);
        var behind = Act(accepted);
        Session.Until(() => GameClient.isLoginError);
        TestLog.Expect("rsp error: KestRequest:ev=no.such");
        Assert.Equal(RspState.NoStart, behind.rspState);
        // After the failure the manager takes no more requests and returns one that has already
        // failed.
        Assert.Equal("KestANRequireManager rspError", Assert.IsType<KestRequestError>(Act(accepted)).errMsg);
        Assert.Equal("The server didn't accept the request-AN", GameClient.errorMsg);

        GameClient.Login();
        // The login doesn't send what was left in the queue; its owner hears that it was given up.
        Assert.Equal(RspCode.GiveUp, behind.rspCode);
        Session.Until(() => GameClient.isLoginOK);
        Assert.True(Session.Await(Act(accepted)).isRspOK);
    }

    [Fact]
    public void OnlyAKeyRequestThatAllowsNoErrorStopsTheRealTimeManager()
    {
        var manager = GameClient.RTRequestManager;
        // Neither a parallel request nor a key request with allowError may stop the manager,
        // though both are refused.
        manager.StartParallel(refused, GameClient.GenReqJson());
        manager.StartKey(refused, GameClient.GenReqJson(), allowError: true);
        Session.Settle();
        Assert.True(manager.isReady && GameClient.isLoginOK);

        manager.StartKey(refused, GameClient.GenReqJson());
        Session.Until(() => GameClient.isLoginError);
        TestLog.Expect("rsp(key) error");
        Assert.EndsWith("-RT", GameClient.errorMsg);
        Assert.IsType<KestRequestError>(manager.GetParallel());
    }

    [Fact]
    public void AWaitingScreenEndsWithTheRequestForWhichItWasShown()
    {
        var screen = FullScreenBlockController.instance!.rspWaitingDelay;
        var first = Act(accepted);
        var unsent = new KestRequest();
        FullScreenBlockController.ShowCommonRspWaitingScreen(first, hard: true);
        // A request that was never started can't end, so it must not take over the screen or keep
        // it open after the first.
        FullScreenBlockController.ShowCommonRspWaitingScreen(unsent, hard: true);
        Assert.True(screen.shown);
        Session.Await(first);
        Assert.False(screen.shown);
        // The request is already answered, so there is nothing to wait for.
        FullScreenBlockController.ShowCommonRspWaitingScreen(first, hard: true);
        Assert.False(screen.shown);
    }
}
