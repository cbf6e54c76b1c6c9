namespace Game;

/// <summary>A window as large as its text, to the upper right of a point of the screen; it stays until a touch.</summary>
public sealed class KestPopupFixWidthWindow : FixWidthWindow<KestPopupFixWidthWindow>;
