namespace Game;

/// <summary>The place on the screen at which the guide points; it follows its target.</summary>
public sealed class KestUIGuideFocus
{
    /// <summary>How much of the width and height counts as the size: of a control, and of an object in the world.</summary>
    private const float rectShare = 0.8f, boundsShare = 0.5f;

    public readonly KestUIGuideInfoFocus? infoFocus;

    /// <summary>The middle, from the lower left corner of the screen.</summary>
    public Vector2 position;

    public Vector2 size;
    public Vector2 pointerOffset;

    /// <summary>The player may also drop what he drags on any other place in here; null where only the target counts.</summary>
    public SceneObject? choice;

    /// <summary>How far the last measuring came, for the log.</summary>
    private string marker = "";

    public KestUIGuideFocus(KestUIGuideInfoFocus? info = null)
    {
        infoFocus = info;
        if (info is null) return;
        pointerOffset = new Vector2(info.pointerOffsetX, info.pointerOffsetY);
        target = info.target == "" ? null : SceneObject.FindActive(info.target);
        isValid = info.target == "" || target != null;
        if (!isValid) KestLog.MWarning(nameof(KestUIGuideFocus), $"target is not found: {info.target}");
        UpdatePosition();
    }

    /// <summary>None for a fixed rectangle.</summary>
    public SceneObject? target { get; private set; }

    public bool isValid { get; private set; }

    public void Invalid() => isValid = false;

    public bool IsInFocus(Vector2 testPosition) => false;

    public void SetTarget(SceneObject? t)
    {
        isValid = t != null;
        if (isValid) target = t;
        else KestLog.Error("KestUIGuideFocus.SetTarget: target is null");
    }

    public void UpdatePosition()
    {
        if (!isValid || infoFocus is not { } info) return;
        marker = "0";
        try
        {
            if (target == null) PlaceFixed(info);
            else Measure(target, info);
        }
        catch (Exception error)
        {
            KestLog.Error($"KestUIGuideFocus.UpdatePosition error :{marker},ex={error.Message},target={target.Living()?.name ?? "null"}");
        }
    }

    private void PlaceFixed(KestUIGuideInfoFocus info)
    {
        marker = "1-1";
        var guide = KestUIGuide.instance!;
        var scaler = guide.sceneObject.Get<CanvasScaler>();
        if (guide.referenceResolution.x <= 0 && scaler != null && scaler.mode == CanvasScaler.Mode.ScaleWithScreenSize)
            guide.referenceResolution = scaler.referenceResolution;
        marker = "2-2";
        var reference = guide.referenceResolution.x > 0 ? guide.referenceResolution : Screen.size;
        var (scaleX, scaleY) = (Screen.width / reference.x, Screen.height / reference.y);
        position = new Vector2(info.x * scaleX, info.y * scaleY);
        size = new Vector2(info.w * scaleX, info.h * scaleY);
    }

    private void Measure(SceneObject target, KestUIGuideInfoFocus info)
    {
        marker = "3";
        if (target.uiRect.Living() is { } rect)
        {
            marker = "3-2";
            var box = rect.rect;
            Span(rect.ToScreen(new Vector2(box.xMin, box.yMin)), rect.ToScreen(new Vector2(box.xMax, box.yMax)), rectShare, info);
            return;
        }
        marker = "3-3-1";
        var bounds = target.Get<Collider>()?.bounds ?? new Bounds(target.position, default);
        var camera = Camera.main!;
        Span(camera.ToScreen(bounds.center - bounds.extents), camera.ToScreen(bounds.center + bounds.extents), boundsShare, info);
        position = camera.ToScreen(bounds.center);
    }

    private void Span(Vector2 corner, Vector2 opposite, float share, KestUIGuideInfoFocus info)
    {
        position = (corner + opposite) * 0.5f;
        var measured = new Vector2(MathF.Abs(opposite.x - corner.x), MathF.Abs(opposite.y - corner.y)) * share * info.scale;
        size = info.w > 0 && info.h > 0 ? new Vector2(info.w, info.h) : measured;
    }
}
