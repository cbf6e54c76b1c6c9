namespace Game;

/// <summary>The banner that comes and goes when the difficulty changes.</summary>
public sealed class QXWorldMapPanelSwitchHardMode : Component
{
    [Authored] public Text textTitle = null!;

    /// <summary>How opaque it is from its beginning at 0 to its end at 1.</summary>
    [Authored] public Curve fade = null!;

    [Authored] public float seconds = 1.5f;

    protected override void OnEnable()
    {
        _OnUpdate(0);
        Tweens.Value(0, 1, seconds, share => _OnUpdate(fade.At(share))).Ease(Ease.Linear).Unscaled().Id(this).OnDone(_OnComplete);
    }

    protected override void OnDisable() => Tweens.Kill(this);

    public void _OnUpdate(float value) => sceneObject.GetOrAdd<CanvasGroup>().alpha = value;
    public void _OnComplete() => sceneObject.SetActive(false);
}
