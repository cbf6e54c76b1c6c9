namespace Game;

/// <summary>An entry of the catalogue with its score, which takes too long to work out for each comparison.</summary>
public sealed record QX2GenericSourceScoreSort(int score, QX2GenericSource source)
{
    public static IEnumerable<QX2GenericSource> StrongestFirst(IEnumerable<QX2GenericSource> sources) =>
        sources.Select(source => new QX2GenericSourceScoreSort(source.score, source))
            .OrderByDescending(pair => pair.score)
            .Select(pair => pair.source);
}
