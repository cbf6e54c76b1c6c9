namespace Orrery;

/// <summary>Tells the layout above how much room the object wants; what is below 0 is left to its content.</summary>
public sealed class LayoutElement : LayoutComponent
{
    /// <summary>The layout above passes it over.</summary>
    [Authored] public bool ignoresLayout { get; set => Set(ref field, value); }

    [Authored] public float minWidth { get; set => Set(ref field, value); } = -1;
    [Authored] public float minHeight { get; set => Set(ref field, value); } = -1;
    [Authored] public float preferredWidth { get; set => Set(ref field, value); } = -1;
    [Authored] public float preferredHeight { get; set => Set(ref field, value); } = -1;

    /// <summary>The element's share of the width that is left over, against those of its neighbours.</summary>
    [Authored] public float flexibleWidth { get; set => Set(ref field, value); } = -1;

    [Authored] public float flexibleHeight { get; set => Set(ref field, value); } = -1;
}
