/*
 * Shows a skill's icon, name and tint, and opens its explanation on a tap. Show stores the skill
 * and both switches so that OnClick can build the explanation with the same choices as the name. A
 * skill without a valid name gets substitute words in both places, and isForeign decides which
 * wording they use.
 */
namespace Game;

/// <summary>The picture and the name of a skill; a tap explains it.</summary>
public class PartSkillIcon : Component
{
    [Authored] public Image imageIcon = null!, imageBg1 = null!;
    [Authored] public Image? imageBg;
    [Authored] public Text textName = null!;

    public bool showCate, showLevel;
    public SkillInfo? skillInfo;
    public Part? part;

    /// <summary>
    /// Taken before any Show; it brings back the plain background when a reused row gets a skill
    /// without a quality colour.
    /// </summary>
    private Color originColor1;

    /// <summary>What the player's own ships can do is never a secret; there a skill without a name is only missing.</summary>
    private bool isForeign => part == null || part.unit == null || part.unit.player is null or { playerType: PlayerType.Computer };

    public static string GetInfoStr(string skillInfoStr, string skillAttrDetail, string skillSAGainStr) =>
        new SkillExplanation(skillInfoStr, skillAttrDetail, skillSAGainStr).ToString();

    protected override void OnCreate()
    {
        originColor1 = imageBg1.color;
        sceneObject.GetOrAdd<Button>().clicked.Add(OnClick);
    }

    public void Show(Part part, SkillInfo skillInfo, bool showCate, bool showLevel)
    {
        this.part = part;
        this.skillInfo = skillInfo;
        this.showCate = showCate;
        this.showLevel = showLevel;
        imageIcon.sprite = skillInfo.GetIcon();
        // The level switch is passed on as a number, 1 for shown and 0 for hidden.
        textName.text = skillInfo.IsNameTextVaild() ? skillInfo.ToNameText(1, true, false, showCate, showLevel ? 1 : 0) : UnknownName();
        // A quality colour replaces only the hue; the alpha stays that of the image.
        imageBg1.color = skillInfo.HasQualityColor(out var color) ? color.WithAlpha(imageBg1.color.a) : originColor1;
    }

    /// <summary>
    /// A missing part, unit or player counts as foreign, just as a computer player does.
    /// </summary>
    private string UnknownName() => isForeign ? KestLocalization.GetCore("Skill", "Unknown") : KestLocalization.Get("UnknownSkillName");

    private string UnknownDescription() => isForeign
        ? $"{AttributeValueFmt.Highlight2(UnknownName())}\n{KestLocalization.GetCore("SkillDesc", "Unknown")}"
        : KestLocalization.Get("UnknownSkillDesc");

    private void OnClick()
    {
        if (skillInfo is null) return;
        // The substitute has empty details and gain, so its text is the description alone, without
        // links.
        var explanation = skillInfo.IsNameTextVaild()
            ? SkillExplanation.Of(skillInfo, showCate, showLevel)
            : new SkillExplanation(UnknownDescription(), "", "");
        explanation.ShowAt(PartHint.PointAbove(sceneObject));
    }
}
