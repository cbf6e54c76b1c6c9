namespace Orrery;

/// <summary>A cell of a <see cref="RecyclingList"/>, which shows one entry after another.</summary>
public sealed class RecyclingListItem : Component
{
    internal const int unused = -1;

    /// <summary>The entry that it shows now, counted from 0.</summary>
    public int index { get; internal set; } = unused;
}
