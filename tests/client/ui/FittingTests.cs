/*
 * Checks how version numbers are ordered and how canvases and cameras adapt to the shape of the
 * screen. The cases share nothing but the engine, which restarts before each of them.
 */
namespace ClientTests;

public class FittingTests
{
    public FittingTests() => Engine.Restart();

    [Theory]
    [InlineData("1.2.10", "1.2.9", 1)]
    [InlineData("1.2b", "1.2.0", -1)]
    [InlineData("1.2.0b", "1.2.0a", 1)]
    [InlineData("1.2.0", "1.2.0a", -1)]
    [InlineData("1.2.0a2", "1.2.0a2", 0)]
    [InlineData("1.2.x-1", "1.0.0", -1)]
    [InlineData("99999999999.0.0", "1.0.0", -1)]
    public void VersionsAreCompared(string first, string second, int result)
    {
        // Check has to agree with Compare, being true for equal or higher. 99999999999 doesn't fit
        // into 32 bits and is expected to rank below 1.0.0.
        Assert.Equal(result, KestVersionNumber.Compare(first, second));
        Assert.Equal(result >= 0, KestVersionNumber.Check(first, second));
        Assert.All(TestLog.TakeErrors(), error => Assert.Contains("VersionNumberTool create", error));
    }

    [Theory]
    [InlineData(1.6f, 1)]
    [InlineData(1.78f, 0.75f)]
    [InlineData(2, 0.5f)]
    [InlineData(2.3f, 0)]
    public void TheShapeOfTheScreenChoosesWhatACanvasKeeps(float tallness, float match)
    {
        // The content isn't placed under the canvas, so Adjust has to reach the scaler without a
        // parent link. A match of 1 follows the height, 0 the width.
        var scaler = new SceneObject("canvas").Add<Canvas>().sceneObject.Add<CanvasScaler>();
        new SceneObject("content").Add<UIRect>().sceneObject.Add<KestUIScreenAdjust>().Adjust(new Rect(0, 0, 800, 800 * tallness));
        Assert.Equal(match, scaler.matchWidthOrHeight);
    }

    [Theory]
    [InlineData(64, 1792, 64, 2425 * 1920 / 1792f)]
    [InlineData(0, 1800, 0, 2425)]
    public void CamerasKeepTheScaleOfTheWorldOnScreensWithInsets(float y, float height, float viewY, float halfHeight)
    {
        var camera = new SceneObject("camera").Add<Camera>();
        var adjust = camera.sceneObject.Add<KestCameraScreenAdjust>();
        adjust.Adjust(new Rect(0, y, 1080, height));
        // With 64 units cut off below, the view starts at 64 / 1920 and the half height grows from
        // 2425 to about 2598.
        Assert.Equal((viewY / 1920, halfHeight), (camera.viewport.y, camera.halfHeight));
        Assert.Equal(camera.halfHeight * camera.aspect, adjust.screenHalfWidth, 1);
    }
}
