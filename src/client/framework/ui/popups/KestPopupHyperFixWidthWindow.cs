namespace Game;

/// <summary>A window for a text with icons and links; only a touch outside closes it, so that its links can be tapped.</summary>
public sealed class KestPopupHyperFixWidthWindow : FixWidthWindow<KestPopupHyperFixWidthWindow>
{
    protected override bool isDismissed => Taps.Outside(sceneObject);
}
