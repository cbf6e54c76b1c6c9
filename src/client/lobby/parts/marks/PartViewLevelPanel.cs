/*
 * Writes a part's level and blanks the two optional texts beside it. The shown flag is true from
 * Show until Hide or until the object is disabled in another way.
 */
namespace Game;

/// <summary>Shows the level of a part, whatever the switch of tips says.</summary>
public class PartViewLevelPanel : Component
{
    [Authored] public Text textLevel = null!;
    [Authored] public Text? textNormalDesc, textScoreLevel;

    public bool shown;
    public DataPart? dataPart;

    /// <summary>
    /// Takes the same arguments as the tips panel but ignores the kind.
    /// </summary>
    public void Show(DataPart dataPart, PartViewTipsKind kind) => Show(dataPart);

    public void Show(DataPart dataPart)
    {
        sceneObject.SetActive(true);
        this.dataPart = dataPart;
        shown = true;
        textLevel.text = Numbers.Text(dataPart.level);
        if (textNormalDesc != null) textNormalDesc.text = "";
        if (textScoreLevel != null) textScoreLevel.text = "";
    }

    public void Hide()
    {
        shown = false;
        sceneObject.SetActive(false);
    }

    /// <summary>
    /// Covers a disabling that doesn't come through Hide, such as that of a parent object.
    /// </summary>
    protected override void OnDisable() => shown = false;
}
