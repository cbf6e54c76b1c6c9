namespace Orrery;

/// <summary>Fades, blocks or frees an object and all below it together.</summary>
public sealed class CanvasGroup : Component, ICanvasScope
{
    [Authored] public float alpha { get; set; } = 1;

    /// <summary>Off, the controls below don't answer and look disabled.</summary>
    [Authored] public bool interactable { get; set; } = true;

    /// <summary>Off, the pointer goes through to what lies behind.</summary>
    [Authored] public bool blocksPointer { get; set; } = true;

    void ICanvasScope.Begin(QuadBatch batch) => batch.BeginFade(alpha);
    void ICanvasScope.End(QuadBatch batch) => batch.EndFade();
}
