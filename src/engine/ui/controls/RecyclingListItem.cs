namespace Orrery;

/// <summary>A cell of a <see cref="RecyclingList"/>, which shows one entry after another.</summary>
public sealed class RecyclingListItem : Component
{
    internal const int unused = -1;

    /// <summary>The entry that it shows now, counted from 0.</summary>
    public int index { get; internal set; } = unused;

    /// <summary>Free for the owner of the list, to mark cells whose listeners it has set.</summary>
    public bool isPrepared { get; set; }
}
