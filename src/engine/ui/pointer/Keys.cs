namespace Orrery;

/// <summary>The keyboard in this frame.</summary>
public static class Keys
{
    /// <summary>Pressed in this frame.</summary>
    public static bool Pressed(Key key) => false;

    public static bool Held(Key key) => false;

    /// <summary>Released in this frame.</summary>
    public static bool Released(Key key) => false;

    /// <summary>What was written in this frame.</summary>
    public static string text => "";
}
