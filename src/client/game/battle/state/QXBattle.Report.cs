/*
 * Builds a plain text snapshot of the battle, with a header and then one block for each unit list,
 * and writes missing lists and units out as null so that it also works before set-up or after a
 * reset.
 */
using System.Text;

namespace Game;

/// <content>The state of the battle as text, for reports of errors.</content>
public partial class QXBattle
{
    /// <summary>The text of a battle report.</summary>
    public static string Debug()
    {
        var text = new StringBuilder($"{gameMode},missionId={missionId},gameTimer={Numbers.Text(gameTimer)},gameTime={gameTime}\n")
            .Append($"time={Numbers.Text(Time.now)}\n{UnitManager.Debug()}\n==================================\n");
        if (otherUnits is null) text.Append("~~otherUnits=null\n");
        // With otherUnits null the comparison with a null length is false, so the loop is skipped
        // without a check of its own.
        for (var player = 0; player < otherUnits?.Length; player++) Debug(text, $"~~otherUnits{player}", otherUnits[player]);
        if (chlUnits is null) text.Append("~~chlUnits=null\n");
        for (var player = 0; player < chlUnits?.Length; player++)
            for (var lane = 0; lane < chlUnits[player].Length; lane++) Debug(text, $"~~chlUnits{player}.{lane}", chlUnits[player][lane]);
        return text.ToString();
    }

    private static void Debug(StringBuilder text, string name, KestLinkedList<QXUnitAI> units)
    {
        text.Append($"{name}={units.Count}\n");
        foreach (var ai in units) text.Append(DebugUnit(ai)).Append(", ");
        text.Append('\n');
    }

    /// <summary>
    /// Tests the AI before its unit, as a list may hold either gap until the next walk removes it.
    /// A full entry reads like 12:Tank:Dying:0.
    /// </summary>
    public static string DebugUnit(QXUnitAI? ai)
    {
        if (ai == null) return "ai=null";
        return ai.unit == null ? "ai.unit=null" : $"{ai.unit.id}:{ai.unit.unitName}:{ai.unit.state}:{ai.unit.curHp}";
    }
}
