/*
 * Compares today's network date with the date stored beside the best level and lowers that level
 * by a configured step for each day between. The new level and today's date go out in one value,
 * so the same days are not charged twice. If the current level lies above the lowered best, the
 * run is taken back to it.
 */
using System.Globalization;

namespace Game;

/// <content>The best level sinks a little with every day.</content>
public partial class QXEndlessData
{
    private const string dateFormat = "yyyy-MM-dd";

    public void CheckReduce()
    {
        if (!ConfigMisc._.EndlessBestReduceEnable || !GameClient.allowDataAPI) return;
        var today = KestNetworkTime.time.Date;
        var todayText = today.ToString(dateFormat, Numbers.culture);
        var lastText = QXWorldData.states.GetStr(stateEndlessBestLevel);
        if (lastText == "") DataAPI.PlayerStates_SetStrOne(stateEndlessBestLevel, todayText);
        // An empty text fails to parse, so the first call only stores a date and lowers nothing.
        if (!DateTime.TryParseExact(lastText, dateFormat, Numbers.culture, DateTimeStyles.None, out var last)) return;
        var days = (today - last).Days;
        if (days >= 1 && bestLevel > ConfigMisc._.EndlessBestReduceMinLimit) SinkTo(Reduced(bestLevel, days), todayText);
    }

    /// <summary>
    /// The step is chosen anew each day from the level already lowered: with steps of 5 from 100
    /// and 2 from 50, level 103 falls to 98 and then to 96.
    /// </summary>
    private static int Reduced(int level, int days)
    {
        var config = ConfigMisc._;
        for (var day = 0; day < days && level > config.EndlessBestReduceMinLimit; day++)
        {
            level -= level switch
            {
                >= 200 => config.EndlessBestReducePerDay200,
                >= 100 => config.EndlessBestReducePerDay100,
                >= 50 => config.EndlessBestReducePerDay50,
                _ => config.EndlessBestReducePerDay,
            };
        }
        return Math.Max(level, config.EndlessBestReduceMinLimit);
    }

    private void SinkTo(int level, string today)
    {
        var best = Change(stateEndlessBestLevel, level);
        best.setStr = true;
        best.valueStr = today;
        // With a best level sunk to 110, a run at 90 goes on untouched, while one at 115 restarts
        // at 110.
        if (level >= curLevel)
        {
            DataAPI.PlayerStates_SetValue([best]);
            return;
        }
        battleCounter = battlesPerLevel;
        // Takes the level as an argument because curLevel still reads the stored state, which the
        // request below has yet to change.
        _CreateNewState(level);
        DataAPI.PlayerStates_SetValue([best, Change(stateEndlessCurrentLevel, level)])?.AddRspSucc(_ => Save());
    }
}
