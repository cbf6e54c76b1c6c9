/*
 * Shows a category icon for parts that don't carry affixes and explains the category on a tap.
 * Show keeps the part only if the icon applies to it, so a null dataPart stands for both a hidden
 * icon and a tap that does nothing.
 */
namespace Game;

/// <summary>The sign of a special part's main category; with a button it explains itself.</summary>
public class PartViewCategoryImage : Component
{
    [Authored] public Image? imageIcon;
    [Authored] public Button? buttonClick;

    public DataPart? dataPart;

    /// <summary>
    /// The assigned button goes first, then one on the same object; with neither, the icon simply
    /// can't be tapped.
    /// </summary>
    protected override void OnCreate() => (buttonClick.Living() ?? sceneObject.Get<Button>()).Living()?.clicked.Add(OnClick);

    public void Show(DataPart? dataPart)
    {
        if (imageIcon == null) imageIcon = sceneObject.Get<Image>()!;
        // A part that carries affixes is treated like no part at all.
        this.dataPart = dataPart is null || PartLooks.CarriesAffixes(dataPart) ? null : dataPart;
        imageIcon.enabled = this.dataPart is not null;
        if (this.dataPart is { } part) imageIcon.sprite = PartLooks.CategoryIcon(PartDefine.GetCategoryMain(part.name));
    }

    private void OnClick()
    {
        if (dataPart is null) return;
        var category = PartDefine.GetCategoryMain(dataPart.name);
        var (title, meaning) = PartLooks.CategoryTexts(category);
        PartHint.ShowAbove(sceneObject, $"{QXUtils.TextColor(title, Common.GetCategoryColor(category))}\n{meaning}");
    }
}
