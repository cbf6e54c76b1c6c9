namespace Game;

/// <summary>A summoning skill that can also send out a whole wave.</summary>
public sealed class SkillSummonUnitMulti : SkillSummonUnit
{
    /// <summary>Summons one unit at each point, or none while the stock is too small for that.</summary>
    public bool SummonWave()
    {
        if (!TakeFromStock(_summonPoints.Count)) return false;
        foreach (var point in _summonPoints) Make(point);
        return true;
    }
}
