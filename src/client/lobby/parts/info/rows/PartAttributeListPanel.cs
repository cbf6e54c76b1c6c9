namespace Game;

/// <summary>The values of a part, a line each, and below them its characteristics.</summary>
public class PartAttributeListPanel : Component
{
    [Authored] public SceneObject prefabAttribute = null!, prefabAttributeIcon = null!, prefabAffix = null!, prefabCharBlock = null!;

    public Part? part;
    public PartInfoPanel? panel;

    /// <summary>The template of each row that is shown.</summary>
    private List<SceneObject> rowKinds = [];

    /// <param name="less">Shows the short list of values.</param>
    public void Show(PartInfoPanel partInfoPanel, PartInfoCollector partInfoText, Part part, bool reload, bool less)
    {
        panel = partInfoPanel;
        var attributes = less ? partInfoText.lessAttrList : partInfoText.attrList;
        var blocks = partInfoText.charList.FindAll(block => block.key != "Other");
        List<SceneObject> kinds = [.. attributes.Select(KindOf), .. blocks.Select(KindOf)];
        if (reload || part != this.part || !kinds.SequenceEqual(rowKinds)) Rebuild(kinds);
        this.part = part;
        foreach (var (row, attribute) in sceneObject.children.Zip(attributes)) row.Get<PartAttributeItem>()!.Init(part, attribute);
        foreach (var (row, block) in sceneObject.children.Skip(attributes.Count).Zip(blocks))
            if (block.IsAffix()) row.Get<PartAffixPanel>()!.Init(block, withAnim: true);
            else row.Get<PartCharBlockInfoPanel>()!.Init(block);
        sceneObject.uiRect!.LayOut();
    }

    private SceneObject KindOf(PartAttribute attribute) => attribute is PartAttributeIcon ? prefabAttributeIcon : prefabAttribute;

    private SceneObject KindOf(CharInfoBlock block) => block.IsAffix() ? prefabAffix : prefabCharBlock;

    private void Rebuild(List<SceneObject> kinds)
    {
        sceneObject.FreeChildren();
        foreach (var kind in kinds) sceneObject.AddPooled<UIRect>(kind);
        rowKinds = kinds;
    }

    /// <summary>For a link that switches what other parts add to this one.</summary>
    public void OnClickOtherCharClick(string msg, MarkupText.HrefInfo h, PointerEvent d)
    {
        QXOption.partInfoOtherCharShow.value = !QXOption.partInfoOtherCharShow.value;
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        panel.Living()?.RefreshWithWindowChange(reload: true);
    }

    // A text lets go of its icons only when it is written anew.
    protected override void OnDisable()
    {
        foreach (var row in sceneObject.children)
            if (row.Get<InlineText>() is { } text) text.text = " ";
    }
}
