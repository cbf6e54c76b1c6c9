using KestUI;

namespace Game;

/// <summary>Switches between a part as it is and at its best; showing that is the caller's matter.</summary>
public class PartInfoOperButtonInfoBookMaxPreview(Action<KestButton>? onPreviewChange) : PartOperation("BookMaxPreview")
{
    public bool isPreview;

    protected override string? lockName => null;

    protected override bool Check(PartInfoOperButton button, Part part)
    {
        button.Rename(isPreview ? "BookMaxPreviewCancel" : name);
        return true;
    }

    protected override void Run(PartInfoOperButton button, Part part)
    {
        isPreview = !isPreview;
        onPreviewChange?.Invoke(button);
    }
}
