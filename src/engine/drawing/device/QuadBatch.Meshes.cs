/*
 * Turns meshes and lines into vertices and indices at the end of the batch. Both ways find the
 * region of the current texture on its page, join a command for that page, reserve room and then
 * write. Positions go through ToWorld, and picture coordinates are scaled from fractions of the
 * picture into its region. The counters, the texture and the arrays are shared with the other
 * quads of the batch.
 */
using System.Runtime.InteropServices;

namespace Orrery;

/// <content>Meshes, and bands along a line.</content>
public sealed partial class QuadBatch
{
    /// <summary>Adds all triangles of a mesh; both of their faces are seen.</summary>
    internal void Add(Mesh mesh, Color color)
    {
        ref readonly var region = ref texture.Locate(new PixelDensity(Screen.scale));
        if (region.page is null || mesh.triangles.Length == 0) return;
        Join(region.page);
        Reserve(mesh.vertices.Length, mesh.triangles.Length);
        // The mesh counts its corners from 0, so its indices are shifted by what the batch already
        // holds: corner 2 after 100 vertices becomes 102.
        var first = (uint)vertexCount;
        for (var i = 0; i < mesh.vertices.Length; i++)
        {
            var p = mesh.vertices[i];
            var uv = At(mesh.uv, i, default);
            // Without a second set of coordinates the first one serves, before it is scaled into
            // the region.
            var second = At(mesh.uv2, i, uv);
            Write(ref vertices[vertexCount++], ToWorld(p.x, p.y, p.z), region.u + uv.x * region.width, region.v + uv.y * region.height,
                second.x, second.y, Pack(At(mesh.colors, i, Color.white) * color));
        }
        foreach (var corner in mesh.triangles) indices[indexCount++] = first + (uint)corner;
    }

    /// <summary>Adds a band through the given points; the picture of the material lies along it.</summary>
    internal void AddBand(List<BandPoint> points, Material? material)
    {
        Use(material);
        // A plain band gets edges that fade over about a pixel.
        var isPlain = ReferenceEquals(texture, Texture.white);
        if (isPlain) texture = Texture.softBand;
        ref readonly var region = ref texture.Locate(new PixelDensity(Screen.scale, unitPixels * WidthOf(points) / texture.height));
        // One point has no direction, so a band needs two. The material has been put to use by
        // then even if nothing is added.
        if (region.page is null || points.Count < 2) return;
        Join(region.page);
        Reserve(points.Count * 2, points.Count * 6);
        var all = CollectionsMarshal.AsSpan(points);
        for (var i = 0; i < all.Length; i++)
        {
            ref readonly var point = ref all[i];
            // The direction runs from the previous point to the next, so that neighbouring pieces
            // share a slanted edge at a bend; the ends use their only neighbour.
            Vector2 way = all[Math.Min(i + 1, all.Length - 1)].place - all[Math.Max(i - 1, 0)].place;
            // Half the width to the left of the way, and half a pixel more for the soft edge:
            // width 4 at 2 pixels per unit gives 2 + 0.25.
            var side = new Vector2(-way.y, way.x).normalized * (point.width / 2 + (isPlain ? 0.5f / unitPixels : 0));
            var color = Pack(point.color);
            var u = region.u + point.along * region.width;
            var p = point.place;
            if (i > 0) AddStep((uint)vertexCount);
            Write(ref vertices[vertexCount++], ToWorld(p.x + side.x, p.y + side.y, p.z), u, region.v + region.height,
                point.along, 1, color);
            Write(ref vertices[vertexCount++], ToWorld(p.x - side.x, p.y - side.y, p.z), u, region.v, point.along, 0, color);
        }
    }

    private static float WidthOf(List<BandPoint> points)
    {
        var widest = 0f;
        foreach (var point in points) widest = MathF.Max(widest, point.width);
        return widest;
    }

    /// <summary>Joins the next two vertices with the last two.</summary>
    private void AddStep(uint next)
    {
        // Has to run before the two vertices are written, as next is the index of the first of
        // them. With next = 2 the triangles are 0, 1, 2 and 1, 3, 2, which share the edge from 1
        // to 2.
        ReadOnlySpan<uint> step = [next - 2, next - 1, next, next - 1, next + 1, next];
        step.CopyTo(indices.AsSpan(indexCount));
        indexCount += 6;
    }

    /// <summary>
    /// Lets a mesh leave out optional data: an empty or short array gives the fallback for each
    /// missing vertex.
    /// </summary>
    private static T At<T>(T[] values, int index, T otherwise) => index < values.Length ? values[index] : otherwise;
}
