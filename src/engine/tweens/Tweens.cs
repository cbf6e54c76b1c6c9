namespace Orrery;

/// <summary>Runs all tweens and delayed calls; each goes on while its object is off and ends silently with it.</summary>
public static partial class Tweens
{
    /// <summary>Hands a number on its way from one value to another to an action.</summary>
    public static Tween Value(float from, float to, float seconds, Action<float> set) => default;

    /// <summary>Changes any number of a target.</summary>
    public static Tween To<T>(T target, Func<T, float> read, Action<T, float> write, float to, float seconds) where T : class => default;

    public static Tween Move(SceneObject target, Vector3 to, float seconds) => default;
    public static Tween MoveX(SceneObject target, float to, float seconds) => default;
    public static Tween MoveY(SceneObject target, float to, float seconds) => default;
    public static Tween MoveLocal(SceneObject target, Vector3 to, float seconds) => default;
    public static Tween MoveLocalX(SceneObject target, float to, float seconds) => default;
    public static Tween MoveLocalY(SceneObject target, float to, float seconds) => default;

    /// <summary>Scales evenly in x and y.</summary>
    public static Tween Scale(SceneObject target, float to, float seconds) => default;

    public static Tween Scale(SceneObject target, Vector3 to, float seconds) => default;
    public static Tween ScaleX(SceneObject target, float to, float seconds) => default;
    public static Tween ScaleY(SceneObject target, float to, float seconds) => default;

    /// <summary>Turns to a local angle about z, by the number of degrees between, not by the short way.</summary>
    public static Tween Turn(SceneObject target, float to, float seconds) => default;

    /// <summary>Turns about all three local axes.</summary>
    public static Tween Turn(SceneObject target, Vector3 to, float seconds) => default;

    public static Tween Color(IColored target, Color to, float seconds) => default;

    /// <summary>Changes the alpha of a colour.</summary>
    public static Tween Fade(IColored target, float to, float seconds) => default;

    /// <summary>Runs an action once after some time.</summary>
    public static Tween Call(float seconds, Action action) => default;

    /// <summary>Does nothing for some time, between the steps of a sequence.</summary>
    public static Tween Interval(float seconds) => default;

    /// <summary>Plays tweens one after the other; the whole can loop, and what is set on it holds for all of them.</summary>
    public static Tween Sequence(params ReadOnlySpan<Tween> steps) => default;

    /// <summary>Ends all tweens with this target, owner or tag where they stand, or at their end; returns how many there were.</summary>
    public static int Kill(object targetOrOwnerOrTag, bool complete = false) => 0;

    public static void KillAll() { }

    /// <summary>Whether a tween with this target, owner or tag runs or waits for its start.</summary>
    public static bool IsPlaying(object targetOrOwnerOrTag) => false;

    internal static void Step() { }
}
