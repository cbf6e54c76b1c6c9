namespace Game;

/// <summary>Fits the content of a canvas into the safe part of the screen.</summary>
public sealed class KestUIScreenAdjust : Component
{
    /// <summary>Lets the shape of the screen choose whether the canvas keeps its width or its height.</summary>
    [Authored] public bool adjustMatch = true;

    [Authored] public float matchWidthOrHeight = 0.5f;
    [Authored] public CanvasScaler? canvasScaler;

    protected override void OnCreate()
    {
        if (canvasScaler == null) canvasScaler = sceneObject.parent.Living()?.Get<CanvasScaler>() ?? FirstOfScene();
    }

    private CanvasScaler? FirstOfScene() =>
        sceneObject.scene!.roots.Select(root => root.GetInChildren<CanvasScaler>(inactive: true)).FirstOrDefault(found => found != null);

    protected override void OnStart() => Adjust(Screen.safeArea);

    private float MatchFor(float tallness) => tallness switch
    {
        <= 1.61f => 1,
        <= 1.7877778f => 0.75f,
        > 2.2231481f => 0,
        _ => matchWidthOrHeight,
    };

    internal void Adjust(Rect safe)
    {
        if (canvasScaler != null) canvasScaler.matchWidthOrHeight = adjustMatch ? MatchFor(safe.height / safe.width) : matchWidthOrHeight;
        var covered = Screen.size - new Vector2(safe.width, safe.height);
        var part = covered.x < 1 && covered.y < 1 ? new Rect(0, 0, 1, 1) : SafeView.Share(safe);
        var rect = sceneObject.uiRect!;
        rect.Fill();
        (rect.anchorMin, rect.anchorMax) = (new Vector2(part.xMin, part.yMin), new Vector2(part.xMax, part.yMax));
    }
}
