namespace Orrery;

/// <summary>
/// Shows what stands below its object to the main camera as one picture behind everything else, which saves most of its pixels. A part of
/// the picture is renewed in each frame, so it suits a background that changes slowly.
/// </summary>
public sealed class SlowBackground : Component
{
    /// <summary>Only its own camera sees the objects of this layer.</summary>
    private const int layer = 29;

    /// <summary>So many frames renew the whole picture.</summary>
    private const int strips = 5;

    /// <summary>Pixels by which the picture is larger than the view on each side, for a camera that shakes.</summary>
    private const int margin = 40;

    private readonly Material still = new(Shader.Find("Still")!);
    private Camera painter = null!;
    private SpriteRenderer cloth = null!;
    private RenderTexture? picture;
    private int strip;

    /// <summary>The size of the view in the window's pixels, and of such a pixel in the world.</summary>
    private (int width, int height, Vector2 pixel) view;

    protected override void OnCreate()
    {
        painter = NewRoot(nameof(painter)).Add<Camera>();
        painter.enabled = false;
        painter.layerMask = 1 << layer;
        painter.clears = true;
        cloth = NewRoot(nameof(cloth)).Add<SpriteRenderer>();
        (cloth.sortingOrder, cloth.material) = (-100, still);
    }

    /// <summary>In the scene of the background, which isn't the active one while it is still loading.</summary>
    private SceneObject NewRoot(string name)
    {
        var root = new SceneObject(name);
        root.scene!.Release(root);
        sceneObject.scene!.Adopt(root);
        return root;
    }

    protected override void OnLateStep()
    {
        if (!Drawing.hasDevice || Camera.main is not { } camera) return;
        if (strip == 0) TakeFrom(camera);
        if (ViewOf(camera) is var seen && seen != view) Begin(camera, seen);
        else if (IsBeyond(camera.sceneObject.position)) PaintAll(camera);
        else Paint(strip);
        strip = (strip + 1) % strips;
    }

    // They stand outside of its object, and can outlive it.
    protected override void OnDestroy()
    {
        Destroy(picture);
        Destroy(painter.sceneObject);
        Destroy(cloth.sceneObject);
    }

    /// <summary>What has come meanwhile is hidden from the camera too.</summary>
    private void TakeFrom(Camera camera)
    {
        camera.layerMask &= ~(1 << layer);
        painter.clearColor = camera.clearColor;
        Hide(sceneObject);
    }

    private static void Hide(SceneObject target)
    {
        target.layer = layer;
        for (var i = 0; i < target.children.Count; i++) Hide(target.children[i]);
    }

    private static (int width, int height, Vector2 pixel) ViewOf(Camera camera)
    {
        var (part, screen) = (camera.viewport, Screen.place);
        var pixels = PixelRect.Around(new Rect(screen.x + part.x * screen.width, screen.y + part.y * screen.height,
            part.width * screen.width, part.height * screen.height));
        var (width, height) = (Math.Max(1, pixels.width), Math.Max(1, pixels.height));
        return (width, height, new Vector2(camera.halfHeight * camera.aspect / width, camera.halfHeight / height) * 2);
    }

    private bool IsBeyond(Vector2 place)
    {
        var way = place - (Vector2)cloth.sceneObject.position;
        return MathF.Abs(way.x) > margin * view.pixel.x || MathF.Abs(way.y) > margin * view.pixel.y;
    }

    private void Begin(Camera camera, (int width, int height, Vector2 pixel) seen)
    {
        view = seen;
        var (width, height) = (view.width + 2 * margin, view.height + 2 * margin);
        // All strips have the same whole number of pixels.
        while (height % strips != 0) height += 2;
        Destroy(picture);
        picture = new RenderTexture(width, height);
        cloth.sprite = new Sprite(picture);
        cloth.size = new Vector2(width * view.pixel.x, height * view.pixel.y);
        painter.target = picture;
        painter.halfHeight = cloth.size.y / strips / 2;
        PaintAll(camera);
    }

    private void PaintAll(Camera camera)
    {
        var place = camera.sceneObject.position;
        cloth.sceneObject.position = new Vector3(place.x, place.y, sceneObject.position.z);
        for (var i = 0; i < strips; i++) Paint(i);
    }

    private void Paint(int which)
    {
        var up = ((which + 0.5f) / strips - 0.5f) * cloth.size.y;
        painter.viewport = new Rect(0, (float)which / strips, 1, 1f / strips);
        painter.sceneObject.position = cloth.sceneObject.position + new Vector3(0, up, -1000);
        painter.DrawNow();
    }
}
