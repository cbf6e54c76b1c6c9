namespace Game;

/// <summary>Keeps the texts of numbers that a battle shows, as the same ones come again and again.</summary>
internal sealed class NumberTexts(Func<int, string> write)
{
    private const int most = 20_000;

    private readonly Dictionary<int, string> known = [];

    internal string Of(int number)
    {
        if (known.TryGetValue(number, out var text)) return text;
        if (known.Count == most) known.Clear();
        return known[number] = write(number);
    }
}
