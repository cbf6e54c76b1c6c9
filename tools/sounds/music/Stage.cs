namespace Sounds;

/// <summary>Where the notes of a piece are laid down, and mixed with the room at the end.</summary>
internal sealed class Stage(double step, double seconds)
{
    private const double carelessness = 0.004;

    private readonly Tape dry = new(seconds), toRoom = new(seconds), toEcho = new(seconds);
    private readonly Random random = new(3);
    private int now;

    /// <summary>Seconds of a step.</summary>
    public double step { get; } = step;

    public void Advance(int steps) => now += steps;

    /// <param name="at">The step of the section.</param>
    /// <param name="volume">In decibels, compared with all other notes.</param>
    public void Play(Note note, double at, Sound sound, double volume = 0)
    {
        var place = (int)(((now + at) * step + random.NextDouble() * carelessness) * Tape.rate);
        var gain = Math.Pow(10, (sound.volume + volume - random.NextDouble() * 1.2) / 20);
        dry.Add(note, place, gain, sound.pan);
        if (sound.room > 0) toRoom.Add(note, place, gain * sound.room, sound.pan);
        if (sound.echo > 0) toEcho.Add(note, place, gain * sound.echo);
    }

    public Tape Mix(double room)
    {
        var echo = Hall.Echo(toEcho, step * 3, 0.45);
        return dry.Add(echo).Add(Hall.Of(toRoom.Add(echo, 0.3), room));
    }
}

/// <summary>How a part sounds on the stage.</summary>
/// <param name="volume">In decibels, compared with all other parts.</param>
/// <param name="room">How much of it the room answers.</param>
/// <param name="echo">How much of it comes back from the other side.</param>
/// <param name="pan">From -1 on the left to 1 on the right.</param>
internal readonly record struct Sound(double volume, double room = 0.3, double echo = 0, double pan = 0);
