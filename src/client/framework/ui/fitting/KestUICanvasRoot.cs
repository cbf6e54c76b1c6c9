namespace Game;

/// <summary>Remembers how large the whole user interface is.</summary>
public sealed class KestUICanvasRoot : Component
{
    [Authored] public UIRect? rt;

    private Vector2 sizeRect;

    static KestUICanvasRoot() => Engine.OnReset(() => instance = null);

    /// <summary>The last one that was created.</summary>
    public static KestUICanvasRoot? instance { get; private set; }

    public static Vector2 SizeDelta() => instance!.sizeRect;

    protected override void OnCreate()
    {
        instance = this;
        if (rt == null) rt = sceneObject.uiRect;
        sizeRect = rt!.size;
    }
}
