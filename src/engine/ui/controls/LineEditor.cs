namespace Orrery;

/// <summary>A line of text with a caret and a selection, and what keys do to them.</summary>
internal sealed class LineEditor
{
    internal string text { get; private set; } = "";

    /// <summary>The place before which the next character comes.</summary>
    internal int caret { get; private set; }

    /// <summary>The other end of the selection; where the caret is, if nothing is selected.</summary>
    internal int anchor { get; private set; }

    internal int maxLength { get; set; }

    internal int start => Math.Min(caret, anchor);
    internal int end => Math.Max(caret, anchor);
    internal string selected => text[start..end];

    /// <summary>Takes another text; a caret at the end stays at the end.</summary>
    internal void Set(string value)
    {
        var isAtEnd = caret == text.Length;
        text = maxLength > 0 ? Cut(value, maxLength) : value;
        Place(isAtEnd ? text.Length : caret);
    }

    internal void SelectAll() => (anchor, caret) = (0, text.Length);

    internal void SelectWord(int at)
    {
        anchor = at < text.Length && !IsWord(at) ? at : WordStart(at);
        caret = Math.Max(anchor, WordEnd(anchor));
    }

    internal void Place(int at, bool extend = false)
    {
        caret = Math.Clamp(at, 0, text.Length);
        if (!extend) anchor = caret;
    }

    /// <summary>Writes over the selection; what a line can't hold is left out.</summary>
    internal void Insert(string added)
    {
        added = string.Concat(added.Where(c => !char.IsControl(c)));
        var rest = text.Remove(start, end - start);
        if (maxLength > 0) added = Cut(added, Math.Max(0, maxLength - rest.Length));
        text = rest.Insert(start, added);
        Place(start + added.Length);
    }

    /// <summary>The beginning that fits, without half a character at its end.</summary>
    private static string Cut(string value, int length)
    {
        if (value.Length <= length) return value;
        return value[..(length > 0 && char.IsSurrogatePair(value, length - 1) ? length - 1 : length)];
    }

    internal void Erase(bool forward, bool word)
    {
        if (start == end) Step(forward, word, extend: true);
        var at = start;
        text = text.Remove(at, end - at);
        Place(at);
    }

    internal void Step(bool forward, bool word, bool extend)
    {
        // An arrow first gives up the selection, at the end to which it points.
        if (start != end && !extend && !word) Place(forward ? end : start);
        else Place(Next(forward, word), extend);
    }

    private int Next(bool forward, bool word)
    {
        if (word) return forward ? WordEnd(caret) : WordStart(caret);
        if (forward) return caret + (caret + 1 < text.Length && char.IsSurrogatePair(text, caret) ? 2 : 1);
        return caret - (caret > 1 && char.IsSurrogatePair(text, caret - 2) ? 2 : 1);
    }

    private int WordStart(int at)
    {
        while (at > 0 && !IsWord(at - 1)) at--;
        while (at > 0 && IsWord(at - 1)) at--;
        return at;
    }

    private int WordEnd(int at)
    {
        while (at < text.Length && !IsWord(at)) at++;
        while (at < text.Length && IsWord(at)) at++;
        return at;
    }

    private bool IsWord(int at) => char.IsLetterOrDigit(text[at]) || text[at] == '_' || char.IsSurrogate(text[at]);
}
