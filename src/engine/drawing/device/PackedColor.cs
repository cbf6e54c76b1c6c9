using System.Runtime.Intrinsics;

namespace Orrery;

/// <summary>Colours as vertices carry them: premultiplied, four 16 bit numbers that reach from 0 to 8.</summary>
internal static class PackedColor
{
    /// <summary>A little less than an eighth of all, as drivers that draw in software take long for colours above 1.</summary>
    private const float one = ushort.MaxValue / 8;

    internal static ulong Of(Color color, float alpha = 1, bool additive = false)
    {
        var a = color.a * alpha;
        var parts = Vector128.Create(color.r, color.g, color.b, 1) * (a * one);
        if (additive) parts = parts.WithElement(3, 0);
        parts = Vector128.Min(Vector128.Max(parts, Vector128<float>.Zero), Vector128.Create((float)ushort.MaxValue));
        var whole = Vector128.ConvertToInt32(parts + Vector128.Create(0.5f)).AsUInt32();
        return Vector128.Narrow(whole, whole).AsUInt64().ToScalar();
    }
}
