/*
 * Logs the contents of the pickers, one log entry per table, for checking which parts can be drawn
 * and with what weights. _Debug walks the groups and Show turns one table into text.
 */
using System.Text;
using PartPicker = Game.KestConditionalWeightEvent<string, Game.PartDefine.WECondition>;

namespace Game;

/// <content>Shows what can be drawn.</content>
public static partial class PartDefine
{
    public static void _Debug()
    {
        // Index 0 is the group that the qualities up to 4 share.
        Show("weTypeRandom", "type", pickers[0].byType);
        Show("weSubRandom", "sub", pickers[0].bySub);
        Show("weRTypeRandom", "rType", pickers[0].byRType);
        EngineLog.Info($"weAllRandom:\n{pickers[0].all.Debug()}");
        // The shared group is cut off here, so index 0 in the titles below means quality 5.
        var special = pickers[1..];
        for (var i = 0; i < special.Length; i++) Show($"weTypeSpecial[{i}]", "type", special[i].byType);
        for (var i = 0; i < special.Length; i++) Show($"weSubSpecial[{i}]", "sub", special[i].bySub);
        for (var i = 0; i < special.Length; i++) Show($"weRTypeSpecial[{i}]", "rType", special[i].byRType);
        for (var i = 0; i < special.Length; i++) EngineLog.Info($"weAllSpecial[{i}]:\n{special[i].all.Debug()}");
    }

    private static void Show<TKey>(string title, string key, Dictionary<TKey, PartPicker> table) where TKey : notnull
    {
        var text = new StringBuilder($"{title}:\n");
        foreach (var (name, picker) in table) text.Append($"{key}={name}\n{picker.Debug()}");
        EngineLog.Info(text.ToString());
    }
}
