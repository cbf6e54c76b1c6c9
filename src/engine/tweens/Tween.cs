namespace Orrery;

/// <summary>The handle of a tween; once the tween is over, it does nothing.</summary>
public readonly struct Tween
{
    /// <summary>Waits before it starts; only then it reads the value from which it starts.</summary>
    public Tween Delay(float seconds) => this;

    public Tween Ease(Ease ease) => this;

    /// <summary>Follows a curve from 0 to 1 in place of an ease.</summary>
    public Tween Ease(Curve curve) => this;

    /// <summary>Runs several times; -1 goes on without end.</summary>
    public Tween Loops(int count, Loop kind = Loop.Restart) => this;

    /// <summary>Runs on real time, whatever the time scale.</summary>
    public Tween Unscaled(bool unscaled = true) => this;

    /// <summary>Takes its end value as an offset from its start value.</summary>
    public Tween By() => this;

    /// <summary>Starts from this value, which is set at once, and not from the present one.</summary>
    public Tween From(float value) => this;

    public Tween From(Vector3 value) => this;
    public Tween From(Color value) => this;

    /// <summary>Names any object as owner, by which it can be killed.</summary>
    public Tween Id(object owner) => this;

    /// <summary>Gives it a word by which it can be killed.</summary>
    public Tween Tag(string tag) => this;

    /// <summary>Keeps it after its end, so that it can be restarted or played backwards, until it is killed.</summary>
    public Tween Keep() => this;

    /// <summary>Runs when its delay is over, before the first value is set.</summary>
    public Tween OnStart(Action action) => this;

    /// <summary>Runs after each new value.</summary>
    public Tween OnStep(Action action) => this;

    /// <summary>Runs when it has come to its end.</summary>
    public Tween OnDone(Action action) => this;

    /// <summary>True until it is over or killed; a kept one lives until it is killed.</summary>
    public bool isAlive => false;

    /// <summary>True while it moves or waits for its start.</summary>
    public bool isPlaying => false;

    public void Pause() { }

    /// <summary>Goes on after a pause, in the direction that it had.</summary>
    public void Play() { }

    public void PlayForwards() { }

    /// <summary>Runs back to its start; there it stays put.</summary>
    public void PlayBackwards() { }

    /// <summary>Puts it back to its start and pauses it there.</summary>
    public void Rewind() { }

    /// <summary>Begins again, with its delay unless told otherwise.</summary>
    public void Restart(bool withDelay = true) { }

    /// <summary>Jumps to the end and runs what was to run there.</summary>
    public void Complete() { }

    /// <summary>Ends it where it stands, or at its end value if it is to complete.</summary>
    public void Kill(bool complete = false) { }
}
