/*
 * Turns battle numbers into short text; the computing is all in GetNumberString, while Init,
 * FreeAll and the drawing methods have empty bodies and change nothing when called.
 * GetNumberString tests the larger limit first, since a number above 10,000,000 also exceeds
 * 10,000. Integer division drops the rest, so 12,999 passes 12 to Numbers.Text and gets a K. Both
 * limits are exclusive: 10,000 goes to Numbers.Text undivided, and 10,000,000 still takes the K
 * form. Negative numbers match neither limit, so they are not shortened, whatever their size.
 */
namespace Game;

/// <summary>Shows damage, heals and states as short texts over the field.</summary>
public class BattleTextPopManager : Component
{
    public static void Init() { }
    public static void FreeAll() { }
    public static void DrawDamageUnit(int number, int playerId, Vector3 p, bool crit, float referenceSize) { }
    public static void DrawDamageShield(int number, int playerId, Vector3 p, bool crit, float referenceSize) { }
    public static void DrawDamageArmor(int number, int playerId, Vector3 p, bool crit, float referenceSize) { }
    public static void DrawAddHp(int number, int playerId, Vector3 p, bool crit, float referenceSize) { }
    public static void DrawAddShield(int number, int playerId, Vector3 p, bool crit, float referenceSize) { }
    public static void DrawAddArmor(int number, int playerId, Vector3 p, bool crit, float referenceSize) { }
    public static void DrawGoodState(string text, int playerId, Vector3 p, bool crit, float referenceSize) { }
    public static void DrawBadState(string text, int playerId, Vector3 p, bool crit, float referenceSize) { }

    /// <summary>In the colour slot that a source of damage names.</summary>
    public static void Draw(int number, int colorIndex, int playerId, Vector3 p, bool crit, float referenceSize) { }

    public static void Draw(string text, int colorIndex, int playerId, Vector3 p, bool crit, float referenceSize) { }
    public static void Draw(string text, Color color, Vector3 p, bool crit, float referenceSize) { }
    public static void DrawPunch(string text, Color color, Vector3 p, float referenceSize) { }

    /// <summary>A short form: "10K", "12M".</summary>
    public static string GetNumberString(int number) => number switch
    {
        > 10_000_000 => Numbers.Text(number / 1_000_000) + "M",
        > 10_000 => Numbers.Text(number / 1_000) + "K",
        _ => Numbers.Text(number),
    };
}
