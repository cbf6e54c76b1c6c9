/*
 * Checks that truncation goes towards zero and stops at the limits of int, that rounding sends
 * halves to the even neighbour, and how numbers are written to and read from text.
 */
namespace ClientTests;

public class NumbersTests
{
    [Fact]
    public void NumbersFollowOneRule()
    {
        Assert.Equal([-2, 2, int.MinValue, int.MaxValue], new[] { -2.7f, 2.7f, float.PositiveInfinity, 3e9f }.Select(Numbers.Truncate));
        // As floats, 0.35 lies just below the half and 0.15 just above it; only 0.25 is an exact
        // half.
        Assert.Equal([0.2f, 0.3f, 0.2f], new[] { 0.25f, 0.35f, 0.15f }.Select(x => Numbers.Round(x, 1)));
        Assert.Equal([2, 4, -2], new[] { 2.5f, 3.5f, -2.5f }.Select(Numbers.Round));
        Assert.Equal("2.5 3 50.0% 1,235", Numbers.Format("{0} {1} {2:P1} {3:N0}", 2.5f, 3f, 0.5f, 1234.9));
        Assert.Equal((1.5f, 7f, 1234f), (Numbers.ReadFloat("1.5"), Numbers.ReadFloat("x", 7), Numbers.ReadFloat("1,234")));
    }
}
