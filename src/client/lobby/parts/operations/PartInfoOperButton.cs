namespace Game;

/// <summary>A button that does something with the part of a panel.</summary>
public class PartInfoOperButton : OperationButton
{
    public PartInfoPanel panelPartInfo = null!;

    protected override string iconFolder => "Part/";

    public void Show(PartInfoPanel panelPartInfo, OperButtonInfo buttonInfo)
    {
        this.panelPartInfo = panelPartInfo;
        Take(buttonInfo);
    }

    public override void RefreshWindowAndSource() => panelPartInfo.Living()?.sceneObject.Broadcast(refreshMessage);

    protected override string TitleOf(string operation) => KestLocalization.GetUI("PartOperButton", operation);

    /// <summary>For operations that are called by what they would do next.</summary>
    internal void Rename(string operation, bool withIcon = true)
    {
        if (textTitle != null) textTitle.text = TitleOf(operation);
        if (withIcon && imageIcon != null) imageIcon.sprite = IconCacheManager.GetIcon("GUI/OperIcon", iconFolder + operation);
    }

    internal void ShowTips(string text)
    {
        if (textTips != null) textTips.text = text;
    }
}
