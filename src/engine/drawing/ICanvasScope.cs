namespace Orrery;

/// <summary>
/// A component of a canvas that changes how its object and all below it are drawn, such as a mask or the alpha of a group.
/// </summary>
internal interface ICanvasScope
{
    void Begin(QuadBatch batch);
    void End(QuadBatch batch);
}
