/*
 * Adds a claim state to a reward's cell and routes taps by it: to the callback while active, to a
 * short note once claimed, to nothing while locked. Show and Refresh end in RefreshState(State),
 * which stores the state and sets the looks that depend on it. A tap does not change the state
 * itself; the caller has to set the next one.
 */
using KestUI;

namespace Game;

/// <summary>The cell of a reward that is first locked, then waits to be claimed, and at last is claimed.</summary>
public class RewardGridClaimButton : RewardGridPanel
{
    private const float pulseSize = 1.1f;
    private const float pulseTime = 0.2f;
    private const float restTime = 0.1f;

    [Authored] public Material? matGrayUI;
    [Authored] public SceneObject? goStateClaimed;
    [Authored] public SceneObject? goStateActive;

    public State state;
    public object? userData;
    public Action<object?, KestButton>? onClickClaim;

    public enum State { Locked, Active, Claimed }

    public KestNetButton button => sceneObject.GetOrAdd<KestNetButton>();

    /// <summary>
    /// Leaves out the base method, which would also hook OnClickShowButton to the tap and explain
    /// the reward.
    /// </summary>
    protected override void OnCreate() => button.AddListener(OnClick);

    public override void Show(IReward reward) => Show(reward, State.Locked);

    public void Show(IReward reward, State state)
    {
        this.reward = reward;
        Refresh(state);
    }

    public void Refresh(State state)
    {
        this.state = state;
        Refresh();
    }

    public override void Refresh()
    {
        // Returns early without a reward, but the state below is applied even then.
        base.Refresh();
        RefreshState(state);
    }

    /// <summary>
    /// An overload, not the override: RefreshState() without a state, which the lists call, leaves
    /// the claim state alone.
    /// </summary>
    public void RefreshState(State state)
    {
        this.state = state;
        if (imageIcon != null) imageIcon.material = state == State.Locked ? matGrayUI : null;
        if (imageGlow != null) imageGlow.enabled = state != State.Locked;
        goStateClaimed.Living()?.SetActive(state == State.Claimed);
        goStateActive.Living()?.SetActive(state == State.Active);
        // The pulse loops without end, so it must stop before another tween takes over the scale.
        Tweens.Kill(this);
        if (state == State.Active) Pulse();
        else Tweens.Scale(sceneObject, 1, restTime).Unscaled().Id(this);
    }

    private void Pulse()
    {
        sceneObject.localScale = Vector3.one;
        var beat = Tweens.Scale(sceneObject, pulseSize, pulseTime).Ease(Ease.InOutBounce).Loops(2, Loop.ThereAndBack);
        Tweens.Sequence(beat, Tweens.Interval(restTime)).Loops(-1).Unscaled().Id(this);
    }

    protected override void OnDestroy() => Tweens.Kill(this);

    public void OnClick(KestButton button)
    {
        if (state == State.Active) onClickClaim?.Invoke(userData, button);
        else if (state == State.Claimed) QXUIUtils.ShowText(KestLocalization.GetUI("ClaimStateClaimed"), rect);
    }
}
