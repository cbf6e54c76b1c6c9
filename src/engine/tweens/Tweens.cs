namespace Orrery;

/// <summary>Runs all tweens and delayed calls.</summary>
public static class Tweens
{
    internal static void Step() { }
}
