namespace Orrery;

/// <summary>Keeps the second press of a double click from what the first one has brought under the pointer.</summary>
public static class DoubleClick
{
    /// <summary>A press that follows another one at its place within so many seconds belongs to it.</summary>
    public const float time = 0.35f;

    private const float reach = 40;

    private static readonly List<(SceneObject control, float since)> renewed = [];
    private static SceneObject? taker;
    private static Vector2 place;
    private static float pressed;

    static DoubleClick() => Engine.OnReset(() =>
    {
        renewed.Clear();
        taker = null;
        pressed = -time;
    });

    /// <summary>
    /// For a control that has changed its meaning: it takes presses without acting for a moment, as they are meant for what it was.
    /// </summary>
    public static void Renew(SceneObject control)
    {
        renewed.RemoveAll(other => other.control == control || !MayHaveBegun(other.since));
        renewed.Add((control, Time.unscaledNow));
    }

    /// <summary>For what needs no second press, such as the opening of a window: one that follows at the same place does nothing.</summary>
    public static void End() => taker = null;

    /// <summary>Whether a press would reach a control for which it isn't meant.</summary>
    internal static bool IsStray(SceneObject? target, Vector2 at)
    {
        if (target == null) return false;
        if (target != taker && MayHaveBegun(pressed) && Vector2.Distance(at, place) < reach) return true;
        foreach (var (control, since) in renewed)
            if (control == target && MayHaveBegun(since)) return true;
        return false;
    }

    internal static void Note(SceneObject? target, Vector2 at)
    {
        // A layer that swallows presses for a moment, such as a wait for the server, mustn't cost the control below the next one too.
        if (target != null) taker = target;
        (place, pressed) = (at, Time.unscaledNow);
    }

    /// <summary>Whether a press of this frame may belong to one at an earlier moment.</summary>
    public static bool MayHaveBegun(float moment)
    {
        // During a long frame it may have been pressed at the very beginning.
        var earliest = Time.unscaledNow - Time.unscaledStep;
        return earliest - moment < time;
    }
}
