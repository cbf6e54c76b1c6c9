namespace Game;

/// <summary>
/// Something that a mission does after a delay and then again and again, until it has done it often enough or the battle stops.
/// </summary>
/// <param name="maxWave">0 or less: without end.</param>
internal sealed class EventRounds(float interval, float delay, int maxWave)
{
    internal int curWave { get; private set; }

    /// <summary>Reads interval, delay and count from three fields of an event's line.</summary>
    internal static EventRounds Read(string[] fields, int first) =>
        new(Numbers.ParseFloat(fields[first]), Numbers.ParseFloat(fields[first + 1]), Numbers.ParseInt(fields[first + 2]));

    internal void Start(Action round) => QXBattle.monoInstance!.StartRoutine(Run(round));

    private IEnumerator<Wait> Run(Action round)
    {
        yield return Wait.Seconds(delay);
        while (!QXBattle.isGameStop)
        {
            round();
            curWave++;
            if (curWave == maxWave) yield break;
            yield return Wait.Seconds(interval);
        }
    }
}
