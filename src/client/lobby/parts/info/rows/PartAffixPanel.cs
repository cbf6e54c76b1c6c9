/*
 * Fills one row from an affix, a characteristics block or a skill. Each Init first runs Take,
 * which renews the two public fields and sets the tint, the category icon and the flash, and then
 * ShowSkill or ShowChars switches on one of the two sub-panels and writes its text. A tap reads
 * the same fields later to choose between the full skill explanation and a short popup.
 */
namespace Game;

/// <summary>The row of one affix, with the skill or the characteristics that it grants.</summary>
public class PartAffixPanel : Component
{
    /// <summary>
    /// The flash needs a quality above this: 4 flashes, 3 does not.
    /// </summary>
    private const int lastPlainQuality = 3;
    private const float hintTime = 3;

    [Authored] public SceneObject panelSkill = null!, panelChar = null!;
    [Authored] public Text textSkillInfo = null!, textSkillAffixName = null!, textCharAllInfo = null!;
    [Authored] public Image imageSkillIcon = null!, imageCategoryIcon = null!, imageBg1 = null!;
    [Authored] public Image? imageBg;
    [Authored] public ParticleSystem? particleFlash;

    /// <summary>Null for an affix that the table doesn't know.</summary>
    public AffixShowInfo? affixShowInfo;

    /// <summary>The skill as a part has it; null when the row was filled from anything else.</summary>
    public SkillInfo? skillInfo;

    /// <summary>
    /// The tint before any Init; Take goes back to it when no affix is found, so a reused row
    /// doesn't keep the colour of its last affix.
    /// </summary>
    private Color originColor1;

    protected override void OnCreate()
    {
        originColor1 = imageBg1.color;
        sceneObject.Get<Button>()?.clicked.Add(OnClickSkill);
    }

    public void Init(InfoAffix affix, bool withAnim)
    {
        Take(affix, withAnim);
        // The affix is not null here, so Take has just set affixShowInfo; the other two overloads
        // can't rely on that.
        if (affix.isSkill) ShowSkill(affixShowInfo!.GetSkillIcon(), affixShowInfo.GetInfoText(false));
        else ShowChars(affixShowInfo!.GetInfoText(true));
    }

    public void Init(CharInfoBlock charInfoBlock, bool withAnim)
    {
        Take(InfoAffix.Get(charInfoBlock.GetAffixId()), withAnim);
        ShowChars(charInfoBlock.GetAllText(true));
    }

    public void Init(SkillInfo skillInfo, bool withAnim)
    {
        Take(InfoAffix.Get(skillInfo.GetAffixId()), withAnim);
        // Has to follow Take, which clears this field.
        this.skillInfo = skillInfo;
        ShowSkill(skillInfo.GetIcon(), affixShowInfo?.GetInfoText(false) ?? skillInfo.ToNameText(0, true, false, true, 2));
    }

    private void Take(InfoAffix? affix, bool withAnim)
    {
        affixShowInfo = affix is null ? null : new AffixShowInfo(affix);
        skillInfo = null;
        // Only the hue comes from the affix; the alpha of the image is kept.
        imageBg1.color = affix is null ? originColor1 : PartLooks.ColorOf(affix).WithAlpha(imageBg1.color.a);
        imageCategoryIcon.sprite = affixShowInfo?.GetCategoryIcon();
        imageCategoryIcon.enabled = imageCategoryIcon.sprite != null;
        // With no affix the comparison with null is false, so the row stays still.
        if (withAnim && affix?.quality > lastPlainQuality) particleFlash.Living()?.Play();
    }

    private void ShowSkill(Sprite? icon, string text)
    {
        ShowPanel(panelSkill);
        imageSkillIcon.sprite = icon;
        textSkillInfo.text = text;
        textSkillAffixName.text = affixShowInfo?.GetAffixNameText() ?? "";
    }

    private void ShowChars(string text)
    {
        ShowPanel(panelChar);
        textCharAllInfo.text = text;
    }

    private void ShowPanel(SceneObject panel)
    {
        panelSkill.SetActive(panel == panelSkill);
        panelChar.SetActive(panel == panelChar);
    }

    public void OnClickSkill()
    {
        var point = PartHint.PointAbove(sceneObject);
        // The explanation window plays the click sound itself, so this branch returns before the
        // sound below.
        if (skillInfo is not null && skillInfo.IsNameTextVaild())
        {
            SkillExplanation.Of(skillInfo, showCate: true, showLevel: true).ShowAt(point);
            return;
        }
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        // A null or empty description opens no popup; the tap is then only heard.
        if (affixShowInfo?.GetSkillDescText() is { Length: > 0 } text) KestPopupTextWindow.ShowMsg(text, point, hintTime);
    }
}
