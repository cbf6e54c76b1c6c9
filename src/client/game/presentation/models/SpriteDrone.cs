/*
 * Each step draws the glow from a current duration and colour, a pair that the SetDuration methods
 * switch together.
 */
namespace Game;

/// <summary>A light that tells by pace and colour what its drone does.</summary>
public sealed class SpriteDrone : SpriteLightShine
{
    /// <summary>
    /// Multiplies the duration: 2 becomes 4 with this factor and 1 with the fast one.
    /// </summary>
    [Authored] public float slowFactor = 2;
    [Authored] public float fastFactor = 0.5f;

    private float _curDuration;
    private Color _curColor, colorFast, colorSlow;

    protected override void OnCreate()
    {
        base.OnCreate();
        _curDuration = duration;
        _curColor = colorFast = colorSlow = _color;
    }

    /// <summary>
    /// Overwrites the fast and slow colours too, so set those afterwards; the current duration
    /// stays.
    /// </summary>
    public override void SetColor(Color color)
    {
        base.SetColor(color);
        _curColor = colorFast = colorSlow = _color;
    }

    /// <summary>
    /// Seen only from the next SetDurationFast, which copies it into the current colour.
    /// </summary>
    public void SetColorFast(Color color) => colorFast = color;
    public void SetColorSlow(Color color) => colorSlow = color;
    public void SetDurationFast() => (_curDuration, _curColor) = (duration * fastFactor, colorFast);
    public void SetDurationNormal() => (_curDuration, _curColor) = (duration, _color);
    public void SetDurationSlow() => (_curDuration, _curColor) = (duration * slowFactor, colorSlow);

    protected override void OnStep()
    {
        if (!KestGlobal.pause && duration > 0) glow.color = _curColor.WithAlpha(AlphaAt(Time.now, _curDuration));
    }
}
