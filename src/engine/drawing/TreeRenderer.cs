namespace Orrery;

/// <summary>One entry of a frame that holds all below its object: drawables and renderers, in the order of the tree.</summary>
public abstract class TreeRenderer : Renderer
{
    /// <summary>The camera that draws it; without one it lies flat on the screen, and its world is counted in pixels of the screen.</summary>
    [Authored] public Camera? camera { get; set; }

    internal sealed override void Draw(QuadBatch batch) { }
}
