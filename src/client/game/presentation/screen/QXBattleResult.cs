/*
 * Plain numbers for the outcome; 3 to 5 are defeats, so a test for Lose alone misses two.
 */
namespace Game;

/// <summary>How a battle ended.</summary>
public static class QXBattleResult
{
    public const int Init = 0;
    public const int NoResult = 1;
    public const int Win = 2;
    public const int Lose = 3;
    public const int LoseForTimeout = 4;
    public const int LoseForQuit = 5;
}
