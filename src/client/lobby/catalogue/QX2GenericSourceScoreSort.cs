namespace Game;

/// <summary>An entry of the catalogue with its score, which takes too long to work out for each comparison.</summary>
public sealed record QX2GenericSourceScoreSort(int score, QX2GenericSource source)
{
    public static IEnumerable<QX2GenericSource> StrongestFirst(IEnumerable<QX2GenericSource> sources) =>
        sources.Select(source => new QX2GenericSourceScoreSort(source.score, source))
            .OrderByDescending(pair => pair.score)
            .Select(pair => pair.source);

    /// <summary>Entries of one kind in the order that lists show them.</summary>
    public static List<QX2GenericSource> Sorted(IEnumerable<QX2GenericSource> sources, GenericType type) =>
        [.. type == GenericType.CustomUnit ? StrongestFirst(sources) : sources.OrderBy(source => source.SortKey())];
}
