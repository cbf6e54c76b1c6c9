/*
 * Renders an object's shape and works it into an outline or glow texture, which the caller then
 * owns and has to destroy. Create enlarges the size, lets DrawShape put the object before the
 * camera for a single shot, and hands that shot with two scratch pictures to Outline or Glow,
 * which both build on Blur and Pass. Inst makes the instance when none is living. Its camera and
 * materials serve every bake, so a value such as _Offset holds only until the next pass sets it.
 */
namespace Game;

/// <summary>Bakes the outline or the glow of an object into a picture, with a camera far from all else.</summary>
public sealed class RTEffectGenerator : Component
{
    private const int outlinePasses = 5;
    private const float outlineSpread = 0.5f;
    private const int glowPasses = 8;
    private const float glowSpread = 4;

    private static RTEffectGenerator? m_Instance;

    private readonly Material m_SolidMat = MaterialOf("Solid");
    private readonly Material m_ShapeBlurMaterial = MaterialOf("ShapeBlur");
    private readonly Material m_BlurMaterial = MaterialOf("Blur");
    private readonly Material m_CutoffMaterial = MaterialOf("CutoffBody");
    private readonly Material m_CompositeMaterial = MaterialOf("Composer");
    private Camera camera = null!;

    static RTEffectGenerator() => Engine.OnReset(() => m_Instance = null);

    public static RTEffectGenerator Inst => m_Instance.Living() ?? new SceneObject("RTCamera").Add<RTEffectGenerator>();

    internal static Material MaterialOf(string shader) => new(Shader.Find($"RTEffect/{shader}")!);

    protected override void OnCreate()
    {
        m_Instance = this;
        sceneObject.position = new Vector3(99999, 99999, -10);
        camera = sceneObject.GetOrAdd<Camera>();
        // Disabled, so that it draws when DrawShape calls DrawNow and not in each frame.
        camera.enabled = false;
        camera.clears = true;
        camera.far = 1000;
        camera.replacement = m_SolidMat;
    }

    protected override void OnDestroy()
    {
        foreach (var material in new[] { m_SolidMat, m_ShapeBlurMaterial, m_BlurMaterial, m_CutoffMaterial, m_CompositeMaterial })
            Destroy(material);
    }

    /// <summary>Takes the size of the target, and hands back that of the picture, which has room around it.</summary>
    public RenderTexture? Create(RTEffectType type, SceneObject target, ref float w, ref float h)
    {
        // An undefined type leaves w and h as they came.
        if (!Enum.IsDefined(type)) return null;
        var room = type == RTEffectType.Glow ? 4 : 2;
        (w, h) = (w * room, h * room);
        // One unit of length becomes one pixel: an outline for 100 by 60 gets a picture of 200 by
        // 120 and a half height of 60, a glow one of 400 by 240 and a half height of 120.
        var picture = NewPicture(w, h);
        DrawShape(target, picture, h / 2);
        var (a, b) = (NewPicture(w, h), NewPicture(w, h));
        a.Fill(picture);
        if (type == RTEffectType.Glow) Glow(picture, a, b);
        else Outline(picture, a, b);
        Destroy(a);
        Destroy(b);
        return picture;
    }

    private static RenderTexture NewPicture(float w, float h) => new(Math.Max(1, (int)w), Math.Max(1, (int)h)) { hasOneChannel = true };

    private void DrawShape(SceneObject target, RenderTexture picture, float halfHeight)
    {
        // Local values come back exactly; those of the world would lose digits on the way.
        var position = target.localPosition;
        var angles = target.localAngles;
        var scale = target.localScale;
        // The cast drops the camera's z of -10, so the object does not lie in the camera's own
        // plane.
        target.position = (Vector2)sceneObject.position;
        target.angles = Vector3.zero;
        target.localScale = Vector3.one;
        camera.target = picture;
        camera.halfHeight = halfHeight;
        camera.DrawNow();
        camera.target = null;
        target.localPosition = position;
        target.localAngles = angles;
        target.localScale = scale;
    }

    private void Outline(RenderTexture picture, RenderTexture a, RenderTexture b)
    {
        var widened = Blur(a, b, m_ShapeBlurMaterial, outlinePasses, outlineSpread);
        // The picture still holds the sharp shape here; the next Fill overwrites it, so these two
        // steps cannot change places.
        widened.Fill(picture, m_CutoffMaterial);
        picture.Fill(widened, m_CompositeMaterial);
    }

    /// <summary>
    /// The closing pass writes straight over the shape in the picture, with an offset of 9 * 4 +
    /// 0.5 = 36.5.
    /// </summary>
    private void Glow(RenderTexture picture, RenderTexture a, RenderTexture b) =>
        Pass(Blur(a, b, m_BlurMaterial, glowPasses, glowSpread), picture, m_BlurMaterial, (glowPasses + 1) * glowSpread);

    /// <summary>Goes to and fro between two pictures, and returns the one that holds the result.</summary>
    private static RenderTexture Blur(RenderTexture from, RenderTexture to, Material material, int passes, float spread)
    {
        // The offset grows from pass to pass: 0.5 to 2.5 for the outline, 0.5 to 28.5 for the
        // glow. After each swap, from is the picture just written, so it holds the result for odd
        // and even counts alike.
        for (var i = 0; i < passes; i++)
        {
            Pass(from, to, material, i * spread);
            (from, to) = (to, from);
        }
        return from;
    }

    private static void Pass(RenderTexture from, RenderTexture to, Material material, float reach)
    {
        material.SetFloat("_Offset", reach + 0.5f);
        to.Fill(from, material);
    }
}
