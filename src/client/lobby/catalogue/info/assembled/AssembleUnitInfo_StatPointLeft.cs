namespace Game;

/// <summary>The stat points that the player may still give a ship.</summary>
public class AssembleUnitInfo_StatPointLeft : CountingRow
{
    public void MC_Show(AssembleUnit unit) =>
        Count(unit, KestLocalization.Get("StatPointMisc", "LeftPoint"), unit.statPointGrowth!.freeLeft);
}
