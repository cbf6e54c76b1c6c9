namespace Orrery;

/// <summary>Turns what the pointer did since the last frame into events on objects.</summary>
public static class PointerEvents
{
    internal static void Step() { }
}
