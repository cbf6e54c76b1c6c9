/*
 * Steps the stored mode through 0, 1, 2 and back to 0 on each click. The highlight, the label, the
 * hint and the texts over the field follow from that option, so it is written before they are
 * updated.
 */
namespace Game;

/// <summary>Chooses how many of the texts over the units are shown: none, some or all.</summary>
public sealed class QX2BattleShowPopTextButton : OptionButton
{
    private const int modes = 3;
    private const int someTexts = 1;
    private const float hintTime = 3;

    private static readonly Color allTexts = new(1, 1, 0.3764706f, 0.5f);

    [Authored] public Image highlight = null!;
    [Authored] public Text textTips = null!;

    private Image inner = null!;
    private Color colorText;
    private Color colorHighlight;

    protected override void OnCreate()
    {
        base.OnCreate();
        inner = highlight.sceneObject.children[0].Get<Image>()!;
        // Both colours must be kept before the first Refresh, which overwrites them.
        colorText = textTips.color;
        colorHighlight = inner.color;
    }

    protected override void OnEnable() => Refresh();

    public override void OnClick()
    {
        base.OnClick();
        QXOption.battleShowPopMode.value = (QXOption.battleShowPopMode + 1) % modes;
        Refresh();
        var hint = KestLocalization.GetUI($"BattleTextPopShowModeDesc{QXOption.battleShowPopMode}");
        var above = KestPopupWindowHelper.GetPopupScreenPoint(sceneObject.uiRect!, new Vector2(0, 1.2f), 0);
        KestPopupTextWindow.ShowMsg(hint, above, hintTime);
        BattleTextPopManager.UpdateMode();
    }

    /// <summary>
    /// Mode 0 hides the highlight and greys the label, 1 uses the kept colour and 2 the yellow one.
    /// The mode is part of the localization key, so a further mode needs texts of its own.
    /// </summary>
    private void Refresh()
    {
        int mode = QXOption.battleShowPopMode;
        highlight.sceneObject.SetActive(mode > 0);
        inner.color = mode == someTexts ? colorHighlight : allTexts;
        textTips.text = KestLocalization.GetUI($"BattleTextPopShowMode{mode}");
        textTips.color = mode == 0 ? Color.grey : colorText;
    }
}
