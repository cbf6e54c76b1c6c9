/*
 * Notes the ratio of its world width to height when created, and makes up in OnStart for what a
 * stretched parent has changed since.
 */
namespace Game;

/// <summary>A coloured sprite that keeps its proportions below a parent that is stretched.</summary>
public class SpriteGlow : SpriteColor
{
    private const float sameRatio = 0.01f;

    [Authored] public bool keepScaleRatio = true;

    /// <summary>The sprite that glows; there always is one.</summary>
    protected SpriteRenderer glow = null!;

    private float _scaleRatio = 1;

    /// <summary>
    /// A height of zero can't be divided by, so the stored ratio is given, and OnStart then finds
    /// nothing to correct.
    /// </summary>
    private float ratio => sceneObject.worldScale is { y: not 0 } scale ? scale.x / scale.y : _scaleRatio;

    protected override void OnCreate()
    {
        base.OnCreate();
        _renderer = glow = sceneObject.GetOrAdd<SpriteRenderer>();
        _color = glow.color;
        if (keepScaleRatio) _scaleRatio = ratio;
    }

    protected override void OnStart()
    {
        if (!keepScaleRatio || MathF.Abs(ratio - _scaleRatio) <= sameRatio) return;
        var scale = sceneObject.localScale;
        var stretch = ratio / _scaleRatio;
        // The axis that fell behind is enlarged. From a ratio of 1, a parent twice as wide gives a
        // stretch of 2 and doubles y; 0.5 doubles x.
        sceneObject.localScale = stretch > 1 ? new Vector3(scale.x, scale.y * stretch, 1) : new Vector3(scale.x / stretch, scale.y, 1);
    }

    protected void SetAlpha(float alpha) => glow.color = glow.color.WithAlpha(alpha);
}
