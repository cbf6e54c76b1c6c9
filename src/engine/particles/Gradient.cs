namespace Orrery;

/// <summary>Colours over a course from 0 to 1, written "0:#FFF 0.7:#F80 1:#F000".</summary>
public sealed class Gradient(params (float time, Color color)[] keys)
{
    public IReadOnlyList<(float time, Color color)> keys { get; } = keys;

    public Color At(float time) => keys.Count == 0 ? Color.white : keys[0].color;
}
