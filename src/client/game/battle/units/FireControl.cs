namespace Game;

/// <summary>The fire requests to a weapon.</summary>
public enum FireControl
{
    /// <summary>Keep firing.</summary>
    Hold,

    Once,

    /// <summary>Fire in this frame or not at all.</summary>
    OnceRightNow,

    Release,
}
