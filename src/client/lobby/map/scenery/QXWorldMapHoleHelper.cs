/*
 * Turns the core a little in each step and swings the opacity and size of both parts, computed
 * from the values stored in OnCreate and not from the last frame, so the breathing cannot drift.
 */
namespace Game;

/// <summary>A black hole: its core turns, and core and halo breathe against each other.</summary>
public sealed class QXWorldMapHoleHelper : Component
{
    private const float breath = 2;

    [Authored] public SpriteRenderer core = null!, halo = null!;
    [Authored] public float rotateSpeed = 5;

    /// <summary>Counter-clockwise.</summary>
    [Authored] public bool rotateDir;

    private float coreAlpha, haloAlpha, coreScale, haloScale;

    protected override void OnCreate()
    {
        (coreAlpha, haloAlpha) = (core.color.a, halo.color.a);
        (coreScale, haloScale) = (core.sceneObject.localScale.x, halo.sceneObject.localScale.x);
    }

    protected override void OnStep()
    {
        core.sceneObject.localAngle += (rotateDir ? rotateSpeed : -rotateSpeed) * Time.step;
        var swell = Wave.Triangle(Time.now, breath);
        var ebb = 1 - swell;
        // At swell 0 the core has half its opacity and 1.05 times its size, while the halo is as
        // authored; at swell 1 the core is as authored, and the halo has half its opacity and 1.1
        // times its size.
        Show(core, coreAlpha * (1 + swell) / 2, coreScale * (1 + 0.05f * ebb));
        Show(halo, haloAlpha * (1 + ebb) / 2, haloScale * (1 + 0.1f * swell));
    }

    private static void Show(SpriteRenderer part, float alpha, float scale)
    {
        part.color = part.color.WithAlpha(alpha);
        part.sceneObject.localScale = new Vector3(scale, scale, 1);
    }
}
