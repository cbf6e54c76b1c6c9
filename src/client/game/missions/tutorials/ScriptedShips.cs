namespace Game;

/// <summary>Sends the ships of a tutorial's script into the battle, one after the other.</summary>
/// <param name="player">0 helps the player, 1 attacks him.</param>
/// <param name="gap">Seconds after each ship.</param>
internal readonly record struct ScriptedShips(int player, int level, float gap = 0.02f)
{
    internal const int middle = 1;

    /// <summary>Sends ships of one kind to one lane.</summary>
    internal Wait Send(int count, string name, int lane = middle) => SendOn([.. Enumerable.Repeat(lane, count)], name);

    /// <summary>One ship for each entry of the lanes.</summary>
    internal Wait SendOn(int[] lanes, string name) => Run(name, 0, lanes.Select(lane => (lane, 0f)));

    /// <summary>One ship at each place across the middle lane, so far behind the start line.</summary>
    internal Wait SendAt(float[] places, string name, float behind = 0) => Run(name, behind, places.Select(x => (middle, x)));

    internal Unit? Create(string name, int lane, float x = 0, float behind = 0, bool center = false) =>
        QXBattle.isGameStop
            ? null
            : QX2BattleMain.instance!.CreateUnit(player, new DataGenericUnit(name, level, 0), lane, behind, center, x, mustCreate: false);

    private Wait Run(string name, float behind, IEnumerable<(int lane, float x)> places) =>
        Wait.For(QXBattle.monoInstance!.StartRoutine(CreateInTurn(name, behind, places)));

    private IEnumerator<Wait> CreateInTurn(string name, float behind, IEnumerable<(int lane, float x)> places)
    {
        foreach (var (lane, x) in places)
        {
            Create(name, lane, x, behind);
            if (gap > 0) yield return Wait.Seconds(gap);
        }
    }
}
