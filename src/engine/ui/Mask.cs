namespace Orrery;

/// <summary>Cuts off all below it at its rectangle, for the eye and for the pointer.</summary>
public sealed class Mask : Component, ICanvasScope
{
    void ICanvasScope.Begin(QuadBatch batch) => batch.BeginClip(sceneObject.uiRect!.rect);
    void ICanvasScope.End(QuadBatch batch) => batch.EndClip();

    internal override void OnMade() => sceneObject.AddSilently(typeof(UIRect));
}
