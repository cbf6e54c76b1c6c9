namespace Orrery;

/// <summary>Cuts off all below it at its rectangle, for the eye and for the pointer.</summary>
public sealed class Mask : Component, ICanvasScope
{
    internal override void OnMade() => sceneObject.AddSilently(typeof(UIRect));

    void ICanvasScope.Begin(QuadBatch batch)
    {
        batch.Place(sceneObject);
        batch.BeginClip(sceneObject.uiRect!.rect);
    }

    void ICanvasScope.End(QuadBatch batch) => batch.EndClip();
}
