namespace Game;

/// <summary>How many levels lie between something and the player's base, which is as far as suggestions go.</summary>
internal static class LevelsAhead
{
    /// <param name="most">0 or less for no limit.</param>
    internal static int Of(DataPart part, int most) => Count(part.level, ConfigCommon._.PartMaxLevel, most);

    internal static int Of(DataGenericUnitEx unit, int most) => Count(unit.level, ConfigCommon._.GenericUnitMaxLevel, most);

    // A plan beyond the highest level would be paid for first and refused then.
    private static int Count(int level, int highest, int most) =>
        Math.Clamp(Math.Min(QXWorldData.playerBase.level, highest) - level, 0, most > 0 ? most : int.MaxValue);
}
