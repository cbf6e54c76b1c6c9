namespace Game;

/// <content>Swaps pages while a mask covers the screen; a later change takes the place of one that is under way.</content>
public sealed partial class LobbyPageManager
{
    private const float coverTime = 0.5f;
    private const float coveredTime = 0.1f;
    private const float uncoverTime = 0.4f;
    private const float sceneCoverTime = 0.3f;
    private const float sceneLoadDelay = 0.301f;
    private const float firstUncoverTime = 0.5f;
    private const float tipsTime = 0.15f;

    /// <summary>Shown while the scene of a page loads.</summary>
    [Authored] public CanvasGroup? pageSceneLoadingTips;

    /// <summary>The screen is covered, so the scene of the next page may begin.</summary>
    public bool switchHidden;

    /// <summary>The pages whose scenes are loading, and what is to happen when they are there.</summary>
    private readonly Dictionary<LobbyPagePanel, Action> loads = [];

    private bool inSwitching;

    // The routines that load have ended with the object.
    protected override void OnDisable() => loads.Clear();

    private void SwitchTo(LobbyPagePanel next, Call call, bool newOpenOrGoBack)
    {
        _currentCall = call;
        inSwitching = true;
        AbandonSwitch(maskAlpha: 0);
        curPage.Living()?.StartHide(next);

        // The current page can be the next one too, and loses its scene when it is hidden.
        var losesScene = next == curPage && next.isSceneLoad && !next.keepSceneLoaded;
        if (next.needLoad || losesScene) SwitchWithScene(next, call, newOpenOrGoBack);
        else SwitchWithoutScene(next, call, newOpenOrGoBack);
    }

    private void SwitchWithoutScene(LobbyPagePanel next, Call call, bool newOpenOrGoBack)
    {
        CloseMask(coverTime, () =>
        {
            HideCurrent();
            Arrive(next, call, newOpenOrGoBack);
        });
        Uncover(uncoverTime).Delay(coverTime + coveredTime).OnDone(EndSwitch);
    }

    private void SwitchWithScene(LobbyPagePanel next, Call call, bool newOpenOrGoBack)
    {
        CloseMask(sceneCoverTime, HideCurrent);
        ShowTips();
        Load(next, done => next.LoadScene(sceneLoadDelay, done), () =>
        {
            // A load that an earlier change began can end before the screen is covered.
            Tweens.Kill(pageSwitchMask, complete: true);
            Uncover(uncoverTime).OnDone(EndSwitch);
            HideTips();
            Arrive(next, call, newOpenOrGoBack);
        });
    }

    private void ShowAtOnce(LobbyPagePanel page, Action? onShowComplete)
    {
        var call = _currentCall;
        AbandonSwitch(maskAlpha: 1);
        inSwitching = false;
        switchHidden = true;
        curPage = page;
        if (!page.needLoad) Reveal();
        else if (ScreenLoading.IsPreload(page.sceneName))
        {
            ScreenLoading.FinishPreloadScene(page.sceneName);
            Load(page, page.LoadScenePreLoad, Reveal);
        }
        else Load(page, done => page.LoadScene(0, done), Reveal);

        void Reveal()
        {
            Uncover(firstUncoverTime);
            Open(page, call, newOpenOrGoBack: true, onShowComplete);
        }
    }

    private void AbandonSwitch(float maskAlpha)
    {
        TakeMask();
        pageSwitchMask.color = pageSwitchMask.color.WithAlpha(maskAlpha);
        switchHidden = false;
        HideTips();
        // A load can't be stopped; hiding its page at its end unloads the scene again.
        foreach (var page in loads.Keys.ToArray()) loads[page] = page.Hide;
    }

    private void Load(LobbyPagePanel page, Func<Action, IEnumerator<Wait>> steps, Action onLoaded)
    {
        var isLoading = loads.ContainsKey(page);
        loads[page] = onLoaded;
        if (isLoading) return;
        StartRoutine(steps(() =>
        {
            if (loads.Remove(page, out var then)) then();
        }));
    }

    private void HideCurrent()
    {
        curPage.Living()?.Hide();
        switchHidden = true;
    }

    /// <summary>A page asks the server for things as it opens, so during a new login the end of that login opens it.</summary>
    private void Arrive(LobbyPagePanel page, Call call, bool newOpenOrGoBack)
    {
        if (GameClient.isLoginOK) Open(page, call, newOpenOrGoBack);
    }

    private void Open(LobbyPagePanel page, Call call, bool newOpenOrGoBack, Action? onShown = null)
    {
        curPage = page;
        page.sceneObject.localPosition = Vector3.zero;
        page.Show(call.subLabel ?? "", call.data, newOpenOrGoBack);
        onShown?.Invoke();
        KestLuaClient.Call("UIGuideCheck.Check");
    }

    private void EndSwitch()
    {
        ReleaseMask();
        inSwitching = false;
    }

    private void ShowTips()
    {
        if (pageSceneLoadingTips == null) return;
        pageSceneLoadingTips.sceneObject.SetActive(true);
        Tweens.Kill(pageSceneLoadingTips);
        pageSceneLoadingTips.alpha = 0;
        Tweens.Fade(pageSceneLoadingTips, 1, tipsTime).Delay(tipsTime).Unscaled();
    }

    private void HideTips()
    {
        if (pageSceneLoadingTips.Living() is not { sceneObject.activeSelf: true } tips) return;
        Tweens.Kill(tips);
        Tweens.Fade(tips, 0, tipsTime).Unscaled().OnDone(() => tips.sceneObject.SetActive(false));
    }
}
