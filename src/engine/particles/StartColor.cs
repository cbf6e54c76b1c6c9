namespace Orrery;

/// <summary>How new particles get their colour: one ("#FFF"), drawn between two ("#FFF..#F80"), or drawn from a gradient.</summary>
public readonly record struct StartColor(Color min, Color max, Gradient? gradient = null)
{
    public bool isSingle => gradient is null && min == max;

    public Color Draw()
    {
        if (isSingle) return min;
        var part = EngineRandom.value;
        return gradient?.At(part) ?? Color.Lerp(min, max, part);
    }

    public static implicit operator StartColor(Color color) => new(color, color);

    public static StartColor? Parse(string text)
    {
        if (text.Contains(':')) return Gradient.Parse(text) is { } gradient ? new StartColor(Color.white, Color.white, gradient) : null;
        var ends = text.Split("..");
        if (ends.Length > 2 || !Color.TryParse(ends[0], out var min) || !Color.TryParse(ends[^1], out var max)) return null;
        return new StartColor(min, max);
    }
}
