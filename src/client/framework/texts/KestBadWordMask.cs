namespace Game;

/// <summary>Finds and masks forbidden words, in any letter case; the shortest one at a place wins.</summary>
public class KestBadWordMask : BadWordList
{
    /// <summary>Words branch by character so far; the rest of a longer word is compared as a whole.</summary>
    public const int layerCount = 5;

    private readonly Node _root = new();

    private sealed class Node
    {
        internal readonly Dictionary<char, Node> _children = [];
        internal readonly List<string> leafs = [];
        internal bool isWholeWord;
    }

    private protected override void Add(string word)
    {
        var node = _root;
        foreach (var character in word.Take(layerCount))
        {
            if (!node._children.TryGetValue(character, out var next)) node._children.Add(character, next = new());
            node = next;
        }
        if (word.Length > layerCount) node.leafs.Add(word);
        else node.isWholeWord = true;
    }

    /// <summary>True when the text is clean. A word of one character at its very end is let through.</summary>
    public bool Check(string str)
    {
        try
        {
            var text = str.ToLowerInvariant();
            for (var start = 0; start < text.Length - 1; start++)
                if (LengthAt(text, start) > 0) return false;
        }
        catch (Exception error)
        {
            Report(nameof(Check), error);
        }
        return true;
    }

    /// <summary>The text with asterisks in place of forbidden words.</summary>
    public string Mask(string str, out bool match)
    {
        match = false;
        try
        {
            var text = str.ToLowerInvariant();
            var shown = str.ToCharArray();
            for (var start = 0; start < text.Length; start++)
            {
                if (LengthAt(text, start) is not (> 0 and var length)) continue;
                match = true;
                shown.AsSpan(start, length).Fill('*');
                start += length - 1;
            }
            return match ? new(shown) : str;
        }
        catch (Exception error)
        {
            Report(nameof(Mask), error);
            return str;
        }
    }

    /// <summary>The length of the forbidden word that begins here, or 0.</summary>
    private int LengthAt(string text, int start)
    {
        var node = _root;
        for (var at = start; at < text.Length && node._children.TryGetValue(text[at], out var next); at++)
        {
            node = next;
            if (node.isWholeWord) return at + 1 - start;
        }
        foreach (var word in node.leafs)
            if (string.CompareOrdinal(text, start, word, 0, word.Length) == 0) return word.Length;
        return 0;
    }

    private static void Report(string operation, Exception error) =>
        KestLog.Error($"KestBadWordMask.{operation} Exception: {error.Message}, stack={error.StackTrace}");
}
