namespace Game;

/// <summary>A second, wider window for a text with icons and links, which can be open beside the first.</summary>
public sealed class KestPopupHyperFixWidthLongWindow : FixWidthWindow<KestPopupHyperFixWidthLongWindow>
{
    protected override bool isDismissed => Taps.Outside(sceneObject);
}
