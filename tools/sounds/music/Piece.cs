namespace Sounds;

/// <summary>One player of the band: what he plays to a section, written on the stage.</summary>
internal delegate void Part(Section section, Stage stage);

/// <summary>Sections one after the other, each with the band that plays it, so that none sounds like another.</summary>
/// <param name="beat">Beats a minute, each of four steps.</param>
internal sealed class Piece(double beat)
{
    private readonly List<(Section section, Part[] band)> course = [];

    /// <summary>From 0 to 1: how long the room sounds.</summary>
    public double room { get; init; } = 0.6;

    /// <summary>Seconds after the last bar; a piece with any ends, all others go round.</summary>
    public double ending { get; init; }

    private double step => 60 / beat / 4;

    public Piece Then(Section section, params Part[] band)
    {
        course.Add((section, band));
        return this;
    }

    public Tape Render()
    {
        var stage = new Stage(step, course.Sum(each => each.section.steps) * step + ending);
        foreach (var (section, band) in course)
        {
            foreach (var part in band) part(section, stage);
            stage.Advance(section.steps);
        }
        return stage.Mix(room);
    }
}
