/*
 * Checks the global time scale and pause, headings and turning on the plane, 2D geometry, and the
 * texts made from amounts and colours. Expected values are worked out by hand from small figures.
 * The time scale and the frame length are static engine state, so the constructor restarts the
 * engine before each test.
 */
namespace ClientTests;

public class TimeAndPlaneTests
{
    public TimeAndPlaneTests() => Engine.Restart();

    [Fact]
    public void TheLatestSettingInForceDecidesTheSpeed()
    {
        KestTimeScaleManager.gameTimeScale = 1.5f;
        var fast = KestTimeScaleManager.Set(2);
        var stop = KestTimeScaleManager.Pause();
        KestTimeScaleManager.gameTimeScale = 3;
        // The result says whether the game's own speed is back, not whether the setting was found:
        // false here as the pause remains, true below although this setting is already gone.
        Assert.False(KestTimeScaleManager.Unset(fast));
        Assert.Equal(0, Time.scale);
        Assert.True(KestTimeScaleManager.Resume(stop));
        Assert.Equal(3, Time.scale);
        Assert.True(KestTimeScaleManager.Unset(fast));
        var pause = KestPauseManager.Pause();
        Assert.True(KestGlobal.pause);
        KestPauseManager.Resume(pause);
        Assert.False(KestGlobal.pause);
    }

    [Fact]
    public void HeadingsTurnCounterClockwiseFromUp()
    {
        Assert.Equal([0, 90, -90, 180], new Vector2[] { new(0, 1), new(-1, 0), new(1, 0), new(0, -1) }.Select(KestDir2D.DirToAngle));
        Assert.Equal(-90, KestDir2D.Angle(Vector2.up, Vector2.right), 4);
        Assert.True(KestDir2D.AtLeftOrRight(Vector2.up, Vector2.right));
        Assert.True(KestDir2D.IsSameDir(new Vector2(0.3f, 0.7f), new Vector2(3, 7)));
        // Components are rounded, so a direction is compared with itself at each whole degree to
        // show that rounding never makes it differ.
        Assert.All(Enumerable.Range(0, 360).Select(angle => KestDir2D.AngleToDir(angle)),
            dir => Assert.True(KestDir2D.IsSameDir(dir, dir)));
        // The distance is exactly 5 (3-4-5 triangle), so the limit itself does not count as less.
        Assert.False(KestDir2D.DistanceLessThan(Vector2.zero, new(3, 4), 5));
    }

    [Fact]
    public void TurningEndsExactlyAtTheTarget()
    {
        var angle = 350f;
        // The 20 are degrees for this call. Only 5 are missing from 350 to 355, and the angle
        // takes the target as written, -5, not 355.
        Assert.True(KestDir2D.RotateToAngle(-5, 20, ref angle));
        Assert.Equal(-5, angle);
        Engine.Frame(0.1f);
        // Here the speed is per second: 10 over a frame of 0.1 seconds turns 1 degree. At 100 the
        // step covers the 4 degrees left, yet true comes only with the call after.
        Assert.False(KestDir2D.RotateToDir(Vector2.up, ref angle, 10));
        Assert.Equal(-4, angle);
        Assert.False(KestDir2D.RotateToDir(Vector2.up, ref angle, 100));
        Assert.True(KestDir2D.RotateToDir(Vector2.up, ref angle, 100));
        var ship = new SceneObject("ship", new SceneObject("fleet") { angle = 30 }) { angle = -170 };
        // A heading of -170 equals 190, and the shorter way to 90 is clockwise. The 45 degrees
        // apply whole, not scaled by the frame, which gives 145.
        Assert.False(KestDir2D.RotateToDir2(new Vector2(-1, 0), 45, ship, out var isLeft));
        Assert.Equal((145f, false), (MathF.Round(ship.angle), isLeft));
        Assert.True(KestDir2D.RotateToDir(90f, ship, 10000));
    }

    [Fact]
    public void LinesRaysAndCirclesMeet()
    {
        Assert.Equal(1, KestMath2D.LineIntersection(new(0, 0), new(2, 2), new(0, 2), new(2, 0), out var point));
        Assert.Equal(new Vector2(1, 1), point);
        // -1 means that the lines meet outside the segments: (1, 1) ends the first one, but the
        // second starts at x = 2. 0 means parallel.
        Assert.Equal(-1, KestMath2D.LineIntersection(new(0, 0), new(1, 1), new(2, 0), new(3, -1), out point));
        Assert.Equal(new Vector2(1, 1), point);
        Assert.Equal(0, KestMath2D.LineIntersection(new(0, 0), new(1, 1), new(1, 0), new(2, 1), out _));
        // The circle only touches the ray, at (0, 5), and that counts as a hit.
        Assert.True(KestMath2D.RayIntersectionCircle(Vector2.zero, Vector2.up, new(2, 5), 2));
        Assert.False(KestMath2D.RayIntersectionCircle(Vector2.zero, Vector2.up, new(2, -5), 9));
        Assert.Equal(3, KestMath2D.DistancePointToLine(new(0, 3), new(9, 3), new(50, 0)), 4);
        foreach (var ray in KestMath2D.TangentLineToCircleThroughPoint(new(0, 5), 3, Vector2.zero))
            Assert.Equal(3, KestMath2D.DistancePointToLine(ray.origin, ray.origin + ray.direction, Vector2.zero), 4);
    }

    [Fact]
    public void AmountsAndColoursBecomeTexts()
    {
        // The unit is chosen before rounding to four significant digits, so 999999 becomes 1000K,
        // not 1M. K starts at 10000 and M at 10000000; negative amounts stay as they are.
        int[] amounts = [-20000, 9999, 10000, 123456, 999999, 9999999, 10000000, 123456789];
        Assert.Equal("-20000 9999 10K 123.5K 1000K 1E+04K 10M 123.5M",
            string.Join(" ", amounts.Select(a => new KestAmount(a).Abbreviate())));
        Assert.Equal("12/5", new KestAmount(12).Abbreviate().ToString(5));
        Assert.Equal("<color=grey>have $1,234 gold!</color>",
            new KestAmount(1234).ThousandSeparate().Prefix("$").Postfix("gold").TextFormat("have {0}{1}", "!").ErrorCheck(true).ToString());
        Assert.Equal(new Color(1, 0, 0, 128 / 255f), KestColor.HexStrToColor("FF000080"));
        // Without a fallback a leading '#' is not understood and gives clear; the form with a
        // fallback reads it, so blue is not used.
        Assert.Equal((Color.clear, Color.red, Color.red), (KestColor.HexStrToColor("#FF0000FF"), KestColor.HexStrToColor("x", Color.red),
            KestColor.HexStrToColor("#FF0000FF", Color.blue)));
        // Channels are clamped to 0..1 first: 7 becomes FF, -1 becomes 00, and 0.5 rounds up to
        // 80.
        Assert.Equal("#FF8000FF", KestColor.ColorToHexStr(new Color(7, 0.5f, -1, 1), true));
    }
}
