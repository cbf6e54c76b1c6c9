namespace Orrery;

/// <summary>Finds which colliders meet, and answers queries about the space.</summary>
public static class Contacts
{
    /// <summary>The mask that takes in every layer.</summary>
    public const int allLayers = ~0;

    /// <summary>Says whether colliders on two layers notice each other; at first no layers do.</summary>
    public static void SetMeeting(int layerA, int layerB, bool meet) { }

    public static bool Meet(int layerA, int layerB) => false;

    /// <summary>Fills the buffer with what a ray runs into, nearest first, and returns how many there are.</summary>
    public static int Ray(Vector2 from, Vector2 direction, float length, int mask, Span<Hit> into) => 0;

    /// <summary>Fills the buffer with all colliders around a point, in the order in which they were enabled.</summary>
    public static int Point(Vector2 at, int mask, Span<Hit> into) => 0;

    /// <summary>Fills the buffer with all colliders that a circle touches, in the order in which they were enabled.</summary>
    public static int Circle(Vector2 center, float radius, int mask, Span<Hit> into) => 0;

    /// <summary>Fills the buffer with all colliders that a turned box touches, in the order in which they were enabled.</summary>
    public static int Box(Vector2 center, Vector2 size, float angle, int mask, Span<Hit> into) => 0;

    internal static void Step() { }
}
