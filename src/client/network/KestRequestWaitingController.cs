/*
 * Shows one of three views at a time: StartRequest puts up the waiting view and subscribes to the
 * request, whose answer then brings the target or the error view. A caller's check can still turn
 * a successful answer into an error.
 */
using Game;

namespace KestNetwork;

/// <summary>Switches a panel between waiting for a request, showing what it brought, and telling what went wrong.</summary>
public class KestRequestWaitingController : Component
{
    /// <summary>Whether a successful answer could be used, and else why not.</summary>
    public readonly record struct SuccProcessResult(bool succ, string msg = "");

    [Authored] public SceneObject waiting = null!;
    [Authored] public SceneObject? error;
    [Authored] public SceneObject target = null!;
    [Authored] public Text? textErrorMsg;

    private Func<IKestRequest, SuccProcessResult>? onSuccProcess;

    public void StartRequest(IKestRequest request, Func<IKestRequest, SuccProcessResult>? onSuccProcess = null)
    {
        this.onSuccProcess = onSuccProcess;
        ShowOnly(waiting);
        request.AddRspSucc(OnRspSucc).AddRspFail(OnRspFail);
    }

    public void SkipAndShow() => ShowOnly(target);

    public virtual void OnRspSucc(IKestRequest request)
    {
        if (!Alive(this)) return;
        // The target is active before the check runs, so the check can fill it; a failed check
        // then replaces it with the error.
        ShowOnly(target);
        try
        {
            // Without a check the result is null, which doesn't match the pattern, so the target
            // stays.
            if (onSuccProcess?.Invoke(request) is { succ: false } result) ShowError(result.msg);
        }
        catch (Exception ex)
        {
            KestLog.Error($"KestRequestWaitingController: ex={ex.Message}", ex.StackTrace, this);
            ShowError("");
        }
    }

    public virtual void OnRspFail(IKestRequest request)
    {
        if (Alive(this)) ShowError(RspCodeBasic.GetMsg(request.rspCode));
    }

    private void ShowError(string msg)
    {
        ShowOnly(error);
        if (textErrorMsg != null) textErrorMsg.text = msg;
    }

    private void ShowOnly(SceneObject? view)
    {
        // With no error view assigned, ShowError passes null, which equals none of the living
        // views, so waiting and target are both hidden.
        foreach (var each in new[] { waiting, target, error }) each.Living()?.SetActive(each == view);
    }
}
