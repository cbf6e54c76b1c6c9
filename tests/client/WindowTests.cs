/*
 * Places coloured patches before a camera that clears to blue, runs Engine.Frame(0) and reads
 * single pixels back through OpenGL. Colours are compared as three hexadecimal digits, so 00F
 * mostly means bare background. The tests don't go through VirtualScreen.Show, which leaves nine
 * frames of ten undrawn, so the device stays set while they draw.
 */
using Silk.NET.OpenGL;
using Shader = Orrery.Shader;
using Texture = Orrery.Texture;

namespace ClientTests;

/// <summary>What really arrives in the pixels of a window.</summary>
public sealed class WindowTests : IDisposable
{
    private readonly VirtualScreen screen;
    private readonly GL gl;

    public WindowTests()
    {
        Engine.Restart();
        screen = new VirtualScreen();
        // Looked up only now, because OpenGL needs the context that the window brings.
        gl = GL.GetApi(name => SDL.SDL3.SDL_GL_GetProcAddress(name));
        var camera = new SceneObject("Camera") { localPosition = new Vector3(0, 0, -10) }.Add<Camera>();
        camera.clears = true;
        camera.clearColor = Color.blue;
        camera.layerMask = 1;
    }

    public void Dispose() => screen.Dispose();

    private static SpriteRenderer Patch(float x, float y, Color color)
    {
        var patch = new SceneObject("Patch") { localPosition = new Vector3(x, y) }.Add<SpriteRenderer>();
        patch.sprite = new Sprite(Texture.white);
        patch.size = new Vector2(200, 200);
        patch.color = color;
        return patch;
    }

    /// <summary>The colour at a place that is counted from the middle of the screen.</summary>
    private string At(float x, float y)
    {
        var pixel = Screen.place.center + new Vector2(x, y) * Screen.scale;
        Span<byte> parts = stackalloc byte[4];
        gl.ReadPixels((int)pixel.x, (int)pixel.y, 1, 1, PixelFormat.Rgba, PixelType.UnsignedByte, parts);
        // Rounds a byte to one hexadecimal digit, which hides small differences in blending: 102
        // gives 110 / 17 = 6, 153 gives 9 and 255 gives F.
        return string.Concat(parts[..3].ToArray().Select(part => $"{(part + 8) / 17:X}"));
    }

    [Fact]
    public void ColoursCoverOrAddAndTheSidesShowOnlyTheSurroundings()
    {
        // As in a window that is too high.
        Screen.Fit((int)Screen.place.width / 2, (int)Screen.place.height);
        // Red at 0.4 covers blue as 0.4 red and 0.6 blue, 609, while the additive one leaves blue
        // whole, 60F. The white patch reaches from 860 to 1060, but the screen ends between 910
        // and 1010 and must cut it.
        Patch(-300, 0, Color.red.WithAlpha(0.4f));
        Patch(300, 0, Color.red.WithAlpha(0.4f)).material = Material.additive;
        Patch(0, 960, Color.white);
        Engine.Frame(0);
        Assert.Equal(["609", "00F", "60F", "FFF", "000"], [At(-300, 0), At(0, 0), At(300, 0), At(0, 910), At(0, 1010)]);

        Screen.surroundings = Texture.FromPixels("Around", 1, 1, [Color.green]);
        Engine.Frame(0);
        Assert.Equal(["00F", "0F0"], [At(0, 0), At(0, 1010)]);
    }

    [Fact]
    public void FactorsOfAMaterialFadeAndBrightenWithinOneDrawCall()
    {
        var fx = Shader.FromText("Fx", "// factors: _Alpha=1 _Glow=1");
        var (changed, plain) = (new Material(fx), new Material(fx));
        // Glow doubles the red that alpha lets through, 0.4 * 2 = 0.8 or C, and blue keeps 0.6 or
        // 9. Differing factors must still share one draw call.
        changed.SetFloat("_Alpha", 0.4f);
        changed.SetFloat("_Glow", 2);
        Patch(-300, 0, Color.red).material = changed;
        Patch(0, 0, Color.green);
        Patch(300, 0, Color.red).material = plain;
        Engine.Frame(0);
        Assert.Equal(("C09", "F00", 1), (At(-300, 0), At(300, 0), Drawing.callCount));
    }

    [Fact]
    public void AVeryLargeLightSinksAsItsPictureSays()
    {
        var light = Patch(0, 0, Color.red);
        light.material = Material.additive;
        // The light reaches 400 from its middle: at 100, a quarter, it has 0.6 or 9, at 200, a
        // half, 0.2 or 3, and the point at about 424 gets none.
        light.sprite = new Sprite(Texture.white) { falloff = new Falloff(0.25f, 0.6f, 0.5f, 0.2f) };
        light.size = new Vector2(800, 800);
        Engine.Frame(0);
        Assert.Equal(["90F", "30F", "00F"], [At(0, 100), At(-200, 0), At(300, 300)]);
    }

    [Fact]
    public void ASlowBackgroundFollowsTheCameraAndShowsChangesSoon()
    {
        var sky = new SceneObject("Sky").Add<SlowBackground>();
        var star = Patch(-300, 0, Color.red);
        star.sceneObject.SetParent(sky.sceneObject);
        Patch(0, 0, Color.green);
        Engine.Frame(0);
        Assert.Equal(["F00", "0F0", "00F"], [At(-300, 0), At(0, 0), At(300, 0)]);

        // A view 1.5 times as high shows the star at -300 / 1.5 = -200.
        Camera.main!.halfHeight *= 1.5f;
        Engine.Frame(0);
        Assert.Equal(["F00", "0F0", "00F"], [At(-200, 0), At(0, 0), At(300, 0)]);

        Camera.main.halfHeight /= 1.5f;
        // This step moves the star in the picture from -300, 0 to -450, -800, and its old place
        // must be bare.
        Camera.main.sceneObject.position += new Vector3(150, 800, 0);
        Engine.Frame(0);
        Assert.Equal(["F00", "0F0", "00F"], [At(-450, -800), At(-150, -800), At(-300, 0)]);

        star.color = Color.white;
        for (var frame = 0; frame < 5; frame++) Engine.Frame(0);
        Assert.Equal("FFF", At(-450, -800));

        EngineObject.Destroy(sky.sceneObject);
        for (var frame = 0; frame < 2; frame++) Engine.Frame(0);
        Assert.Equal("00F", At(-450, -800));
    }

    [Fact]
    public void ACamerasPictureIsShownUprightAndAMaskCutsIt()
    {
        var camera = new SceneObject("Camera") { localPosition = new Vector3(0, 0, -10) }.Add<Camera>();
        camera.target = new RenderTexture(64, 64);
        camera.halfHeight = 100;
        camera.layerMask = 2;
        camera.clears = true;
        camera.clearColor = Color.red;
        // Fills the upper half of the small camera's view, so green above red proves the picture
        // upright. The last point checked lies inside the picture but outside the mask, which ends
        // at 100.
        Patch(0, 100, Color.green).sceneObject.layer = 1;
        var mask = new SceneObject("Mask", new SceneObject("Canvas").Add<Canvas>().sceneObject).Add<Mask>().sceneObject;
        var picture = new SceneObject("Picture", mask).Add<RawImage>();
        mask.uiRect!.size = new Vector2(200, 600);
        picture.uiRect.size = new Vector2(600, 600);
        picture.texture = camera.target;
        Engine.Frame(0);
        Assert.Equal(["0F0", "F00", "00F"], [At(0, 150), At(0, -150), At(200, 150)]);
    }

    [Theory]
    [InlineData(RTEffectType.Outterline, 400)]
    [InlineData(RTEffectType.Glow, 800)]
    public void AShapeIsBakedWithRoomAroundItAndLeftAsItWas(RTEffectType type, int size)
    {
        Content.OpenGame();
        var shape = Patch(300, 700, Color.green).sceneObject;
        shape.localAngle = 30;
        var (w, h) = (200f, 200f);
        var baked = RTEffectGenerator.Inst.Create(type, shape, ref w, ref h)!;
        Assert.Equal((size, size, new Vector3(300, 700), 30), (w, baked.height, shape.position, shape.localAngle));

        // Five times as large, with the right edge of the shape in the middle of the screen.
        var shown = Patch(-500, 0, Color.red);
        (shown.sprite, shown.size) = (new Sprite(baked), new Vector2(w, h) * 5);
        shown.material = new Material(Shader.Find("RTEffect/Render")!);
        Engine.Frame(0);
        // Enlarged five times, the shape's half width of 100 becomes 500 and ends at 0. At -400 a
        // glow is filled and an outline hollow, at 10 both show their rim, and 300 is past it.
        Assert.Equal(type == RTEffectType.Glow ? "F00" : "00F", At(-400, 0));
        Assert.NotEqual("00F", At(10, 0));
        Assert.Equal("00F", At(300, 0));
    }

    [Fact]
    public void EveryShaderOfTheGameCompiles()
    {
        Content.OpenGame();
        // A patch for each shader puts it to use in the frame; trouble may appear in the log or as
        // an OpenGL error, so both are checked.
        foreach (var shader in Assets.LoadAll<Shader>("Shader")) Patch(0, 0, Color.white).material = new Material(shader);
        Camera.main!.bloom = true;
        Engine.Frame(0);
        Assert.True(Drawing.callCount > 1);
        Assert.Empty(TestLog.TakeAll());
        Assert.Equal(GLEnum.NoError, gl.GetError());
    }
}
