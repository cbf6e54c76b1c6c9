namespace Orrery;

/// <summary>
/// Shows what stands below its object to the main camera as one picture behind everything else, which saves most of its pixels. Meanwhile
/// the next picture is painted, a part in each frame, so it suits a background that changes slowly.
/// </summary>
public sealed class SlowBackground : Component
{
    /// <summary>Only its own camera sees the objects of this layer.</summary>
    private const int layer = 29;

    /// <summary>So many frames paint a picture.</summary>
    private const int strips = 5;

    /// <summary>Pixels by which the pictures are larger than the view on each side, for a camera that moves.</summary>
    private const int margin = 40;

    private Camera painter = null!;
    private SpriteRenderer cloth = null!;

    /// <summary>The one that is shown, and the one that is being painted.</summary>
    private Sprite? shown, next;

    /// <summary>The size of the view in the window's pixels.</summary>
    private (int width, int height) size;

    /// <summary>Of the picture that is being painted: its middle, and the size of its pixels in the world.</summary>
    private (Vector3 middle, Vector2 pixel) aim;
    private int strip;

    protected override void OnCreate()
    {
        painter = NewRoot(nameof(painter)).Add<Camera>();
        painter.enabled = false;
        painter.layerMask = 1 << layer;
        painter.clears = true;
        cloth = NewRoot(nameof(cloth)).Add<SpriteRenderer>();
        cloth.sortingOrder = -100;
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
        if (SizeOf(camera) is var seen && seen != size) SetSize(seen);
        PaintStrip(camera);
        if (!Covers(camera)) PaintAll(camera);
    }

    // They stand outside of its object, and can outlive it.
    protected override void OnDestroy()
    {
        DestroyPictures();
        Destroy(painter.sceneObject);
        Destroy(cloth.sceneObject);
    }

    private static (int width, int height) SizeOf(Camera camera)
    {
        var (part, screen) = (camera.viewport, Screen.place);
        var pixels = PixelRect.Around(new Rect(screen.x + part.x * screen.width, screen.y + part.y * screen.height,
            part.width * screen.width, part.height * screen.height));
        return (Math.Max(1, pixels.width), Math.Max(1, pixels.height));
    }

    private void SetSize((int width, int height) wanted)
    {
        size = wanted;
        DestroyPictures();
        (shown, next) = (NewPicture(), NewPicture());
        (cloth.size, strip) = (default, 0);
    }

    private Sprite NewPicture()
    {
        var height = size.height + 2 * margin;
        // All strips have the same whole number of pixels.
        while (height % strips != 0) height += 2;
        return new Sprite(new RenderTexture(size.width + 2 * margin, height));
    }

    private void DestroyPictures()
    {
        Destroy(shown.Living()?.texture);
        Destroy(next.Living()?.texture);
    }

    private Vector2 PixelOf(Camera camera) => new Vector2(camera.halfHeight * camera.aspect / size.width, camera.halfHeight / size.height) * 2;

    private Vector2 SizeInWorld(Vector2 pixel) => new(next!.texture.width * pixel.x, next.texture.height * pixel.y);

    private bool Covers(Camera camera)
    {
        Vector2 way = camera.sceneObject.position - cloth.sceneObject.position;
        return MathF.Abs(way.x) + camera.halfHeight * camera.aspect <= cloth.size.x / 2
            && MathF.Abs(way.y) + camera.halfHeight <= cloth.size.y / 2;
    }

    private void PaintAll(Camera camera)
    {
        strip = 0;
        do PaintStrip(camera);
        while (strip > 0);
    }

    private void PaintStrip(Camera camera)
    {
        if (strip == 0) Aim(camera);
        var whole = SizeInWorld(aim.pixel);
        var up = ((strip + 0.5f) / strips - 0.5f) * whole.y;
        painter.target = (RenderTexture)next!.texture;
        painter.halfHeight = whole.y / strips / 2;
        painter.viewport = new Rect(0, (float)strip / strips, 1, 1f / strips);
        painter.sceneObject.position = aim.middle + new Vector3(0, up, -1000);
        painter.DrawNow();
        strip = (strip + 1) % strips;
        if (strip == 0) ShowNext(whole);
    }

    /// <summary>Takes the view for the next picture, and hides from the camera also what has come meanwhile.</summary>
    private void Aim(Camera camera)
    {
        var place = camera.sceneObject.position;
        aim = (new Vector3(place.x, place.y, sceneObject.position.z), PixelOf(camera));
        camera.layerMask &= ~(1 << layer);
        painter.clearColor = camera.clearColor;
        Hide(sceneObject);
    }

    private static void Hide(SceneObject target)
    {
        target.layer = layer;
        for (var i = 0; i < target.children.Count; i++) Hide(target.children[i]);
    }

    private void ShowNext(Vector2 whole)
    {
        (shown, next) = (next, shown);
        (cloth.sprite, cloth.size) = (shown, whole);
        cloth.sceneObject.position = aim.middle;
    }
}
