/*
 * Builds small scenes and checks the frame that Drawing.BuildFrame makes of them: the order of the
 * quads, the number of draw calls, what each camera sees and which texture page a picture lies on.
 * The engine's state is static, so the constructor restarts it and adds a camera before each test.
 * Most tests place renderers with Make, which uses one number as name, x position and identity,
 * and Drawn turns the frame's index buffer back into those numbers. Tests of batches and pages
 * read Drawing.callCount or ShownPage instead, and those about memory also move the clock by hand.
 */
namespace EngineTests;

public class DrawingTests
{
    private readonly Camera camera;

    /// <summary>
    /// xUnit makes a new instance for each test, so this runs before each of them. The camera has
    /// to come after the restart to belong to the fresh scene.
    /// </summary>
    public DrawingTests()
    {
        Engine.Restart();
        camera = new SceneObject("Camera").Add<Camera>();
    }

    /// <summary>
    /// Twenty pictures of 30 by 30 pixels (900 colours each) that the tests share, so that
    /// neighbouring renderers show different textures.
    /// </summary>
    private static readonly Sprite[] sprites =
        [.. Enumerable.Range(0, 20).Select(i => new Sprite(Texture.FromPixels($"{i}", 30, 30, new Color[900])))];

    /// <summary>
    /// The x must differ between things a test wants to tell apart, as Drawn reports nothing else.
    /// Pictures repeat after 20, so 1 and 21 look alike, and Math.Abs keeps the index valid for a
    /// negative x.
    /// </summary>
    private static SpriteRenderer Make(int x, SortingLayer layer = default, int order = 0, float depth = 0, SceneObject? parent = null)
    {
        var made = new SceneObject($"{x}", parent).Add<SpriteRenderer>();
        made.sceneObject.position = new Vector3(x, 0, depth);
        made.sprite = sprites[Math.Abs(x) % 20];
        made.sortingLayer = layer;
        made.sortingOrder = order;
        return made;
    }

    /// <summary>Where the quads of the frame lie, in the order in which they are drawn.</summary>
    private static int[] Drawn()
    {
        Drawing.BuildFrame();
        var frame = Drawing.lastFrame;
        // A quad takes six indices, and its first and third point to corners on opposite sides.
        // The mean of their x is the centre, which is the number given to Make whatever the width;
        // rounding removes the float error.
        return [.. frame.indices.Take(frame.indexCount).Chunk(6)
            .Select(quad => (int)MathF.Round((frame.vertices[quad[0]].x + frame.vertices[quad[2]].x) / 2))];
    }

    [Fact]
    public void ThingsAreDrawnByLayerOrderDepthAndAge()
    {
        Make(1, SortingLayer.UIInGame);
        Make(2, SortingLayer.Unit, order: 999_900);
        Make(3, SortingLayer.Unit, order: -5, depth: -9);
        Make(4, SortingLayer.Unit, depth: -1.5f);
        Make(5, SortingLayer.Unit, depth: 0);
        Make(6, SortingLayer.Unit, depth: 100);
        Make(7, SortingLayer.Unit, depth: -1.5f);
        Make(8, SortingLayer.Effect, order: int.MinValue);
        Make(9);
        // The layer decides first: 9 has the default one, and 8 follows all of Unit in spite of
        // the lowest possible order. Within Unit the order comes next, so 3 (-5) leads though it
        // is nearest, and 2 (999,900) ends. At order 0 the farther is drawn first: 6 at 100, 5 at
        // 0, then 4 and 7, which tie at -1.5 and go by age.
        Assert.Equal([9, 3, 6, 5, 4, 7, 2, 8, 1], Drawn());
    }

    [Fact]
    public void EachCameraDrawsItsOwnLayersInItsTurn()
    {
        var second = new SceneObject("Camera").Add<Camera>();
        second.order = -1;
        second.layerMask = 1 << 3;
        // Masks hold one bit for each layer: bits 3 and 0 here, so this camera sees layers 3 and 0
        // while the second sees only 3.
        camera.layerMask = 1 << 3 | 1;
        Make(1);
        Make(2).sceneObject.layer = 3;
        Make(3).sceneObject.layer = 4;
        Make(4, SortingLayer.Unit).enabled = false;
        // The second camera has the lower order and draws 2 first; then the main one draws 1 and
        // 2. Number 3 is on layer 4, which neither mask holds, and 4 is disabled.
        Assert.Equal([2, 1, 2], Drawn());
        EngineObject.Destroy(second);
        // No engine frame has run since Destroy, so this also shows that a destroyed camera stops
        // drawing at once.
        Assert.Equal([1, 2], Drawn());
    }

    [Fact]
    public void ACanvasDrawsItsTreeAsOneEntry()
    {
        Make(1, SortingLayer.UI, order: 2);
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        canvas.sortingLayer = SortingLayer.UI;
        canvas.sortingOrder = 1;
        canvas.camera = camera;
        Make(2, SortingLayer.Guide, parent: canvas.sceneObject);
        // The argument is evaluated first, so 4 is made before 3 and becomes its parent.
        Make(3, order: -7, parent: Make(4, parent: canvas.sceneObject).sceneObject);
        Make(5, SortingLayer.UI);
        // The canvas stands at order 1, between 5 (order 0) and 1 (order 2). Inside it only the
        // tree counts: parent before child and sibling by sibling, so neither the Guide layer of 2
        // nor the -7 of 3 moves them.
        Assert.Equal([5, 2, 4, 3, 1], Drawn());
    }

    [Fact]
    public void OnlyAnotherPageShaderOrClipBreaksABatch()
    {
        // Mixes additive and plain materials over 20 pictures; together with the text below, all
        // of it still has to fit into one call.
        for (var i = 0; i < 200; i++) Make(i).material = i % 4 == 0 ? Material.additive : null;
        var text = new SceneObject("Text").Add<TextMesh>();
        text.text = "Fleet 舰队";
        Drawing.BuildFrame();
        Assert.Equal(1, Drawing.callCount);

        Make(300, order: 1).sprite = new Sprite(Texture.FromPixels("Large", 1500, 8, new Color[12000]));
        Make(301, order: 2).material = new Material(Shader.FromText("Other", "uniform float _A = 1.0;\nvec4 Shade() { return color; }"));
        Make(302, order: 3);
        Drawing.BuildFrame();
        // The orders 1 to 3 force a sequence: the old batch, the large picture on another page,
        // the other shader, and 302. The last could share the first batch by its looks, but
        // joining it would break the order, hence 4.
        Assert.Equal(4, Drawing.callCount);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 2)]
    public void OnlyMaterialsWithOtherValuesBreakABatch(float value, int calls)
    {
        var first = new Material(Shader.FromText("Flame", "uniform float _A = 1.0;\nvec4 Shade() { return color * _A; }"));
        var second = new Material(first);
        // The shader's default for _A is 1, so setting 1 leaves two separate materials with equal
        // values, which share a call, while 2 splits them.
        second.SetFloat("_A", value);
        Make(1).material = first;
        Make(2).material = second;
        Drawing.BuildFrame();
        Assert.Equal(calls, Drawing.callCount);
    }

    [Fact]
    public void PicturesFillAPageWithoutCoveringEachOther()
    {
        var page = new Page(200, 200, PageKind.Shared);
        // The fixed seed gives the same sizes in each run; Next excludes its upper bound, so sides
        // go from 2 to 39.
        var random = new Random(1);
        var covered = new HashSet<(int, int)>();
        var (width, height) = (30, 50);
        while (page.TryPlace(width, height, out var left, out var top))
        {
            // Add returns false for a pixel that is already taken, so one assertion catches both
            // an overlap and a picture that passes the right or bottom edge.
            for (var x = left; x < left + width; x++)
                for (var y = top; y < top + height; y++) Assert.True(x < 200 && y < 200 && covered.Add((x, y)));
            (width, height) = (random.Next(2, 40), random.Next(2, 40));
        }
        // The loop ends with the first picture that finds no place. By then at least 30,000 of the
        // 40,000 pixels must be in use.
        Assert.InRange(covered.Count, 0.75 * 200 * 200, 200 * 200);
    }

    [Fact]
    public void ATextThatFillsTheViewManyTimesOverIsDrawn()
    {
        var text = new SceneObject("Text").Add<TextMesh>();
        text.text = "舰";
        text.characterSize = 1_000_000;
        Drawing.BuildFrame();
        Assert.Equal(1, Drawing.callCount);
    }

    [Fact]
    public void WhatLiesOutsideIsLeftOut()
    {
        // The viewport is given in parts of the screen, here 1080 by 1920: it starts at 240 and is
        // 1680 high, so its centre lies at y = 240 + 840 = 1080. With 100 units for 840 pixels,
        // half the width covers about 64 units, which leaves 140 outside.
        camera.viewport = new Rect(0, 0.125f, 1, 0.875f);
        camera.halfHeight = 100;
        Make(0);
        Make(140);
        Make(999_999);
        Assert.Equal([0], Drawn());
        Assert.Equal(new Vector3(540, 1080), camera.ToScreen(Vector3.zero));
        Assert.Equal(new Vector3(0, 100), camera.ToWorld(new Vector3(540, 1920)));
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 0)]
    [InlineData(false, 30)]
    public void PointsOfTheScreenLieWhereThingsAreDrawn(bool orthographic, float turn)
    {
        camera.sceneObject.position = new Vector3(50, -20, -1000);
        camera.sceneObject.localAngles = new Vector3(0, 0, turn);
        camera.orthographic = orthographic;
        camera.viewport = new Rect(0.25f, 0.5f, 0.5f, 0.5f);
        Make(100, depth: 200);
        Drawing.BuildFrame();
        var (frame, view) = (Drawing.lastFrame, Drawing.lastFrame.commands[0].view);
        var corner = new Vector3(frame.vertices[2].x, frame.vertices[2].y, frame.vertices[2].z);
        // Projects a drawn corner by hand, as the graphics card would. Divided by W, x and y go
        // from -1 to 1 across the viewport, and ToScreen has to give the same pixel.
        var p = System.Numerics.Vector4.Transform(new System.Numerics.Vector4(corner.x, corner.y, corner.z, 1), view.matrix);
        var seen = camera.ToScreen(corner);
        Assert.Equal(view.pixels.center.x + p.X / p.W * view.pixels.width / 2, seen.x, 0.01f);
        Assert.Equal(view.pixels.center.y + p.Y / p.W * view.pixels.height / 2, seen.y, 0.01f);
        Assert.InRange(p.Z / p.W, 0, 1);
        // In perspective a pixel stands for a whole ray, so this round trip works only because the
        // result of ToScreen carries the depth along.
        Assert.True(Vector3.Distance(corner, camera.ToWorld(seen)) < 0.01f);
        // One unit upwards in the world measures the scale at this depth. The distance is taken,
        // not the difference in y, because a turned camera shows the step aslant.
        var oneFurther = camera.ToScreen(corner + new Vector3(0, 1));
        Assert.Equal(Vector3.Distance(seen, oneFurther) * Screen.scale, view.PixelsPerUnit(corner.z), 0.001f);
    }

    /// <summary>
    /// The camera stands at z = -1000. An x of 600 is out of view at distance 1000 but inside at
    /// 3000, where the view is three times as wide; depth -1100 lies behind the camera.
    /// </summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(600, 0, false)]
    [InlineData(600, 2000, true)]
    [InlineData(0, -1100, false)]
    public void ACameraWithPerspectiveDrawsOnlyWhatItCanSee(int x, int depth, bool isSeen)
    {
        camera.orthographic = false;
        camera.sceneObject.position = new Vector3(0, 0, -1000);
        Make(x, depth: depth);
        Assert.Equal(isSeen, Drawn().Length == 1);
    }

    [Theory]
    [InlineData(1.0005f)]
    [InlineData(1.02f)]
    public void AGrowingTextNeedsNewPicturesOnlyNowAndThen(float growth)
    {
        var text = new SceneObject("Text").Add<TextMesh>();
        text.text = "M";
        HashSet<(float, float)> pictures = [];
        for (var i = 0; i < 50; i++)
        {
            text.sceneObject.localScale *= growth;
            Drawing.BuildFrame();
            var corner = Drawing.lastFrame.vertices[0];
            // The texture coordinates of the first corner tell which picture of the letter is in
            // use. Fifty frames of growth, by 1.02 to about 2.7 times the size, may use five at
            // most.
            pictures.Add((corner.u, corner.v));
        }
        Assert.InRange(pictures.Count, 1, 5);
    }

    [Theory]
    [InlineData(1500, true, true)]
    [InlineData(1500, false, false)]
    [InlineData(600, false, true)]
    public void OnlyABackdropThatIsOutOfSightLeavesTheMemory(int size, bool isSeen, bool isKept)
    {
        var picture = Make(0);
        picture.sprite = new Sprite(Texture.FromPixels("Sky", size, size, new Color[size * size]));
        var first = ShownPage();
        picture.enabled = isSeen;
        Time.Advance(LargePictures.secondsKept / 2);
        // A visible picture is shown again here, so at the next build its last showing is only
        // half the span plus a second ago. A hidden one has then been unseen for longer than
        // secondsKept, which costs the picture of 1500 its page but not the one of 600.
        Drawing.BuildFrame();
        Time.Advance(LargePictures.secondsKept / 2 + 1);
        Drawing.BuildFrame();
        picture.enabled = true;
        Assert.Equal(isKept, ShownPage() == first);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ANewSceneLetsGoOfWhatOnlyTheOldOneHasShown(bool isShownAgain)
    {
        var picture = Make(0);
        picture.sprite = new Sprite(Texture.FromPixels("Station", 600, 600, new Color[600 * 600]));
        var first = ShownPage();
        Time.Advance(0.1f);
        // What is drawn after this call outlives ReleaseHidden; what was last drawn before it is
        // let go. The clock moves in between, so the showings have different times.
        LargePictures.Outdate();
        picture.enabled = isShownAgain;
        Drawing.BuildFrame();
        Time.Advance(0.1f);
        Drawing.BuildFrame();
        LargePictures.ReleaseHidden();
        picture.enabled = true;
        Assert.Equal(isShownAgain, ShownPage() == first);
    }

    /// <summary>
    /// Builds a frame and returns the page of its one command; Single throws if there are more, so
    /// nothing else may be in view. A picture that was released comes back on another page, which
    /// is what callers compare.
    /// </summary>
    private static Page ShownPage()
    {
        Drawing.BuildFrame();
        return Drawing.lastFrame.commands.Single().page;
    }
}
