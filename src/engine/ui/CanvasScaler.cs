namespace Orrery;

/// <summary>Chooses how many pixels of the screen a unit of the canvas beside it takes.</summary>
public sealed class CanvasScaler : Component
{
    public enum Mode { ConstantPixelSize, ScaleWithScreenSize }

    [Authored] public Mode mode { get; set => Set(ref field, value); }

    /// <summary>The scale of a constant pixel size.</summary>
    [Authored] public float scaleFactor { get; set => Set(ref field, value); } = 1;

    /// <summary>The size of the screen that the canvas was made for.</summary>
    [Authored] public Vector2 referenceResolution { get; set => Set(ref field, value); } = Screen.size;

    /// <summary>At 0 the canvas is as wide as the reference, at 1 as high.</summary>
    [Authored] public float matchWidthOrHeight { get; set => Set(ref field, value); }

    public float scale => mode == Mode.ConstantPixelSize
        ? scaleFactor
        : MathF.Pow(Screen.width / referenceResolution.x, 1 - matchWidthOrHeight)
            * MathF.Pow(Screen.height / referenceResolution.y, matchWidthOrHeight);

    protected override void OnEnable() => Apply();

    private void Set<T>(ref T field, T value)
    {
        field = value;
        if (isActiveAndEnabled) Apply();
    }

    private void Apply() => sceneObject.Get<Canvas>()?.SetScale(scale);
}
