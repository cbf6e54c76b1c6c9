namespace Game;

/// <content>Which parts may go onto a unit that a player designs.</content>
public partial class Part
{
    /// <param name="level">With the star, what its power cost is worked out for; -1 for its own.</param>
    public static bool InstallCheck(DataPart partData, CustomUnit unit, int powerCostUseAdd, int level, int star)
    {
        var cost = level >= 1 && star >= 0 ? partData.GetPowerCost(level, star) : partData.powerCost;
        if (cost > 0 && powerCostUseAdd + cost + unit.curPowerUsed > unit.powerSupply) return false;
        return partData.level <= QXWorldData.player.playerBase!.level
            && !HasSecond(unit, partData, PartQuality.Artifact7) && InstallCheck_WhenInit(partData, unit);
    }

    /// <summary>What is tested again when a saved unit is opened.</summary>
    public static bool InstallCheck_WhenInit(DataPart partData, CustomUnit unit) =>
        !HasSecond(unit, partData, PartQuality.Unique9)
        && PartDefine.GetItem(partData.name)?.limitMainFrame?.Contains(unit.mainFrame!.name) != false;

    /// <summary>Whether the unit already bears another part of this name, for qualities that allow only one.</summary>
    private static bool HasSecond(CustomUnit unit, DataPart partData, int quality) => partData.quality == quality
        && Array.Exists(unit.allParts, part => part.quality == quality && part.id != partData.id && part.name == partData.name);
}
