namespace Game;

/// <summary>The camera of a map, which the player drags along the route.</summary>
public sealed class QXWorldMapCamera : DraggedCamera
{
    private const float zoomTime = 1.5f;
    private const float flightTime = 2;

    /// <summary>The fields of view from which it zooms in when a chapter or the galaxy opens.</summary>
    private const float chapterFirstView = 80, worldFirstView = 90;

    /// <summary>For a jump along the route, in which the view widens for a moment.</summary>
    private const float jumpDelay = 0.125f, jumpTime = 0.75f, jumpZoomTime = 0.25f, jumpWidening = 20;

    /// <summary>Stored places below this one stand for none.</summary>
    private const float nowhere = -99999;

    /// <summary>Where the galaxy has the battles that belong to no chapter.</summary>
    private static readonly Vector2 otherModes = new(850, 5500);

    /// <summary>The field of view that it returns to; null while no move changes that.</summary>
    private float? restingView;

    static QXWorldMapCamera() => Engine.OnReset(() => current = null);

    public static QXWorldMapCamera? current { get; set; }

    /// <summary>Where it stands or is going.</summary>
    public float cameraPositionX { get; private set; }

    public float cameraPositionY { get; private set; }

    public void SetCurrent(float ignored) => current = this;
    public void SceneShowFirstGameRun() => current = this;

    protected override void OnCreate()
    {
        base.OnCreate();
        PutAt(new Vector2(0, worldYStart));
    }

    protected override void PutAt(Vector2 place)
    {
        (cameraPositionX, cameraPositionY) = (place.x, place.y);
        base.PutAt(place);
    }

    public void ResetPosition(int chapterId)
    {
        StopMoves();
        PutAt(Clamped(default));
        SaveCameraPos(chapterId);
    }

    public void SaveCameraPos(int chapter)
    {
        Preferences.SetFloat(KeyOf('X', chapter), cameraPositionX);
        Preferences.SetFloat(KeyOf('Y', chapter), cameraPositionY);
    }

    private static string KeyOf(char axis, int chapter) => $"QXWorldMapCamera_Position{axis}{Numbers.Text(chapter)}";

    /// <summary>Opens a chapter at a suggested place, or else near the one that was saved, and zooms in.</summary>
    public void ChapterFirstFocus(int chapter, bool useSuggestPosition, Vector3 posSuggestPosition)
    {
        TutorialLocal(chapter, useSuggestPosition, posSuggestPosition);
        ZoomIn(chapterFirstView);
    }

    /// <summary>The same without the zoom.</summary>
    public void TutorialLocal(int chapter, bool useSuggestPosition, Vector3 posSuggestPosition)
    {
        if (chapter <= 0) LeapTo(new Vector2(0, worldYStart));
        else LeapTo(Clamped(useSuggestPosition ? posSuggestPosition : CenterNear(Saved(chapter, posSuggestPosition))));
    }

    private Vector2 Saved(int chapter, Vector2 instead)
    {
        var x = Preferences.GetFloat(KeyOf('X', chapter));
        var y = Preferences.GetFloat(KeyOf('Y', chapter), worldYStart);
        return new Vector2(x < nowhere ? instead.x : x, y < nowhere ? instead.y : y);
    }

    private static Vector2 CenterNear(Vector2 place)
    {
        List<SceneObject> centers = [];
        SceneObject.FindByTag("ChapterCenter", centers);
        return centers.Select(center => (Vector2)center.position).DefaultIfEmpty(place).MinBy(center => (center - place).lengthSquared);
    }

    /// <summary>Opens the galaxy at the player's chapter, or flies to where the last battle was begun, and zooms in.</summary>
    public void WorldFirstFocus(BattleEnterInfo? enterInfo)
    {
        ZoomIn(worldFirstView);
        sceneObject.position = Vector3.zero;
        if (enterInfo is { mode: QXGameMode.Pirate or QXGameMode.Endless or QXGameMode.Movie })
            Smooth(FlyTo(otherModes, flightTime));
        else LeapTo(SceneObject.FindActive($"World/Chapter{QXWorldData.missionPass.GetChapter()}")?.position ?? default);
    }

    public void WorldPosJump(Vector3 pos) => ChapterPosJump(pos);

    /// <summary>Returns false while the camera is locked.</summary>
    public bool ChapterPosJump(Vector3 pos)
    {
        if (lockMove) return false;
        var view = BeginMove();
        FlyTo(pos, jumpTime).Delay(jumpDelay).Ease(Ease.Linear).OnDone(EndMove);
        Zoom(view, view + jumpWidening, jumpZoomTime);
        Zoom(view + jumpWidening, view, jumpZoomTime).Delay(jumpTime).OnDone(() => restingView = inSpecialMoving ? view : null);
        return true;
    }

    private void LeapTo(Vector2 place)
    {
        PutAt(place);
        sceneObject.position = CalcZ(place);
    }

    private Tween FlyTo(Vector2 place, float seconds)
    {
        (cameraPositionX, cameraPositionY) = (place.x, place.y);
        return Tweens.Move(sceneObject, CalcZ(place), seconds).Unscaled().Id(this);
    }

    private void ZoomIn(float from)
    {
        var view = BeginMove();
        camera.fieldOfView = from;
        Zoom(from, view, zoomTime).OnDone(() =>
        {
            restingView = null;
            EndMove();
        });
    }

    private Tween Zoom(float from, float to, float seconds) => Smooth(Tweens.Value(from, to, seconds, view => camera.fieldOfView = view));
    private Tween Smooth(Tween tween) => tween.Ease(Ease.InOutQuad).Unscaled().Id(this);

    /// <summary>Returns the field of view at which the move is to end.</summary>
    private float BeginMove()
    {
        StopMoves();
        lockMove = inSpecialMoving = true;
        restingView = camera.fieldOfView;
        return camera.fieldOfView;
    }

    protected override void StopMoves()
    {
        base.StopMoves();
        if (restingView is { } view) camera.fieldOfView = view;
        restingView = null;
    }
}
