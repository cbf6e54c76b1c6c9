namespace Game;

/// <summary>Why a buff ended.</summary>
public enum BuffCancelReason
{
    TimeUp,
    Dispel,
    Cancel,

    /// <summary>A stronger copy took its place.</summary>
    NewOne,

    /// <summary>The unit's list was cleared.</summary>
    Free,
}
