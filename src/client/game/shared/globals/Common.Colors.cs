/*
 * Holds the fixed text and category colours, and derives the palettes by quality from a single
 * array. PublishConfig passes in ConfigPartQuality.color once the tables have gone through, if it
 * isn't empty. Until then the palettes are empty arrays, so indexing them by quality throws.
 */
namespace Game;

/// <content>The colours that stand for qualities and categories.</content>
public static partial class Common
{
    public static readonly Color normalTextColor = KestColor.HexStrToColor("47DFFFFF");
    public static readonly Color normalQualityColor = KestColor.HexStrToColor("D1F4FFFF");
    public static readonly Color normalRewardQualityColor = KestColor.HexStrToColor("49CEFFFF");
    public static readonly Color diableCharColor = KestColor.HexStrToColor("AFAFAFFF");
    public static readonly Color categorgyAttackColor = KestColor.HexStrToColor("FFC700FF");
    public static readonly Color categorgyDefenceColor = KestColor.HexStrToColor("4699FFFF");
    public static readonly Color categorgySupportColor = KestColor.HexStrToColor("8FEC88FF");
    public static readonly Color categorgySkillColor = KestColor.HexStrToColor("FF00F5FF");
    public static readonly Color categorgyDefaultColor = KestColor.HexStrToColor("49CEFFFF");

    public static Color normalCharColor { get; private set; } = new(0, 1, 0);

    /// <summary>By quality: of parts, and of what takes over their colours with small changes.</summary>
    public static Color[] qualityColors { get; private set; } = [];
    public static Color[] normalColors { get; private set; } = [];
    public static Color[] rewardColors { get; private set; } = [];
    public static Color[] blueprintColors { get; private set; } = [];
    public static Color[] driverQualityColors { get; private set; } = [];
    public static Color[] affixQualityColors { get; private set; } = [];

    /// <summary>
    /// The match is exact and case-sensitive: "attack", an empty string or null gets the default
    /// colour.
    /// </summary>
    public static Color GetCategoryColor(string category) => category switch
    {
        "Attack" => categorgyAttackColor,
        "Defence" => categorgyDefenceColor,
        "Skill" => categorgySkillColor,
        "Support" => categorgySupportColor,
        _ => categorgyDefaultColor,
    };

    private static void SetQualityColors(Color[] colors)
    {
        // Keeps the array itself, not a copy, so a later change to its elements shows here but not
        // in the palettes below.
        qualityColors = colors;
        normalCharColor = colors[1];
        normalColors = [normalQualityColor, .. colors[1..]];
        rewardColors = [normalRewardQualityColor, .. colors[1..]];
        blueprintColors = [colors[1], .. colors[1..]];
        // Needs at least eight colours, as index 7 is read below. With eight, this takes 0 1 2 3 6
        // 5 6 7: only quality 4 changes, to the colour of 6.
        driverQualityColors = [.. colors[..4], colors[6], .. colors[5..]];
        // With eight colours this takes 1 1 2 3 6 7 6 7, so qualities 0, 4 and 5 borrow from 1, 6
        // and 7, and the length stays the same.
        affixQualityColors = [colors[1], .. colors[1..4], colors[6], colors[7], .. colors[6..]];
    }
}
