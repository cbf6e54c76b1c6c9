namespace Game;

/// <summary>One entry of a table that is drawn from by weight.</summary>
internal interface IWeighted
{
    float weight { get; }
}

/// <summary>What all tables of weighted entries share.</summary>
internal static class WeightedEntries
{
    /// <summary>The place of the entry in whose share of the range the draw lies, or -1.</summary>
    internal static int At<T>(List<T> entries, float draw) where T : IWeighted
    {
        var sum = 0f;
        for (var i = 0; i < entries.Count; i++)
        {
            var next = sum + entries[i].weight;
            if (draw < next) return i;
            sum = next;
        }
        return -1;
    }

    internal static string Describe<T>(List<T> entries, float total) where T : IWeighted =>
        $"totalWeight={Numbers.Text(total)}\n{string.Concat(entries.Select((entry, i) => $"{i + 1}: {entry}\n"))}";
}
