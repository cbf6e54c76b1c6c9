namespace Game;

/// <summary>How many frames a second are shown.</summary>
public enum DisplayFrameLevel
{
    High, Middle,
}
