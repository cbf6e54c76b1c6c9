/*
 * Shows either the affix strip or the grade text of a part, depending on the chosen kind of tips.
 * While enabled it listens to the switch button's static event and draws the current part again
 * when the kind changes. Show sets dataPart and shown together, which lets the handler rely on the
 * part.
 */
namespace Game;

/// <summary>Shows the affixes of a part or its grade, as the switch of tips says.</summary>
public class PartViewTipsPanel : PartViewAffixTipsPanel
{
    [Authored] public Text? textNormalDesc;
    [Authored] public Text textAlpha = null!;

    public bool shown;
    public DataPart? dataPart;

    public override void Show(DataPart dataPart) => Show(dataPart, PartViewTipsSwitchButton.partViewTipsKind);

    public void Show(DataPart dataPart, PartViewTipsKind kind)
    {
        sceneObject.SetActive(true);
        this.dataPart = dataPart;
        shown = true;
        var showsGrade = kind == PartViewTipsKind.GenericScoreLevel;
        // Calls the base version, which hides only the strip; the override here would switch off
        // the whole object and the grade with it.
        if (showsGrade) base.Hide();
        else base.Show(dataPart);
        // Cleared for the other kinds, so a reused cell doesn't keep an old grade.
        textAlpha.text = showsGrade ? dataPart.genericScoreLevel : "";
        if (textNormalDesc != null) textNormalDesc.text = "";
    }

    public override void Hide()
    {
        shown = false;
        sceneObject.SetActive(false);
    }

    protected override void OnEnable() => PartViewTipsSwitchButton.onPartViewTipsKindChange += OnKindChange;

    protected override void OnDisable()
    {
        shown = false;
        // The event is static, so a handler left on it would keep this panel referenced after its
        // use.
        PartViewTipsSwitchButton.onPartViewTipsKindChange -= OnKindChange;
    }

    private void OnKindChange(PartViewTipsKind kind)
    {
        if (shown) Show(dataPart!, kind);
    }
}
