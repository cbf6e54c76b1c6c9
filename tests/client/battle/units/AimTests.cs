/*
 * Checks the point at which a gun must aim to hit a moving unit. ShootPointHit gets the gun, the
 * unit and the bullet's speed; it returns the meeting point, or the unit's present place if there
 * is none or the unit stands still.
 */
namespace ClientTests;

public class AimTests
{
    /// <summary>The gun stands in the origin; the unit begins at a place and flies up.</summary>
    [Theory]
    [InlineData(300, 0, 100, 400, true)]
    [InlineData(300, -200, 200, 200, true)]
    [InlineData(0, -300, 200, 200, true)]
    [InlineData(200, -400, 300, 200, true)]
    [InlineData(0, 300, 200, 200, false)]
    [InlineData(0, 300, 200, 100, false)]
    [InlineData(300, 0, 200, 100, false)]
    [InlineData(300, 0, 0, 400, false)]
    public void ABulletMeetsAMovingUnitIfItCan(float x, float y, float speed, float bulletSpeed, bool canMeet)
    {
        Engine.Restart();
        var gun = new SceneObject("gun");
        var unit = TestUnit.Make(1, x: x, y: y);
        unit.mainFrame = unit.sceneObject.Add<MainFrame>();
        unit.mainFrame.inMoving = true;
        unit.mainFrame.speed = speed;
        unit.mainFrame.velocity = new Vector3(0, speed);
        var hit = AttackUtils.ShootPointHit(gun, unit, bulletSpeed);
        // Bullet and unit must need the same time. From (300, -200) with both speeds 200 they meet
        // at (300, 125): the bullet flies 325 and the unit 325, each in 1.625 seconds. The
        // division by speed is why a unit of speed 0 belongs to the other branch.
        if (canMeet) Assert.Equal(hit.length / bulletSpeed, (hit.y - y) / speed, 0.001f);
        else Assert.Equal(new Vector3(x, y), hit);
        // The velocity stays set, so this shows that inMoving alone decides.
        unit.mainFrame.inMoving = false;
        Assert.Equal(new Vector3(x, y), AttackUtils.ShootPointHit(gun, unit, bulletSpeed));
    }
}
