namespace Game;

/// <summary>A time that runs up to an end and back to 0, again and again.</summary>
internal struct PingPong
{
    private float time;
    private bool falls;

    /// <summary>How far it has come, from 0 to 1.</summary>
    internal float share { get; private set; }

    /// <summary>Returns whether it has turned.</summary>
    internal bool Advance(float step, float end)
    {
        time += falls ? -step : step;
        var turns = time > end || time < -0.001f;
        falls ^= turns;
        time = Math.Clamp(time, 0, end);
        share = end > 0 ? time / end : 0;
        return turns;
    }
}
