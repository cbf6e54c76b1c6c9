namespace Game;

/// <content>The strips of the lanes, which spread new units across them.</content>
public partial class QX2BattleMain
{
    private const int subChannels = QXConst.subChannelCount;

    /// <summary>By player and lane.</summary>
    public readonly SubChlUse[][][] subChlUses = [NewSubChl(), NewSubChl()];

    private static SubChlUse[][] NewSubChl() => [new SubChlUse[subChannels], new SubChlUse[subChannels], new SubChlUse[subChannels]];

    private static float LeftOf(int lane) => QXBattle.channelPosX[lane] - QXConst.battleQXmoveChannelHalfWidth;

    private void ClearSubChl()
    {
        foreach (var lanes in subChlUses)
            foreach (var lane in lanes) Array.Clear(lane);
    }

    public void UnitListUpdate(QXUnitAI ai, int playerId, int channel)
    {
        CalcSubChlUse(ai, subChlUses[playerId][channel], channel);
        if (QXBattle.isGameStop && ai.PeekCmd() != QXUnitAI.Stop) StopUnit(ai);
    }

    public static void CalcSubChlUse(QXUnitAI ai, SubChlUse[] subChlUse, int channel)
    {
        var strip = Numbers.Truncate((ai.unit.position.x - LeftOf(channel)) / QXConst.subChannelSpace);
        ai.subChl = Math.Clamp(strip, 0, subChlUse.Length - 1);
        var reach = ai.unit.unitSize switch
        {
            UnitSize.Middle or UnitSize.Large => 1,
            UnitSize.VeryLarge => 2,
            UnitSize.Huge => 3,
            _ => 0,
        };
        var first = Math.Max(ai.subChl - reach, 0);
        var last = Math.Min(ai.subChl + reach, subChlUse.Length - 1);
        for (var i = first; i <= last; i++)
        {
            if (ai.unit.isVeryLarge) subChlUse[i].locked = true;
            else subChlUse[i].count++;
        }
    }

    /// <summary>The emptiest strip; among equal ones the nearest to the preferred one, which is drawn when it is -1.</summary>
    public static int _SelectLeastUnitSubChl(SubChlUse[] subChlUses, int priorPos)
    {
        var length = subChlUses.Length;
        if (priorPos < 0) priorPos = KestRandom.Range(0, length);
        var (best, least) = (-1, int.MaxValue);
        for (var i = 0; i < length; i++)
        {
            // One to the left, one to the right, two to the left, and so on, around the ends.
            var away = (i + 1) / 2 * (i % 2 == 0 ? 1 : -1);
            var place = (priorPos + away + length) % length;
            if (!subChlUses[place].locked && subChlUses[place].count < least) (best, least) = (place, subChlUses[place].count);
        }
        return best < 0 ? KestRandom.Range(0, length) : best;
    }

    private float PickX(int playerId, int lane, Unit unit)
    {
        var strip = _SelectLeastUnitSubChl(subChlUses[playerId][lane], unit.isVeryLarge ? subChannels / 2 : -1);
        return LeftOf(lane) + (strip + KestRandom.Range(0, 2)) * QXConst.subChannelSpace;
    }
}
