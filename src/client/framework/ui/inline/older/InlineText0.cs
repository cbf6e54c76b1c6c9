/*
 * Turns tags into links and icons while the text is built, and passes the icons to the
 * InlineManager0 once their places are known. GetOutputText fills the records, and OnLateStep
 * hands the icons over and draws the underlines. It does so only after a new layout or a move,
 * which handedOverAt tracks.
 */
using System.Text.RegularExpressions;

namespace Game;

/// <summary>The older text with icons, "[2#Smile]", and underlined links, "[-7#Shop]"; layers of the whole scene draw its icons.</summary>
public sealed partial class InlineText0 : MarkupText
{
    private const float underlineShare = 0.2f;

    /// <summary>Gets the words and the number of a link that was clicked.</summary>
    public event Action<string, int>? OnHrefClick;

    /// <summary>The sets of which the manager shows icons for this text.</summary>
    private readonly HashSet<int> shownIds = [];

    private SpriteQuads? underlines;
    /// <summary>
    /// The position at the last handover; null forces the next OnLateStep to hand over again even
    /// if the object hasn't moved.
    /// </summary>
    private Vector3? handedOverAt;

    /// <summary>
    /// The first group is the number, with an optional minus; the second is the shortest run up to
    /// a closing bracket.
    /// </summary>
    [GeneratedRegex(@"\[(\-{0,1}\d{0,})#(.+?)\]", RegexOptions.Singleline)]
    private static partial Regex _inputTagRegex { get; }

    /// <summary>An icon that isn't known stays as it is written.</summary>
    public override string GetOutputText(string inputText)
    {
        ForgetRecords();
        // The end of what is already copied. In "Hi [-7#Shop]!" the match starts at 3 and is 9
        // long, so "Hi " is copied, read becomes 12 and the last line adds "!". The link gets the
        // number 7.
        var read = 0;
        for (var match = _inputTagRegex.Match(inputText); match.Success; match = match.NextMatch())
        {
            _textBuilder.Append(inputText, read, match.Index - read);
            read = match.Index + match.Length;
            var id = Numbers.ReadInt(match.Groups[1].ValueSpan);
            var tag = match.Groups[2].Value;
            if (id < 0) AppendLink(-id, tag, tag, "blue").color = Color.blue;
            else if (InlineManager0.instance.Living()?.Find(id, tag) is { } group) AppendIcon(id, group, " />");
            else _textBuilder.Append(match.ValueSpan);
        }
        return _textBuilder.Append(inputText.AsSpan(read)).ToString();
    }

    private protected override void OnLinkClick(HrefInfo link, PointerEvent e) => OnHrefClick?.Invoke(link.Name, link.Id);

    protected override void OnLaidOut(TextLayout layout)
    {
        base.OnLaidOut(layout);
        handedOverAt = null;
    }

    protected override void OnLateStep()
    {
        UpdatePlaces();
        if (handedOverAt == sceneObject.position) return;
        handedOverAt = sceneObject.position;
        // Must come before HandOver: it empties shownIds, and it clears sets that the new text no
        // longer uses.
        Withdraw();
        HandOver();
        Underline();
    }

    protected override void OnDisable()
    {
        Withdraw();
        handedOverAt = null;
    }

    private void Withdraw()
    {
        foreach (var id in shownIds) InlineManager0.instance.Living()?.UpdateTextInfo(this, id, null);
        shownIds.Clear();
    }

    private void HandOver()
    {
        // Add is true only for the first icon of a set, so the whole list is passed once for each
        // set and the manager picks by Id.
        foreach (var icon in _spriteInfo)
            if (shownIds.Add(icon.Id)) InlineManager0.instance.Living()?.UpdateTextInfo(this, icon.Id, _spriteInfo);
    }

    private void Underline()
    {
        // Once the object exists, the method goes on even without links, so that old lines are
        // cleared.
        if (underlines == null && _listHrefInfos.Count == 0) return;
        if (underlines == null) underlines = new SceneObject("Underlines", sceneObject).Add<SpriteQuads>();
        underlines.color = Color.blue;
        underlines.takesPointer = false;
        underlines.sceneObject.localPosition = Vector3.zero;
        underlines.quads.Clear();
        foreach (var link in _listHrefInfos)
            foreach (var box in link.Boxes) underlines.quads.Add((box with { height = underlineShare * fontSize }, null));
    }
}
