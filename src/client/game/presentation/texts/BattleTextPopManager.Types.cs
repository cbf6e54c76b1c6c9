/*
 * Lays out the type index that picks a text's colour, its waiting queue and its counters in a
 * cell. Kinds 0 to 19 belong to one side, 20 to 39 repeat them for the other, and the common ones
 * begin at 40. TypeOf builds such an index from a player and GetColorIndex from a faction, so both
 * rest on PLAYER_COLOR_SIZE and on the order of colorType.
 */
namespace Game;

/// <content>The kinds of texts and their colours.</content>
public partial class BattleTextPopManager
{
    public const int DAMAGE = 0;
    public const int DAMAGE_ON_SHIELD = 1;
    public const int DAMAGE_ON_ARMOR = 2;
    public const int DAMAGE_SPECIAL1 = 3;
    public const int DAMAGE_SPECIAL2 = 4;
    public const int DAMAGE_SPECIAL3 = 5;
    public const int ADD_HP = 6;
    public const int ADD_SHIELD = 7;
    public const int ADD_ARMOR = 8;
    public const int ADD_MAGIC = 9;
    public const int ADD_SPECIAL1 = 10;
    public const int ADD_SPECIAL2 = 11;
    public const int ADD_SPECIAL3 = 12;
    public const int STATE_GOOD = 13;
    public const int STATE_BAD = 14;
    public const int STATE_SPECIAL1 = 15;
    public const int STATE_SPECIAL2 = 16;
    public const int STATE_SPECIAL3 = 17;
    public const int OTHER1 = 18;
    public const int OTHER2 = 19;
    public const int PLAYER_COLOR_SIZE = 20;
    public const int PLAYER_COUNT_COUNT = 2;

    /// <summary>Kinds that belong to no player, behind those of both.</summary>
    public const int COMMOM_OTHER = 0;

    public const int COMMON_NO_SPECIFIED = 1;
    public const int COMMON_COLOR_SIZE = 20;

    /// <summary>Kinds of both players, then the common ones.</summary>
    internal const int typeCount = PLAYER_COLOR_SIZE * PLAYER_COUNT_COUNT + COMMON_COLOR_SIZE;

    /// <summary>
    /// Comes to 20 * 2 + 1 = 41, which is the last entry of colorType.
    /// </summary>
    private const int COMMON = PLAYER_COLOR_SIZE * PLAYER_COUNT_COUNT + COMMON_NO_SPECIFIED;

    /// <summary>
    /// Indexed by type: ten colours a line, two lines a side, then entries 40 and 41 for the common
    /// kinds. A kind that gets another number needs its colour moved in both blocks.
    /// </summary>
    public static readonly Color[] colorType =
    [
        .. Colors("FF0000FF FF7C7CFF FF7C7CFF C1AFFFFF 02DDF8FF FF0000FF 3CA1FFFF 89AEFFFF 3CA1FFFF 3CA1FFFF"),
        .. Colors("3CA1FFFF 3CA1FFFF 3CA1FFFF 00FFFFFF FF0000FF 00FFFFFF 00FFFFFF 00FFFFFF 00FFFFFF 00FFFFFF"),
        .. Colors("00FFFFFF A8FAFDFF A8FAFDFF F6DF32FF F802AFFF 00FFFFFF 00FF00FF 90FF90FF 90FF90FF 90FF90FF"),
        .. Colors("90FF90FF 90FF90FF 90FF90FF FF0000FF 00FFFFFF FF0000FF FF0000FF FF0000FF FF0000FF FF0000FF"),
        new(1, 0.92156863f, 0.015686275f), Color.white,
    ];

    private static IEnumerable<Color> Colors(string values) => values.Split(' ').Select(KestColor.HexStrToColor);

    /// <summary>The kind of one side; -1 when the player belongs to none.</summary>
    private static int TypeOf(int kind, int playerId) => playerId < 0 ? -1 : kind + playerId % PLAYER_COUNT_COUNT * PLAYER_COLOR_SIZE;

    /// <summary>
    /// With kind 6, faction 1 gives 6 + 2 % 2 * 20 = 6 and faction 2 gives 6 + 3 % 2 * 20 = 26.
    /// </summary>
    public static int GetColorIndex(int indexInFaction, int faction) =>
        indexInFaction + (faction + 1) % PLAYER_COUNT_COUNT * PLAYER_COLOR_SIZE;
}
