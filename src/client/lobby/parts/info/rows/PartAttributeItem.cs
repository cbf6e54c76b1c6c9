namespace Game;

/// <summary>The line of one value of a part; a tap explains it.</summary>
public class PartAttributeItem : Component
{
    public PartAttribute? partAttr;
    public Part? part;

    protected override void OnCreate()
    {
        sceneObject.Get<Button>()?.clicked.Add(OnClick);
        Init("");
    }

    public void Init(Part part, PartAttribute partAttr) => Show(part, partAttr, partAttr.ToTextString());

    /// <summary>A line that has nothing to explain.</summary>
    public void Init(string info) => Show(null, null, info);

    private void Show(Part? owner, PartAttribute? attribute, string words)
    {
        (part, partAttr) = (owner, attribute);
        sceneObject.Get<Text>()!.text = words;
        if (sceneObject.Get<Button>() is { } button) button.interactable = attribute is not null;
    }

    private void OnClick()
    {
        if (partAttr is not null && part != null) PartHint.ShowAbove(sceneObject, partAttr.ToDetailDescText(part));
    }
}
