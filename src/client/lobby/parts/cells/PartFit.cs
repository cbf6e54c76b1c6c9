namespace Game;

/// <summary>What keeps a part of the warehouse off a ship.</summary>
public static class PartFit
{
    /// <summary>The key of the first reason among the scene's messages; null when the ship can take the part.</summary>
    /// <param name="freedPower">What the part that makes way for it has used.</param>
    public static string? WhyNot(DataPart part, AssembleUnit ship, int freedPower = 0)
    {
        if (part.powerCost > 0 && part.powerCost > ship.leftPower + freedPower) return "NoEnoughPower";
        if (part.level > QXWorldData.playerBase.level) return "PartPluginLevelLimit";
        if (part.quality == PartQuality.Unique9 && BearsTwin(ship, part)) return "UniquePartInstallOnlyOne";
        if (part.quality == PartQuality.Artifact7 && BearsTwin(ship, part)) return "ArtifactPartInstallOnlyOne";
        var hulls = PartDefine.GetItem(part.name)?.limitMainFrame;
        return hulls is null || hulls.Contains(ship.mainFrame!.name) ? null : "PartLimitMainFrameDismatch";
    }

    private static bool BearsTwin(AssembleUnit ship, DataPart part) =>
        ship.allParts.Any(other => other.quality == part.quality && other.dataPart?.name == part.name);
}
