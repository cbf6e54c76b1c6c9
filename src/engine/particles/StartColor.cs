namespace Orrery;

/// <summary>How new particles get their colour: one, drawn between two, or drawn from a gradient.</summary>
public readonly record struct StartColor(Color min, Color max, Gradient? gradient = null)
{
    public bool isSingle => gradient is null && min == max;

    public Color Draw() => gradient?.At(EngineRandom.value) ?? Color.Lerp(min, max, EngineRandom.value);

    public static implicit operator StartColor(Color color) => new(color, color);
}
