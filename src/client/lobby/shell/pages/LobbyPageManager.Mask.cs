namespace Game;

/// <content>The mask, under which pages may also change their own content. A negative time means the usual one.</content>
public sealed partial class LobbyPageManager
{
    private const float maskTime = 0.25f;

    /// <summary>Covers the pages, and keeps the pointer from them meanwhile.</summary>
    [Authored] public Image pageSwitchMask = null!;

    /// <summary>Covers the screen, calls back, and uncovers it again.</summary>
    public void ShowSwitchMask(Action? onCompleteHide, float time)
    {
        Cover(time, onCompleteHide);
        Uncover(time).Delay(MaskTime(time));
    }

    /// <summary>Covers the screen, calls back, and uncovers it when it may.</summary>
    public IEnumerator<Wait> ShowSwitchMask(Func<bool> canShow, Action? onCompleteHide, float time)
    {
        Cover(time, onCompleteHide);
        yield return Wait.RealSeconds(MaskTime(time));
        yield return Wait.Until(canShow);
        Uncover(time).Delay(MaskTime(time));
        yield return Wait.RealSeconds(2 * MaskTime(time));
    }

    /// <summary>Hides the page behind the mask.</summary>
    public IEnumerator<Wait> HideMask(float time)
    {
        Cover(time, null);
        yield return Wait.RealSeconds(MaskTime(time));
    }

    /// <summary>Shows the page again.</summary>
    public IEnumerator<Wait> ShowMask(float time)
    {
        Uncover(time);
        yield return Wait.RealSeconds(MaskTime(time));
    }

    private static float MaskTime(float time) => time < 0 ? maskTime : time;

    private void Cover(float time, Action? onCovered)
    {
        // A change of page loses its last fade here, which would have ended it.
        if (switchHidden && loads.Count == 0) inSwitching = false;
        TakeMask();
        CloseMask(MaskTime(time), onCovered);
    }

    private void CloseMask(float time, Action? onCovered) => FadeMask(1, time).OnDone(() =>
    {
        onCovered?.Invoke();
        Common.ReleaseMemoryIfGrown();
    });

    private Tween Uncover(float time) => FadeMask(0, MaskTime(time)).OnDone(ReleaseMask);
    private Tween FadeMask(float alpha, float time) => Tweens.Fade(pageSwitchMask, alpha, time).Unscaled();
    private void ReleaseMask() => pageSwitchMask.takesPointer = false;

    private void TakeMask()
    {
        Tweens.Kill(pageSwitchMask);
        pageSwitchMask.takesPointer = true;
    }
}
