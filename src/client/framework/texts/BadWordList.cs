namespace Game;

/// <summary>Reads lists of forbidden words: words between commas, "#" before remarks, "$split=;" for another separator.</summary>
public abstract class BadWordList
{
    private const string splitMark = "$split=";

    private readonly HashSet<string> _all = [];

    /// <summary>Adds the words of a list that are not known yet.</summary>
    public void Init(string? text)
    {
        var separator = ',';
        foreach (var part in (text ?? "").Split(['\n', '\r']))
        {
            var line = part.Trim();
            if (line.StartsWith(splitMark)) separator = line.Length > splitMark.Length ? line[splitMark.Length] : separator;
            else if (!line.StartsWith('#')) AddAll(line.Split(separator));
        }
    }

    private void AddAll(string[] words)
    {
        foreach (var part in words)
        {
            var word = part.Trim().ToLowerInvariant();
            if (word != "" && _all.Add(word)) Add(word);
        }
    }

    private protected abstract void Add(string word);

    private protected bool IsListed(ReadOnlySpan<char> word) => _all.GetAlternateLookup<ReadOnlySpan<char>>().Contains(word);
}
