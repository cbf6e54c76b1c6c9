/*
 * Writes the words and pictures around the lists of the panel, and answers clicks on the type and
 * score buttons with a hint. ShowKind sets what depends on the data's kind and quality, ShowName
 * the coloured title with its affixes, and ShowFacts the cost, price and remarks, which vary with
 * the tab and the flags. The longer wording comes from PartTexts, and Write puts it in place.
 */
namespace Game;

/// <content>The head and the foot of the panel; a template may leave out what is nullable.</content>
public partial class PartInfoPanel
{
    [Authored] public Text textName = null!, textPreAffix = null!, textPostAffix = null!, textPowerCost = null!, textRemark = null!;
    [Authored] public Text? textPartType, textQuality, textSellPrice, textDesc, textGenericScore;
    [Authored] public Button? buttonTypeInfo, buttonGenericScore;
    [Authored] public Image? imagePart;
    [Authored] public PartViewCategoryImage? cateogryImage;

    protected override void OnCreate()
    {
        // Clicks are hooked up only where the template has the button, which is why the handlers
        // may use it without a check.
        buttonTypeInfo.Living()?.clicked.Add(OnClickTypeInfo);
        buttonGenericScore.Living()?.clicked.Add(OnClickGenericScore);
    }

    /// <summary>
    /// The line break sets the mark below the remark; ShowFacts trims it when nothing stands before
    /// it.
    /// </summary>
    public string GetLockStateMarkText() => partData is { isLock: true } ? "\n" + KestLocalization.GetUI("PartFlagLock") : "";

    private void ShowKind(DataPart data)
    {
        if (buttonTypeInfo != null) buttonTypeInfo.sceneObject.Get<Image>()!.sprite = PartLooks.SubIcon(data.sub);
        if (imagePart != null) imagePart.sprite = GoodsIcons.Part(data.name);
        Write(textQuality, QXUtils.QualityTextColor(data.quality));
        Write(textGenericScore, QXUtils.QualityColor(data.genericScoreLevel, data.quality));
        cateogryImage.Living()?.Show(data);
    }

    private void ShowName(Part shown, DataPart data)
    {
        var affixes = PartTexts.ActiveAffixes(data);
        Write(textPreAffix, PartTexts.AffixNames(affixes, InfoAffix.Category.Pre));
        Write(textPostAffix, PartTexts.AffixNames(affixes, InfoAffix.Category.Post));
        Write(textName, shown.star > 0 ? $"{data.nameText} +{shown.star}" : data.nameText);
        textName.color = textPreAffix.color = textPostAffix.color = Common.qualityColors[shown.quality];
    }

    private void ShowFacts(Part shown, DataPart data)
    {
        var isHull = data.sub == PartSub.MainFrame;
        var showsPower = shown.powerCost > 0 && !isHull && !showsStory;
        Write(textPowerCost, showsPower ? $"{KestLocalization.Get("PowerCost")} {shown.powerCost}" : "");
        Write(textPartType, showsStory ? "" : PartTexts.TypeLine(data));
        Write(textDesc, showsStory ? PartTexts.Description(data) : "");
        // A single blank isn't empty for Write, so without the flag the line stays active and
        // keeps its room.
        Write(textSellPrice, _flag.HasFlag(PartInfoShowFlag.SellPrice) ? PartTexts.SellPrice(data) : " ");
        var slots = isHull && _flag.HasFlag(PartInfoShowFlag.MainframeInfo) ? PartTexts.Slots(shown) : "";
        // A part without slots, remark or lock gives just a line break, which Trim turns into the
        // empty text that hides the line.
        Write(textRemark, $"{slots}\n{PartTexts.Remark(data)}{GetLockStateMarkText()}".Trim());
    }

    /// <summary>An empty text takes no room.</summary>
    private static void Write(Text? text, string words)
    {
        if (text == null) return;
        text.text = words;
        text.sceneObject.SetActive(words != "");
    }

    private void OnClickTypeInfo()
    {
        var below = KestPopupWindowHelper.GetPopupScreenPoint(buttonTypeInfo!.sceneObject.uiRect!, new Vector2(0, -1), 0);
        if (partData is not null) PartHint.Show(PartTexts.TypeHint(partData), below);
    }

    private void OnClickGenericScore()
    {
        if (partData is not { } data) return;
        var grade = QXUtils.QualityColor(data.genericScoreLevel, data.quality);
        var points = QXUtils.QualityColor(Numbers.Text(data.genericScore), data.quality);
        PartHint.ShowAbove(buttonGenericScore!.sceneObject, PartHint.Describe("GenericScore", grade, points));
    }
}
