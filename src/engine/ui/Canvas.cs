namespace Orrery;

/// <summary>The top of a UI tree, or a part with its own place in the order of drawing; without a camera it fills the screen.</summary>
public sealed class Canvas : TreeRenderer
{
    private static readonly List<Canvas> atWork = [];

    static Canvas() => Engine.OnReset(atWork.Clear);

    /// <summary>The outermost canvas above this one, or itself.</summary>
    public Canvas root
    {
        get
        {
            var top = this;
            for (var above = sceneObject.parent; above is not null; above = above.parent)
                if (above.Get<Canvas>() is { } found) top = found;
            return top;
        }
    }

    /// <summary>Pixels of the screen for one of its units.</summary>
    internal float scale { get; private set; } = 1;

    // A part with its own place fades with what stands above it, but masks there don't cut it off, as lists that open over others need it.
    private protected override float alphaFromAbove => sceneObject.parent is { } above ? CanvasGroup.AlphaOf(above) : 1;

    public override Bounds bounds => new(sceneObject.ToWorld(sceneObject.uiRect!.rect.center), sceneObject.uiRect.size / 2);

    private protected override void OnCameraChange() => sceneObject.uiRect!.Forget();

    internal override void OnMade()
    {
        var isNew = sceneObject.uiRect is null;
        var rect = (UIRect)sceneObject.AddSilently(typeof(UIRect));
        if (isNew) rect.sizeDelta = Screen.size;
        rect.canvas = this;
        sortingLayer = SortingLayer.UI;
    }

    internal void SetScale(float value)
    {
        scale = value;
        sceneObject.localScale = new Vector3(value, value, 1);
        sceneObject.uiRect!.Forget();
    }

    protected override void OnEnable() => atWork.Add(this);
    protected override void OnDisable() => atWork.Remove(this);

    /// <summary>The camera that sees an object of the UI; none if it lies on the screen.</summary>
    internal static Camera? CameraOf(SceneObject target) => target.GetInParents<Canvas>() is { } canvas ? canvas.drawingCamera : null;

    /// <summary>Adds the canvases at work, the front-most first.</summary>
    internal static void GetFrontFirst(List<Canvas> into)
    {
        foreach (var canvas in atWork)
        {
            if (canvas.isDestroyed) continue;
            var place = into.Count;
            while (place > 0 && !IsInFront(into[place - 1], canvas)) place--;
            into.Insert(place, canvas);
        }
    }

    private static bool IsInFront(Canvas older, Canvas newer)
    {
        var difference = older.sortingLayer - newer.sortingLayer;
        if (difference == 0) difference = PlaceOf(older).CompareTo(PlaceOf(newer));
        if (difference == 0) difference = older.sortingOrder.CompareTo(newer.sortingOrder);
        if (difference == 0) difference = newer.sceneObject.position.z.CompareTo(older.sceneObject.position.z);
        return difference > 0;
    }

    private static int PlaceOf(Canvas canvas) => canvas.drawingCamera is { } camera ? camera.order : int.MaxValue;
}
