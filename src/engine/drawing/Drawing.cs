using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Orrery;

/// <summary>Draws the frame, if there is a window.</summary>
public static class Drawing
{
    internal static readonly StepList renderers = new(c => ref ((Renderer)c).drawSlot);

    private static readonly DrawOrder order = new();
    private static readonly QuadBatch batch = new();
    private static readonly QuadBatch targetBatch = new();
    private static readonly List<View> views = [];
    private static readonly View flat = new();
    private static readonly View cover = new();
    private static readonly List<Camera> cameras = [];
    private static int mark;

    static Drawing() => Engine.OnReset(renderers.Clear);

    /// <summary>What brings the frame to a window; none in tests and measurements.</summary>
    internal static GraphicsDevice? device { get; set; }

    internal static bool hasDevice => device is not null;

    /// <summary>What the last frame showed on the screen.</summary>
    internal static QuadBatch lastFrame => batch;

    /// <summary>Draw calls of the last frame.</summary>
    public static int callCount => batch.commands.Count;

    internal static void DrawFrame()
    {
        if (device is null)
        {
            // Else the places of what has gone would pile up.
            renderers.BeginFrame();
            return;
        }
        for (var i = 0; i < Camera.all.Count; i++)
            if (Camera.all[i].target != null) DrawTarget(Camera.all[i]);
        BuildFrame();
        device.DrawScreen(batch, cameras, views);
    }

    /// <summary>Collects all that the frame shows on the screen; also without a window, to measure it.</summary>
    public static void BuildFrame()
    {
        Atlas.Tidy();
        LargePictures.Tidy();
        PixelGarbage.Tidy();
        cameras.Clear();
        for (var i = 0; i < Camera.all.Count; i++)
            if (Camera.all[i].target == null) cameras.Add(Camera.all[i]);
        Build(batch, Screen.place);
    }

    /// <summary>Draws what one camera sees into its picture.</summary>
    internal static void DrawTarget(Camera camera)
    {
        if (device is null || camera.target == null) return;
        cameras.Clear();
        cameras.Add(camera);
        Build(targetBatch, new Rect(0, 0, camera.target.width, camera.target.height));
        device.ClearTarget(camera, views[0]);
        device.DrawTarget(targetBatch, camera.target);
    }

    /// <summary>A batch that only lays a picture over the given pixels.</summary>
    internal static QuadBatch Cover(Rect pixels, Texture picture, Material? material)
    {
        var size = new Vector2(picture.width, picture.height);
        cover.SetFlat(pixels, size);
        targetBatch.Clear();
        targetBatch.Begin(cover);
        targetBatch.PlaceInWorld();
        targetBatch.Use(picture, material);
        targetBatch.Add(new Rect(0, 0, size.x, size.y), Color.white);
        targetBatch.End();
        return targetBatch;
    }

    private static void Build(QuadBatch into, Rect picture)
    {
        Collect(into, picture);
        if (PictureWaits.Wait()) Collect(into, picture);
    }

    private static void Collect(QuadBatch into, Rect picture)
    {
        mark++;
        SetViews(picture);
        order.Clear();
        var all = renderers.members;
        foreach (var component in all)
            if (Unsafe.As<Renderer>(component!).isTree) ((TreeRenderer)component!).Collect(mark);
        var seen = CollectionsMarshal.AsSpan(views)[..cameras.Count];
        for (var i = 0; i < all.Length; i++) Enter(Unsafe.As<Renderer>(all[i]!), i, seen);
        order.Sort();

        into.Clear();
        var group = uint.MaxValue;
        foreach (ref readonly var entry in order.sorted)
        {
            if (entry.group != group)
            {
                group = entry.group;
                if ((SortingLayer)(group >> 16) > SortingLayer.Effect) into.EndWorld();
                into.Begin(ViewOf(group));
            }
            // One that failed for the first camera is no longer there for the second.
            if (all[entry.index] is { } component) Draw(Unsafe.As<Renderer>(component), into);
        }
        into.EndWorld();
        into.End();
    }

    /// <summary>Draws one thing. What can't be drawn is told once and switched off, and everything else goes on.</summary>
    internal static void Draw(ICanvasDrawable drawable, QuadBatch into)
    {
        try
        {
            drawable.Draw(into);
        }
        catch (Exception error)
        {
            var component = (Component)drawable;
            EngineLog.Exception(error, component);
            component.enabled = false;
        }
    }

    private static void SetViews(Rect picture)
    {
        while (views.Count < cameras.Count) views.Add(new View());
        for (var i = 0; i < cameras.Count; i++)
        {
            var part = cameras[i].viewport;
            var (x, y) = (picture.x + part.x * picture.width, picture.y + part.y * picture.height);
            views[i].Set(cameras[i], new Rect(x, y, part.width * picture.width, part.height * picture.height));
        }
        flat.SetFlat(picture, Screen.size);
    }

    /// <summary>Puts a renderer down once for each camera that sees it.</summary>
    private static void Enter(Renderer renderer, int index, ReadOnlySpan<View> seen)
    {
        if (renderer.canvasMark == mark) return;
        var target = renderer.sceneObject;
        var depth = target.worldMatrix.M43;
        var layer = (uint)renderer.sortingLayer << 16;
        if (renderer.isTree)
        {
            var own = ((TreeRenderer)renderer).drawingCamera;
            // Without a camera it lies on the screen, over whatever cameras draw in the same layer.
            var place = own == null ? (cameras is [{ target: null }, ..] or [] ? ushort.MaxValue : -1) : cameras.IndexOf(own);
            if (place >= 0) order.Add(layer | (uint)place, renderer.sortingOrder, depth, index);
            return;
        }
        for (var i = 0; i < seen.Length; i++)
            if ((seen[i].layerMask >> target.layer & 1) != 0) order.Add(layer | (uint)i, renderer.sortingOrder, depth, index);
    }

    private static View ViewOf(uint group) => (group & 0xFFFF) == ushort.MaxValue ? flat : views[(int)(group & 0xFFFF)];
}
