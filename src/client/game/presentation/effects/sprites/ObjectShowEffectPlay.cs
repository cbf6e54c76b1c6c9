namespace Game;

/// <summary>Shows an object while it plays.</summary>
public sealed class ObjectShowEffectPlay : TintedEffect
{
    /// <summary>Without one it shows its own.</summary>
    [Authored] public SceneObject? target;

    /// <summary>Whether the effect hides the object again when its time is over.</summary>
    [Authored] public bool oneTime;

    private float timer;

    private SceneObject shown => target != null ? target : sceneObject;

    public override void Init(Color color, Model? model)
    {
        base.Init(color, model);
        Stop();
    }

    public override void Play(string playKey)
    {
        shown.SetActive(true);
        if (oneTime) timer = GetPlayDuration();
    }

    public override void Stop()
    {
        timer = 0;
        shown.SetActive(false);
    }

    public override float GetPlayDuration() => actionRequireDuration > 0 ? actionRequireDuration : effectPlayDurationTime;

    protected override void OnStep()
    {
        if (timer <= 0) return;
        timer -= Time.step;
        if (timer <= 0) Stop();
    }
}
