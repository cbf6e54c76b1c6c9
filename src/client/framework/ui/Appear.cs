namespace Game;

/// <summary>Lets its object grow and fade in whenever it is switched on.</summary>
public sealed class Appear : Component
{
    [Authored] public float size = 0.92f;
    [Authored] public float seconds = 0.18f;

    /// <summary>Seconds for which it stays unseen first.</summary>
    [Authored] public float delay;

    /// <summary>The name of a sound that is heard as soon as it is there.</summary>
    [Authored] public string sound = "";

    protected override void OnEnable()
    {
        Tweens.Kill(this);
        Tweens.Scale(sceneObject, 1, seconds).From(new Vector3(size, size, 1)).Ease(Ease.OutBack).Delay(delay).Unscaled().Id(this);
        Tweens.Fade(sceneObject.GetOrAdd<CanvasGroup>(), 1, seconds).From(Color.clear).Delay(delay).Unscaled().Id(this)
            .OnDone(() => KestUISoundPlayer.Play(sound));
    }

    protected override void OnDisable()
    {
        Tweens.Kill(this);
        sceneObject.localScale = Vector3.one;
    }
}
