namespace Game;

/// <summary>An arrow from one centre of a chapter to another; a tap takes the camera there.</summary>
public sealed class QXWorldMapChapterSwitch : MapMarker
{
    private const int arrowCount = 3;
    private const float turnSpeed = 90;
    private const float slideTime = 1;

    [Authored] public SceneObject? from, to;
    [Authored] public SceneObject textLabel = null!;

    /// <summary>How far the label stands behind the arrow, and the arrow before its centre.</summary>
    [Authored] public float labelDistance = 450, arrowDistance = 2000;

    /// <summary>A camera that slides sideways in place of the map's own.</summary>
    [Authored] public Camera? curCamera;

    [Authored] public ParticleSystem? stationPS;

    /// <summary>The first children turn about their upright axes.</summary>
    [Authored] public bool isRotate = true;

    private SceneObject[] arrow = [];
    private float turn;

    protected override void OnCreate()
    {
        if (isRotate) arrow = [.. sceneObject.children.Take(arrowCount)];
    }

    protected override void OnStart()
    {
        var start = from!.position;
        sceneObject.angle = KestDir2D.DirToAngle(to!.position - start);
        sceneObject.position = start + sceneObject.up * arrowDistance;
        textLabel.position = start + sceneObject.up * (arrowDistance - labelDistance);
    }

    protected override void OnStep()
    {
        base.OnStep();
        turn = (turn + turnSpeed * Time.unscaledStep) % 360;
        foreach (var part in arrow) part.localAngles = new Vector3(0, turn, 0);
    }

    protected override void OnTap(Vector2 screenPoint)
    {
        if (stationPS != null && !stationPS.isEmitting) stationPS.Play();
        if (curCamera != null ? Slide(curCamera.sceneObject) : Jump()) QXAudioPlayer.PlayOneShot(QXAudio.UIButtonSwitchChapter);
    }

    private bool Jump() =>
        QXWorldMapCamera.current.Living() is { } camera && IsAway(camera.sceneObject) && camera.ChapterPosJump(to!.position);

    private bool Slide(SceneObject camera)
    {
        if (!IsAway(camera)) return false;
        Tweens.MoveX(camera, to!.position.x, slideTime);
        return true;
    }

    private bool IsAway(SceneObject camera) => Vector3.Distance(camera.position, to!.position) > 1;
}
