/*
 * Holds the shared choice of kind, finer kind and main category in static fields, while the
 * quality lives in QXOption; Narrow turns them all into a PartFilter. A filter button writes its
 * value to these fields and then invokes onFilterChanged, on which each enabled bar folds its
 * lists and rewrites its labels. The Show methods decide which values a bar offers and hand them
 * to the buttons of a row. An empty string or PartSub._Error stands for no choice.
 */
namespace Game;

/// <summary>The bar that narrows a list of parts. The choice is the same in all bars, and outlives them.</summary>
public class PartListViewSubFilterListPanel : Component
{
    public static PartSub partSubFilter;
    public static string partSub2Filter = "", partCategoryMain = "";
    public static Action? onFilterChanged;

    private static readonly Color anyColor = new(0.3f, 0.9f, 1);
    private static readonly int[] specialQualities = [4, 5, 7, 9, 10, 11];

    [Authored] public SceneObject partSubFilterList = null!, partSub2FilterList = null!;
    [Authored] public SceneObject partCategoryMainFilterList = null!, partQualityFilterList = null!;
    [Authored] public CanvasGroup? canvas;
    [Authored] public WindowShowWithEffect buttonPartCategoryMainFilterShow = null!, buttonQualityFilterShow = null!;
    [Authored] public Text textPartCategoryMainFilterShow = null!, textQualityFilterShow = null!;
    [Authored] public Image iconPartCategoryMainFilterShow = null!, iconQualityFilterShow = null!;

    /// <summary>
    /// Registered at the first use of the class. A reset also drops the handlers, so whoever
    /// listened has to subscribe again.
    /// </summary>
    static PartListViewSubFilterListPanel() => Engine.OnReset(() =>
    {
        Reset();
        onFilterChanged = null;
    });

    /// <summary>Forgets all that was chosen but the quality.</summary>
    public static void Reset()
    {
        partSubFilter = PartSub._Error;
        partSub2Filter = partCategoryMain = "";
    }

    /// <summary>Adds what was chosen to a filter.</summary>
    public static PartFilter Narrow(PartFilter filter)
    {
        var quality = GetQualityFilter(QXOption.partViewQualityFilter);
        // Special stands for several qualities and passes the whole set; All adds no condition,
        // and another choice passes its one number.
        if (quality == (int)PartListViewQualityFilterType.Special) filter.SetQuality(specialQualities);
        else if (quality != (int)PartListViewQualityFilterType.All) filter.SetQuality(quality);
        if (partSubFilter != PartSub._Error) filter.SetPartSub(partSubFilter);
        if (partSub2Filter != "") filter.SetPartSub2(partSub2Filter);
        if (partCategoryMain != "") filter.SetPartCategoryMain(partCategoryMain);
        return filter;
    }

    /// <summary>The quality that a choice stands for; "special" and "all" keep their own numbers.</summary>
    public static int GetQualityFilter(PartListViewQualityFilterType type) => type switch
    {
        PartListViewQualityFilterType.Legendary6 => PartQuality.Legendary6,
        PartListViewQualityFilterType.Set8 => PartQuality.Set8,
        PartListViewQualityFilterType.Unique9 => PartQuality.Unique9,
        _ => (int)(Enum.IsDefined(type) ? type : PartListViewQualityFilterType.All),
    };

    public static Color GetPartCategoryMainColor(string category) => category switch
    {
        "Attack" => new Color(1, 0, 0),
        "Skill" => new Color(1, 0, 1),
        "Defence" => new Color(0.3f, 0.6f, 1),
        "Support" => new Color(0, 1, 0),
        _ => anyColor,
    };

    internal static void Label(PartListViewQualityFilterType type, Text text, Image icon)
    {
        var quality = GetQualityFilter(type);
        text.text = KestLocalization.Get("Quality", $"i{quality}");
        // The number can be cast back to a choice here because Special and All keep their own
        // numbers.
        text.color = icon.color = (PartListViewQualityFilterType)quality switch
        {
            PartListViewQualityFilterType.All => anyColor,
            PartListViewQualityFilterType.Special => new Color(1, 0, 0),
            _ => PartQuality.GetColor(quality),
        };
    }

    internal static void Label(string category, Text? text, Image? icon)
    {
        if (icon != null) icon.sprite = PartLooks.CategoryIcon(category);
        if (text == null) return;
        // No category is the empty string in the filter, but has the key All in the texts.
        text.text = KestLocalization.Get("PartCategoryMain", category == "" ? "All" : category);
        text.color = GetPartCategoryMainColor(category);
    }

    protected override void OnEnable()
    {
        onFilterChanged += FilterChanged;
        // Choices made while the bar was disabled weren't heard, so the labels are brought up to
        // date here.
        FilterChanged();
        if (canvas != null) canvas.blocksPointer = true;
    }

    /// <summary>
    /// The static onFilterChanged would otherwise go on calling, and holding, a disabled bar.
    /// </summary>
    protected override void OnDisable() => onFilterChanged -= FilterChanged;

    /// <summary>Folds both lists, and writes the choice on their buttons.</summary>
    public void FilterChanged()
    {
        foreach (var drawer in new[] { buttonPartCategoryMainFilterShow, buttonQualityFilterShow })
        {
            drawer.sceneObject.SetActive(true);
            drawer.Hide();
        }
        Label(QXOption.partViewQualityFilter, textQualityFilterShow, iconQualityFilterShow);
        Label(partCategoryMain, textPartCategoryMainFilterShow, iconPartCategoryMainFilterShow);
    }

    public void ShowDefaultMainCategory()
    {
        FilterChanged();
        Offer(partCategoryMainFilterList, ["Attack", "Skill", "Defence", "Support"], "");
    }

    public void ShowSub2Weapon() => Offer(partSub2FilterList, ["Kinetic", "Energy", "Explosive", "Particle", "Quantum"], "");

    public void ShowSub2Skill() => Offer(partSub2FilterList, ["Damage", "Support", "Modify"], "");

    /// <summary>
    /// Hides the row only; partSub2Filter keeps its value, and Narrow goes on applying it.
    /// </summary>
    public void HideSub2() => partSub2FilterList.SetActive(false);

    /// <summary>Without any the row is hidden.</summary>
    public void ShowSubs(params PartSub[] subs) => Offer(partSubFilterList, subs, PartSub._Error);

    /// <summary>
    /// Gives the buttons of a row their values by position. With three values and five children the
    /// first three show theirs, and the last two get none, by which Init hides them. Each child
    /// must carry a button for T whose own empty value equals none; values beyond the number of
    /// children aren't shown.
    /// </summary>
    private static void Offer<T>(SceneObject row, T[] values, T none)
    {
        row.SetActive(values.Length > 0);
        foreach (var (index, child) in row.children.Index())
            child.Get<PartListViewValueFilterButton<T>>()!.Init(index < values.Length ? values[index] : none);
    }

    public void LayoutRebuild()
    {
        // The rows come before their parent, whose layout depends on their new sizes.
        foreach (var row in new[] { partSubFilterList, partCategoryMainFilterList, partSubFilterList.parent! }) row.uiRect!.LayOut();
    }
}
