namespace Orrery;

/// <summary>Remembers which rectangles have to be laid out again before the next drawing.</summary>
internal static class UIChanges
{
    internal static void Layout(SceneObject container) { }

    internal static void Apply() { }
}
