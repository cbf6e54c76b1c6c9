/*
 * Draws whatever part partData holds. Subclasses set partData and then call Refresh, which tints
 * the frame and lets either Draw fill the cell or Clear empty it. A cell can be given one part
 * after another, so a mark that Draw sets needs its counterpart in Clear, or the previous part's
 * mark would remain. The glow comes from QualityEffectManager and is freed again by Clear and
 * Hide.
 */
namespace Game;

/// <summary>Base of the cells that draw one part; a template sets only the marks that it has.</summary>
public abstract class PartCell : Component
{
    [Authored] public Image imagePartIcon = null!, imageQuality = null!;
    [Authored] public Text textLevel = null!;
    [Authored] public Text? textStar;
    [Authored] public PartUserFlagIcon? userFlagIcon;
    [Authored] public PartViewAffixBarsPanel? cateAffixPanel;
    [Authored] public PartViewLevelPanel? levelPanel;
    [Authored] public PartViewTipsPanel? tipsPanel;
    [Authored] public PartViewAffixBestImage? affixQualityImage;
    [Authored] public PartViewCategoryImage? categoryImage;

    public bool showUserFlagIcon;

    /// <summary>
    /// The frame's own alpha, null until the first Refresh.
    /// </summary>
    private float? orignQualityAlpha;

    public DataPart? partData { get; protected set; }

    public CanvasGroup cg => sceneObject.GetOrAdd<CanvasGroup>();

    /// <summary>On the frame, the glows of quality and stars lie below the picture and the numbers.</summary>
    private UIRect glowHolder => imageQuality.uiRect;

    /// <summary>The common icon of a part that has no definition.</summary>
    protected abstract string invalidIcon { get; }

    /// <summary>How full the warehouse is.</summary>
    public static string CapacityText()
    {
        var (count, capacity) = (QXWorldData.parts.count, QXWorldData.parts.capacity);
        // Only a count above the capacity turns red: 100/100 stays plain, 101/100 shows a red 101.
        var held = count > capacity ? QXUtils.TextColor($"{count}", new Color(1, 0, 0)) : $"{count}";
        return KestLocalization.FormatUI("Capacity", $"{held}/{capacity}");
    }

    public virtual void Refresh()
    {
        // Read once, before the next line can overwrite it: an empty cell makes the frame fully
        // transparent, and reading the alpha after that would keep the frame invisible for later
        // parts.
        orignQualityAlpha ??= imageQuality.color.a;
        imageQuality.color = partData is null ? default : FrameColor(partData.quality).WithAlpha(orignQualityAlpha.Value);
        // A part that exists but isn't valid keeps its frame colour and still goes to Clear.
        if (partData is { isValid: true }) Draw(partData);
        else Clear();
    }

    public virtual void Hide()
    {
        partData = null;
        QualityEffectManager.Free(glowHolder);
        sceneObject.SetActive(false);
    }

    /// <summary>
    /// A quality outside 0 to QualityMaxCount - 1 gets the colour of quality 0.
    /// </summary>
    private static Color FrameColor(int quality) => PartQuality.GetColor(quality is >= 0 and < PartQuality.QualityMaxCount ? quality : 0);

    private void Draw(DataPart part)
    {
        var picture = IconCacheManager.GetIcon("GUI/PartIcon", PartDefine.GetIcon(part.name));
        imagePartIcon.sprite = picture ?? IconCacheManager.CommonIcon("Unknown");
        QualityEffectManager.Get(glowHolder, part.quality, part.star);
        textLevel.text = Numbers.Text(part.level);
        if (textStar != null) textStar.text = part.star > 0 ? $"+{part.star}" : "";
        userFlagIcon.Living()?.Init(showUserFlagIcon ? part : null);
        cateAffixPanel.Living()?.Show(part);
        affixQualityImage.Living()?.Show(part);
        categoryImage.Living()?.Show(part);
        levelPanel.Living()?.Show(part);
        tipsPanel.Living()?.Show(part);
    }

    private void Clear()
    {
        // Tells an empty cell from one whose part is invalid; the subclass picks the icon for the
        // latter.
        imagePartIcon.sprite = IconCacheManager.CommonIcon(partData is null ? "None" : invalidIcon);
        QualityEffectManager.Free(glowHolder);
        textLevel.text = "";
        if (textStar != null) textStar.text = "";
        userFlagIcon.Living()?.Init(null);
        cateAffixPanel.Living()?.Hide();
        affixQualityImage.Living()?.Show(null);
        categoryImage.Living()?.Show(null);
        levelPanel.Living()?.Hide();
        tipsPanel.Living()?.Hide();
    }
}
