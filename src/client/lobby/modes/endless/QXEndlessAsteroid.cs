/*
 * Moves one rock per call of Fly: it starts beyond the left edge with a random sprite, spin, speed
 * and slight vertical drift. OnStep then carries it until it is past the right edge, where it
 * hides and clears inFly, which tells a caller that it can be launched again.
 */
namespace Game;

/// <summary>A rock that tumbles across the endless page from left to right.</summary>
public sealed class QXEndlessAsteroid : Component
{
    private const float margin = 50;

    /// <summary>The sprites from this one on are small rocks, which fly fast.</summary>
    private const int firstSmallSprite = 5;

    [Authored] public KestCameraScreenAdjust? cameraScreen;
    [Authored] public Sprite[] sprites = [];

    public bool inFly;

    private float rotateSpeed;
    private Vector3 vec;
    private Vector3 orignPos;

    protected override void OnCreate() => sceneObject.SetActive(false);

    public void Fly()
    {
        // Only x is set. With a half width of 640 the rock starts at -690 and is done beyond 690.
        sceneObject.localPosition = orignPos = sceneObject.localPosition with { x = -margin - cameraScreen!.screenHalfWidth };
        sceneObject.SetActive(true);
        var look = LookRandom.Range(0, sprites.Length);
        var isSmall = look >= firstSmallSprite;
        sceneObject.Get<SpriteRenderer>()!.sprite = sprites[look];
        sceneObject.localAngle = LookRandom.Range(0, 360);
        rotateSpeed = isSmall ? LookRandom.Range(40, 60) : LookRandom.Range(10, 20);
        var speed = isSmall ? LookRandom.Range(60, 90) : LookRandom.Range(20, 40);
        var sinks = LookRandom.Range(0, 2) == 1;
        var drift = LookRandom.Range(2, 5);
        vec = new Vector3(speed, sinks ? -drift : drift);
        inFly = true;
    }

    protected override void OnStep()
    {
        sceneObject.localAngle -= rotateSpeed * Time.step;
        sceneObject.localPosition += vec * Time.step;
        if (sceneObject.localPosition.x <= cameraScreen!.screenHalfWidth + margin) return;
        inFly = false;
        // The next Fly takes its height from here, so without this step the drift of each flight
        // would add up.
        sceneObject.localPosition = orignPos;
        sceneObject.SetActive(false);
    }
}
