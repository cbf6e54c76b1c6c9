namespace Game;

/// <summary>Keeps the texts of numbers that a battle shows: the usual ones from the start, larger ones once they have come.</summary>
internal sealed class NumberTexts(Func<int, string> write, int usual)
{
    private const int most = 20_000;

    private readonly string[] small = [.. Enumerable.Range(0, usual).Select(write)];
    private readonly Dictionary<int, string> known = [];

    internal string Of(int number)
    {
        if (number >= 0 && number < small.Length) return small[number];
        if (known.TryGetValue(number, out var text)) return text;
        if (known.Count == most) known.Clear();
        return known[number] = write(number);
    }
}
