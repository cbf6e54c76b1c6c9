namespace Orrery;

/// <summary>
/// Layouts that are to run in this frame. Whoever asks for a size earlier gets the right one,
/// but at the end of the frame the layout has the last word over places that were set by hand meanwhile.
/// </summary>
internal static class Layouts
{
    private static readonly List<UIRect> changed = [];

    static Layouts() => Engine.OnReset(changed.Clear);

    /// <summary>How many have run because something had changed.</summary>
    internal static int runs { get; private set; }

    internal static void Add(UIRect rect) => changed.Add(rect);

    internal static void Apply()
    {
        foreach (var rect in changed) rect.LayOutAgain();
        runs += changed.Count;
        changed.Clear();
    }
}
