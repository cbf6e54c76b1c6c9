namespace Orrery;

/// <summary>Collects what is drawn in a frame, in its order, into as few draw calls as possible.</summary>
public sealed class QuadBatch
{
    /// <summary>The object in whose space the next points are given.</summary>
    internal void Place(SceneObject space) { }

    /// <summary>The picture and the material of the next quads; no picture stands for plain colour, no material for the plain one.</summary>
    internal void Use(Texture? texture, Material? material = null) { }

    /// <summary>Adds an upright rectangle; the part of the picture is given in its pixels, from below.</summary>
    internal void Add(Rect place, Rect part, Color color) { }

    /// <summary>Adds a quad by its corners (lower left, upper left, upper right, lower right), each with its place in the picture in fractions.</summary>
    internal void Add(ReadOnlySpan<Vector2> corners, ReadOnlySpan<Vector2> uvs, Color color) { }

    /// <summary>Adds a whole sprite, its borders unstretched.</summary>
    internal void AddSliced(Sprite sprite, Rect place, Color color, bool withCentre = true) { }

    /// <summary>Until the end of the clip only what lies in this rectangle of the present space is seen.</summary>
    internal void BeginClip(Rect area) { }

    internal void EndClip() { }

    /// <summary>Until the end of the fade everything has only this part of its alpha.</summary>
    internal void BeginFade(float alpha) { }

    internal void EndFade() { }
}
