using System.Numerics;

namespace Orrery;

/// <summary>Collects what is drawn in a frame, in its order, into as few draw calls as possible.</summary>
public sealed partial class QuadBatch
{
    internal Vertex[] vertices = new Vertex[1 << 14];
    internal uint[] indices = new uint[3 << 13];
    internal int vertexCount;
    internal int indexCount;

    private readonly List<DrawCommand> finished = [];
    private DrawCommand current;
    private View view = new();
    private Matrix4x4 matrix;

    /// <summary>Pixels that a unit of the present space takes along its axes, and the larger of both.</summary>
    private float unitPixelsX, unitPixelsY, unitPixels;

    private Texture texture = Texture.white;
    private Shader shader = Shader.sprite;

    /// <summary>The material, if its shader has values that can't come with the vertices.</summary>
    private Material? uniforms;
    private bool hasMaterial;

    /// <summary>Whether view, shader or clip may differ from those of the draw call that is open.</summary>
    private bool isStateNew;
    private bool isAdditive;
    private Color tint = Color.white;

    /// <summary>The draw calls of the frame, in their order.</summary>
    internal IReadOnlyList<DrawCommand> commands => finished;

    /// <summary>The number of draw calls that show the world, before the first that belongs to the user interface.</summary>
    internal int worldEnd { get; private set; }

    internal void Clear()
    {
        worldEnd = -1;
        vertexCount = indexCount = 0;
        finished.Clear();
        current = default;
    }

    /// <summary>What follows is seen by this view, until the next one.</summary>
    internal void Begin(View next)
    {
        view = next;
        SetArea(new Area(PixelRect.Around(next.pixels), next.middle, next.reach));
    }

    /// <summary>The world is complete; what follows lies over it untouched by its effects.</summary>
    internal void EndWorld()
    {
        if (worldEnd >= 0) return;
        End();
        worldEnd = finished.Count;
    }

    /// <summary>Closes the last draw call.</summary>
    internal void End()
    {
        if (current.page is null || indexCount == current.firstIndex) return;
        current.indexCount = indexCount - current.firstIndex;
        finished.Add(current);
        current = default;
    }

    /// <summary>The object in whose space the next points are given.</summary>
    internal void Place(SceneObject space) => Place(space.worldMatrix);

    /// <summary>The next points are given in the world, in a plane of the given depth.</summary>
    internal void PlaceInWorld(float depth = 0) => Place(Matrix4x4.CreateTranslation(0, 0, depth));

    /// <summary>How the next points come to the world.</summary>
    internal void Place(in Matrix4x4 toWorld)
    {
        matrix = toWorld;
        var pixels = view.PixelsPerUnit(matrix.M43);
        unitPixelsX = MathF.Sqrt(matrix.M11 * matrix.M11 + matrix.M12 * matrix.M12) * pixels;
        unitPixelsY = MathF.Sqrt(matrix.M21 * matrix.M21 + matrix.M22 * matrix.M22) * pixels;
        unitPixels = MathF.Max(unitPixelsX, unitPixelsY);
    }

    /// <summary>How the present space falls on pixels.</summary>
    internal PixelGrid grid
    {
        get
        {
            var scale = view.pixelsPerUnit;
            var isUpright = view.isUpright && matrix is { M12: 0, M21: 0, M11: > 0, M22: > 0 };
            if (!isUpright) return new PixelGrid(unitPixels, unitPixels, 0, 0, false);
            var left = view.pixels.center.x - view.middle.x * scale;
            var bottom = view.pixels.center.y - view.middle.y * scale;
            return new PixelGrid(matrix.M11 * scale, matrix.M22 * scale, left + matrix.M41 * scale, bottom + matrix.M42 * scale, true);
        }
    }

    /// <summary>The next triangles show the picture of their material.</summary>
    internal void Use(Material? nextMaterial) => Use(nextMaterial == null ? null : nextMaterial.texture, nextMaterial);

    /// <summary>
    /// The picture and the material of the next quads; no picture stands for plain colour, no material for the plain one.
    /// </summary>
    internal void Use(Texture? nextTexture, Material? nextMaterial = null)
    {
        texture = nextTexture == null ? Texture.white : nextTexture;
        if (view.replacement is { } replacement) SetMaterial(replacement);
        else if (nextMaterial != null) SetMaterial(nextMaterial);
        else if (hasMaterial) SetPlain();
    }

    private void SetMaterial(Material next)
    {
        var own = next.shader.uniforms.Length > 0 ? next : null;
        isStateNew |= !ReferenceEquals(shader, next.shader.program) || !ReferenceEquals(uniforms, own);
        shader = next.shader.program;
        uniforms = own;
        hasMaterial = true;
        isAdditive = next.isAdditive;
        tint = next.tint;
    }

    private void SetPlain()
    {
        isStateNew |= !ReferenceEquals(shader, Shader.sprite);
        shader = Shader.sprite;
        uniforms = null;
        hasMaterial = false;
        isAdditive = false;
        tint = Color.white;
    }

    /// <summary>Makes sure that the next triangles come into a draw call with this page.</summary>
    private void Join(Page page)
    {
        if (ReferenceEquals(page, current.page) && !isStateNew) return;
        var wanted = new DrawCommand(view, page, shader, uniforms, area.pixels, indexCount);
        isStateNew = false;
        if (current.page is not null && current.Takes(wanted)) return;
        End();
        current = wanted;
    }

    private void Reserve(int moreVertices, int moreIndices)
    {
        if (vertexCount + moreVertices > vertices.Length)
            Array.Resize(ref vertices, Math.Max(vertices.Length * 2, vertexCount + moreVertices));
        if (indexCount + moreIndices > indices.Length) Array.Resize(ref indices, Math.Max(indices.Length * 2, indexCount + moreIndices));
    }
}
