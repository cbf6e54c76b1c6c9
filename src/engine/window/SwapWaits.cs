namespace Orrery;

/// <summary>
/// Tells by how long its swaps wait whether a window is unseen. Wayland doesn't say so, but nobody asks for the pictures of an unseen
/// window, and each swap waits for that until the window library gives up after 50 ms.
/// </summary>
internal sealed class SwapWaits
{
    private const int enough = 20;
    private static readonly TimeSpan almostWhole = TimeSpan.FromMilliseconds(45);
    private int inARow;

    internal bool areInVain => inARow >= enough;

    /// <summary>A window with the focus counts as seen.</summary>
    internal void Count(TimeSpan wait, bool hasFocus) => inARow = wait > almostWhole && !hasFocus ? inARow + 1 : 0;
}
