/*
 * Checks the count of long waits in a row that tells an unseen window. All calls within a test
 * feed the same counter, so each line goes on from the one before.
 */
namespace EngineTests;

public class SwapWaitsTests
{
    private readonly SwapWaits waits = new();

    private bool AreInVainAfter(int swaps, int milliseconds, bool hasFocus = false)
    {
        for (var i = 0; i < swaps; i++) waits.Count(TimeSpan.FromMilliseconds(milliseconds), hasFocus);
        return waits.areInVain;
    }

    [Fact]
    public void AWindowIsUnseenAfterTwentyLongWaitsInARow()
    {
        Assert.False(AreInVainAfter(19, 50));
        // One short wait sets the count back to zero, so 19 more are not enough and the 20th is.
        Assert.False(AreInVainAfter(1, 16));
        Assert.False(AreInVainAfter(19, 50));
        Assert.True(AreInVainAfter(1, 50));
    }

    [Fact]
    public void TheFirstShortWaitOrTheFocusEndsIt()
    {
        Assert.True(AreInVainAfter(100, 50));
        Assert.False(AreInVainAfter(1, 16));
        Assert.True(AreInVainAfter(20, 50));
        Assert.False(AreInVainAfter(20, 50, hasFocus: true));
    }
}
