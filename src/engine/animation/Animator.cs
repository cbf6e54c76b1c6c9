namespace Orrery;

/// <summary>Plays the animations that a template brings along, one at a time; a name that it doesn't know does nothing.</summary>
public sealed class Animator : Component
{
    private AnimationClip? current;
    private float share;
    private Dictionary<string, float>? parameters;
    private bool isPaused;

    /// <summary>The present animation goes round until it is let go.</summary>
    private bool isHeld;

    [Authored] public List<AnimationClip> clips { get; set; } = [];

    /// <summary>The animation that plays while no other does; without one, the last picture stays.</summary>
    [Authored] public string idle { get; set; } = "";

    /// <summary>1 plays animations as they are written, 0 holds them.</summary>
    [Authored] public float speed { get; set; } = 1;

    /// <summary>Runs on real time, whatever the time scale.</summary>
    [Authored] public bool unscaled { get; set; }

    /// <summary>The name of the animation that plays; empty when none does.</summary>
    public string playing => current?.name ?? "";

    /// <summary>Plays an animation from a share of its length on.</summary>
    public void Play(string animation, float from = 0)
    {
        if (Find(animation) is not { } clip) return;
        current = clip;
        share = from;
        isHeld = false;
        clip.Show(from);
    }

    /// <summary>Plays an animation from its beginning.</summary>
    public void SetTrigger(string animation) => Play(animation);

    /// <summary>Lets an animation go round until this is called with false, which takes it back to its beginning.</summary>
    public void SetBool(string animation, bool value)
    {
        if (value && playing != animation) Play(animation);
        if (current is null || playing != animation) return;
        isHeld = value;
        if (value) return;
        current.Show(0);
        Rest();
    }

    /// <summary>Sets a number that animations can name; until then it is 1.</summary>
    public void SetFloat(string parameter, float value) => (parameters ??= [])[parameter] = value;

    public float GetFloat(string parameter) => parameters?.GetValueOrDefault(parameter, 1) ?? 1;

    /// <summary>Leaves its objects alone until it is restarted.</summary>
    public void Pause() => isPaused = true;

    /// <summary>Plays the present animation from its beginning.</summary>
    public void Restart()
    {
        isPaused = false;
        share = 0;
        current?.Show(0);
    }

    protected override void OnEnable()
    {
        if (current is null) Rest();
    }

    // What comes back from a pool doesn't go on with the moves of its last life.
    protected override void OnDisable()
    {
        current?.Show(0);
        current = null;
    }

    protected override void OnLateStep()
    {
        if (current is null || isPaused) return;
        var pace = speed * GetFloat(current.speedParameter);
        share += (unscaled ? Time.unscaledStep : Time.step) * pace / MathF.Max(current.seconds, 0.001f);
        if (isHeld || current.loop) share -= MathF.Floor(share);
        current.Show(share);
        if (share >= 1) Rest();
    }

    private void Rest()
    {
        var wasIdle = playing == idle;
        current = null;
        if (!wasIdle) Play(idle);
    }

    private AnimationClip? Find(string animation)
    {
        foreach (var clip in clips)
            if (clip.name == animation) return clip;
        return null;
    }
}
