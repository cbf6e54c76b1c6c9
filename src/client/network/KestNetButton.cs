/*
 * Runs the click handler, which picks a wait mode by calling one of the mode methods, and then
 * decides in OnClick whether the button must block. BeginWait shows the waiting look and arranges
 * the end: a timer that calls ManualRsp, or OnRequestRsp added to the request's success and
 * failure. Both ends go through Tell, which informs the owner, and then LeaveWaitingState, which
 * frees the button. In manual mode nothing is arranged, so the owner has to call ManualRsp.
 */
using Game;
using KestUI;

namespace KestNetwork;

/// <summary>How a button waits after a click.</summary>
public enum ClickRspMode { Request, Manual, Time, No }

/// <summary>
/// A button that blocks itself after a click: until a request is answered, some time has passed, or its owner lets it go.
/// The click handler chooses the way.
/// </summary>
public class KestNetButton : KestButton
{
    /// <summary>
    /// Stays as set until a mode method is called again, so a click handler that chooses nothing
    /// gets the mode of the click before.
    /// </summary>
    public ClickRspMode waitMode = ClickRspMode.No;
    public IKestRequest? waitRequest;
    public float waitTime;

    /// <summary>The child Wait, which is seen in place of icon and texts.</summary>
    private SceneObject? goWaitingState;

    private Action<KestButton, IKestRequest>? _onClickRsp;

    /// <summary>The request of the last click that waited; the late answer to an earlier one doesn't end the wait.</summary>
    private IKestRequest? awaited;

    /// <summary>
    /// Counts the calls of ManualRsp, timed ones included, so that OnClick can tell whether one
    /// came while the handler ran.
    /// </summary>
    private int manualAnswers;

    public void ClickRspMode_No() => SetMode(ClickRspMode.No);
    public void ClickRspMode_Time(float time) => SetMode(ClickRspMode.Time, time: time);
    public void ClickRspMode_Request(IKestRequest? request) => SetMode(ClickRspMode.Request, request);
    public void ClickRspMode_Manual() => SetMode(ClickRspMode.Manual);

    /// <summary>
    /// Without an argument these names don't block the button; a time or a request makes it wait.
    /// </summary>
    public void NoticeMode() => ClickRspMode_No();
    public void NoticeMode(float time) => ClickRspMode_Time(time);
    public void ANRequestMode() => ClickRspMode_No();
    public void ANRequestMode(float time) => ClickRspMode_Time(time);
    public void ANRequestMode(IKestRequest? request) => ClickRspMode_Request(request);
    public void RTRequestMode(IKestRequest? request) => ClickRspMode_Request(request);

    public void AddListenerRspMode(
        Action<KestButton>? onClick, Action<KestButton, IKestRequest>? onClickRsp = null, Func<KestButton, bool>? onCheck = null,
        Action<KestButton>? onClickError = null)
    {
        // The result handler and the flag are handed back as they stand, because this method has
        // no parameters for them.
        Listen(onClick, _onClickAsyncResult, onCheck, onClickError, isClickAsyncResult);
        _onClickRsp = onClickRsp;
    }

    public void ManualRsp() => ManualRsp(data: null);
    public void ManualRsp(object? data) => AnswerByHand(() => _onClickAsyncResult?.Invoke(this, data));
    public void ManualRsp(IKestRequest request) => AnswerByHand(() => _onClickRsp?.Invoke(this, request));

    public override void ClickAsyncResult(bool isClickAsyncResult) =>
        KestLog.Error("Do NOT use ClickAsyncResult in KestNetButton, use ClickRspMode_Manual", this);

    public override void AsyncResultRsp(object? data) => KestLog.Error("Do NOT use AsyncResultRsp in KestNetButton, use ManualRsp", this);

    public override void OnClick()
    {
        if (!AcceptClick() || _onClick is null) return;
        // Taken before the handler runs: if it is 3 and the handler calls ManualRsp, the count
        // becomes 4, the two differ, and no wait begins.
        var answered = manualAnswers;
        _onClick(this);
        isClickAsyncResult = waitMode switch
        {
            ClickRspMode.Request => waitRequest is { isWaitingOrNoStart: true },
            ClickRspMode.Time => waitTime > 0,
            // An answer that came at once would never come again to set the button free.
            ClickRspMode.Manual => manualAnswers == answered,
            _ => false,
        };
        if (isClickAsyncResult) BeginWait();
        else Check();
    }

    public override void UpdateState()
    {
        // During a wait ShowWaiting decides how the button looks, so the base class's refresh is
        // held back.
        if (!inWaiting) base.UpdateState();
    }

    protected override void OnCreate()
    {
        goWaitingState = sceneObject.Find("Wait");
        base.OnCreate();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // A button that was disabled in the middle of a wait comes back free, whether or not its
        // answer has come.
        ShowWaiting(false);
    }

    protected override void OnDestroy()
    {
        // Only the last awaited request is let go here; an earlier one may still call back, and
        // the Alive checks then stop it.
        awaited?.RemoveRspSucc(OnRequestRsp).RemoveRspFail(OnRequestRsp);
        Tweens.Kill(this);
    }

    protected virtual void EnterWaitingState()
    {
        if (Alive(this) && !inWaiting) ShowWaiting(true);
    }

    protected virtual void LeaveWaitingState()
    {
        if (Alive(this) && inWaiting) ShowWaiting(false);
    }

    private void SetMode(ClickRspMode mode, IKestRequest? request = null, float time = 0)
    {
        // All three are set together, so a time mode leaves no old request behind and a request
        // mode no old time.
        waitMode = mode;
        waitRequest = request;
        waitTime = time;
    }

    private void BeginWait()
    {
        EnterWaitingState();
        // A timer left from an earlier click would otherwise call ManualRsp and end this wait too
        // soon.
        Tweens.Kill(this);
        if (waitMode == ClickRspMode.Time) Tweens.Call(waitTime, ManualRsp).Unscaled().Id(this);
        var next = waitMode == ClickRspMode.Request ? waitRequest : null;
        // A request that is already awaited isn't subscribed to again, or its one answer would
        // reach _onClickRsp twice.
        if (next != awaited) next?.AddRspSucc(OnRequestRsp).AddRspFail(OnRequestRsp);
        awaited = next;
    }

    private void OnRequestRsp(IKestRequest request)
    {
        Tell(() => _onClickRsp?.Invoke(this, request));
        if (request != awaited) return;
        awaited = null;
        LeaveWaitingState();
    }

    private void AnswerByHand(Action handler)
    {
        manualAnswers++;
        // On an inactive button the handler is skipped, yet the wait still ends.
        Tell(handler);
        LeaveWaitingState();
    }

    private void Tell(Action handler)
    {
        if (!Alive(this) || !sceneObject.activeInHierarchy) return;
        handler();
        Check();
        PlayClickAsyncResultSound();
    }

    private void ShowWaiting(bool waits)
    {
        inWaiting = waits;
        button.interactable = !waits;
        // Without a Wait child, icon and texts stay visible and only the click is blocked.
        if (goWaitingState == null) return;
        goWaitingState.SetActive(waits);
        foreach (var part in new Component?[] { imageIcon, textTips, textTitle }) part.Living()?.sceneObject.SetActive(!waits);
    }
}
