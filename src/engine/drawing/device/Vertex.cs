using System.Runtime.InteropServices;

namespace Orrery;

/// <summary>A corner of a triangle as the graphics device reads it.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
internal struct Vertex
{
    internal float x, y, z;

    /// <summary>The place on the page.</summary>
    internal float u, v;

    /// <summary>The place on the object, or on a second picture.</summary>
    internal float s, t;

    /// <summary>Premultiplied colour, see <see cref="PackedColor"/>.</summary>
    internal ulong color;
}
