namespace Game;

/// <summary>The former word filter: it only tells whether a text is clean, by looking up every part of it.</summary>
public class KestBadWordMaskOld : BadWordList
{
    private protected override void Add(string word) { }

    /// <summary>True for a listed word.</summary>
    public bool Match(string word) => IsListed(word.ToLowerInvariant());

    /// <summary>True when the text is clean; its last character alone isn't looked at.</summary>
    public bool Check(string str)
    {
        var text = str.ToLowerInvariant();
        for (var start = 0; start < text.Length - 1; start++)
            for (var end = start + 1; end <= text.Length; end++)
                if (IsListed(text.AsSpan(start..end))) return false;
        return true;
    }
}
