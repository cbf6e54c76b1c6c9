/*
 * Holds one counter per stat and turns them into gains on a base value. The whole-number gain is
 * the float gain cut down, so both rest on one calculation.
 */
namespace Game;

/// <summary>The stat points of a unit and what they add to its values.</summary>
public sealed class StatPoint
{
    /// <summary>
    /// Also sizes the arrays of StatPointGrowth, so an index that is valid in one is valid in all.
    /// </summary>
    public const int statCount = 5;

    public readonly int[] statPoints = new int[statCount];

    /// <summary>
    /// The fraction goes only after the whole gain has been worked out.
    /// </summary>
    public int GetGainInt(float baseValue, StatGainType type) => Numbers.Truncate(GetGainFloat(baseValue, type));
    public float GetGainFloat(float baseValue, StatGainType type) => throw new NotImplementedException();
    public int GetAttackGain(float baseValue, DamageType damageType) => throw new NotImplementedException();
    public float GetGainPercent(StatGainType type) => throw new NotImplementedException();
    public string GetGainTextPerPoint(int stat) => throw new NotImplementedException();
    public string GetGainTextTotal(int stat) => throw new NotImplementedException();
}
