/*
 * Moves a battle camera frame by frame and checks where shakes and glides take it. The constructor
 * restarts the engine and puts a new camera at rest with hardly any damping, so that its distance
 * from rest is the noise of the shakes alone. The glide test sets a real damping time again.
 */
namespace ClientTests;

public class BattleCameraTests
{
    private static readonly Vector3 rest = new(10, 20, -1000);
    private readonly BattleCamera camera;

    public BattleCameraTests()
    {
        Engine.Restart(3);
        camera = new SceneObject("camera").Add<BattleCamera>();
        camera.InitPosition(rest);
        // So short that it is always where it wants to be.
        camera.smoothDampTime = 0.001f;
    }

    [Fact]
    public void ShakesAddUpAndLeaveTheCameraWhereItWas()
    {
        BattleCamera.Shake();
        camera.Add(100, 10, 0.5f, CameraShakeTarget.Position, BattleCamera.CameraShakeAmplitudeCurve.Constant);
        camera.Add(30, 10, 0.5f, CameraShakeTarget.Rotation, BattleCamera.CameraShakeAmplitudeCurve.Constant);
        // Copied because the camera drops shakes that have ended. Shake made the first and the two
        // Adds the others: 0 and 1 move the place, 2 turns the angles.
        var (shakes, farthest) = (camera.shakes.ToArray(), 0f);
        // 12 frames of 0.04 make 0.48 seconds, just inside the 0.5 that the added shakes last.
        for (var i = 0; i < 12; i++)
        {
            Engine.Frame(0.04f);
            var (place, angles) = (camera.sceneObject.position, camera.sceneObject.localAngles);
            Assert.Equal(0, (place - rest - shakes[0].noise - shakes[1].noise).length, 0.01f);
            Assert.Equal(0, (angles - shakes[2].noise).length, 0.01f);
            farthest = MathF.Max(farthest, (place - rest).length);
        }
        Assert.InRange(farthest, 10, 150);
        // Another 0.8 seconds take the added shakes well past their end.
        for (var i = 0; i < 20; i++) Engine.Frame(0.04f);
        Assert.Empty(camera.shakes);
        Assert.Equal(0, (camera.sceneObject.position - rest).length + camera.sceneObject.localAngles.length, 0.01f);
    }

    [Fact]
    public void ItGlidesToANewPlaceWithoutSwingingPastIt()
    {
        camera.smoothDampTime = 0.2f;
        camera.MovePosition(new Vector3(110, 20, 5));
        var x = rest.x;
        for (var i = 0; i < 40; i++)
        {
            Engine.Frame(0.02f);
            // Each x must lie between the last one and the target, which rules out both swinging
            // back and overshooting.
            Assert.InRange(camera.sceneObject.position.x, x, 110.001f);
            x = camera.sceneObject.position.x;
        }
        // The z of 5 that was asked for is ignored: the camera keeps its own depth of -1000.
        Assert.Equal(0, (camera.sceneObject.position - new Vector3(110, 20, -1000)).length, 0.5f);
    }
}
