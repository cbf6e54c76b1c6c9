namespace Orrery;

/// <summary>A component that is drawn where it stands in the tree of a canvas.</summary>
internal interface ICanvasDrawable
{
    void Draw(QuadBatch batch);
}
