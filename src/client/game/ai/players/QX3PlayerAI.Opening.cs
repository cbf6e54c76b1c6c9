/*
 * Picks one opening by rush level and runs it as a routine after two seconds; Update returns at
 * once, with its timers standing still, until the routine clears _inOpenGambit a second later.
 */
namespace Game;

/// <content>The first waves, which come before it looks at the battle.</content>
public sealed partial class QX3PlayerAI
{
    /// <summary>In which order the lanes get their ships: the middle one first.</summary>
    private static readonly int[] openingLanes = [1, 0, 2];

    private bool _inOpenGambit = true;

    private void Open()
    {
        Action[] rushes = [_OpenGambit1, _OpenGambit2, _OpenGambit3];
        var gambit = rushLevel < 1 ? _OpenGambit0 : KestRandom.OneInArray(rushes);
        QXBattle.monoInstance!.StartRoutine(Open(gambit));
    }

    private IEnumerator<Wait> Open(Action gambit)
    {
        yield return Wait.Seconds(2);
        gambit();
        yield return Wait.Seconds(1);
        _inOpenGambit = false;
    }

    private void _OpenGambit0()
    {
        // Each lane draws a count between what 0 and 2 points buy, so a unit that costs 3 never
        // comes here.
        foreach (var lane in openingLanes) _BuildUnitPoints(QXUnitPosition.Main, lane, 0, 2);
    }

    private void _OpenGambit1()
    {
        foreach (var lane in openingLanes) _BuildUnitPoints(QXUnitPosition.Main, lane, 3, 6);
    }

    private void _OpenGambit2() => _BuildUnitMax(QXUnitPosition.Main, 1);

    private void _OpenGambit3()
    {
        // Each lane has a one in three chance of 4 to 6 units, so about 8 times in 27 this opening
        // orders nothing.
        for (var lane = 0; lane < openingLanes.Length; lane++)
            if (KestRandom.Range(0, 3) == 0) _BuildUnit(QXUnitPosition.Main, lane, 4, 6);
    }
}
