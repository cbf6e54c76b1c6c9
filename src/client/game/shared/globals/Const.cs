/*
 * Gathers fixed numbers, rich-text patterns and a parking position for the rest of the game, and
 * looks up attribute names through KestLocalization. Nothing here changes while the game runs. The
 * patterns hold numbered placeholders that the caller fills in.
 */
namespace Game;

/// <summary>The game's constants.</summary>
public static class Const
{
    public const int CAST_HIT_CACHE_COUNT = 256;
    public const int PREFAB_UNIT_ID = 99999;

    /// <summary>The name of an effect that shows nothing.</summary>
    public const string NONE_EFFECT = "NONE";

    public const float LAB_PART_RETURN_SPEED = 500;
    public const float LAB_ROTATE_SPEED = 180;
    public const float FLOAT_DIFF_TUNE = 0.001f;
    public const float BATTLE_DEFENCE_CALC_FACTOR = 200;
    public const int MAX_LEVEL = 60;
    public const int BILL_TO_MONEY_EXCHANGE_RATE = 0;
    public const float SELL_CUT_RATE = 0.5f;
    public const int FRAGMENTS_COUNT = 6;
    public const int FRAGMENT_GEN_PROB = 25;
    public const int FRAGMENT_SHOWONLY_GEN_PROB = 25;
    public const int PLAYERID_NOREG = -1;
    public const int PLAYERID_MAIN_PLAYER = 0;

    public const string CHAR_ADD_FORMAT_STR = "<color=#00ff00ff>(+{0})</color>";
    public const string CHAR_ADDPERCENT_FORMAT_STR = "<color=#00ff00ff>(+{0}%)</color>";
    /// <summary>
    /// The pattern brings its own minus sign, so it wants the amount without one: 5 gives (-5), but
    /// -5 would give (--5).
    /// </summary>
    public const string CHAR_SUB_FORMAT_STR = "<color=#00ff00ff>(-{0})</color>";
    /// <summary>
    /// Takes two values, and only the brackets and the second one are coloured: 10 and 5 read
    /// (+10+5), with +10 in the colour of the surrounding text.
    /// </summary>
    public const string BASE_CHAR_ADD_FORMAT_STR = "<color=#00ff00ff>(</color>+{0}<color=#00ff00ff>+{1})</color>";
    public const string BASE_CHAR_ADDPERCENT_FORMAT_STR = "<color=#00ff00ff>(</color>+{0}%<color=#00ff00ff>+{1}%)</color>";
    public const string BASE_ADD_FORMAT_STR = "(+{0})";
    public const string BASE_ADD_ADDPERCENT_FORMAT_STR = "(+{0})%";

    /// <summary>Where objects wait that aren't in use.</summary>
    public static readonly Vector3 FAR_AWAY = new(99999, 99999);

    /// <summary>The name of an attribute in the player's language.</summary>
    public static string AttributeText(string attrName) => KestLocalization.GetCore("Attribute", attrName);

    /// <summary>
    /// Puts the value after the translated name with one space between, and adds no sign or unit of
    /// its own.
    /// </summary>
    public static string AttributeText(string attrName, string value) => $"{AttributeText(attrName)} {value}";
}
