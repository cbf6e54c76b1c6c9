using System.Text;

namespace Game;

/// <summary>Base of the texts whose markup in brackets stands for icons and links.</summary>
public abstract class MarkupText : Text, IPointerClick
{
    /// <summary>Places in a text are counted in corners, four to a character.</summary>
    private protected const int corners = 4;

    private protected readonly List<SpriteTagInfo> _spriteInfo = [];
    private protected readonly List<HrefInfo> _listHrefInfos = [];
    private protected readonly StringBuilder _textBuilder = new();
    private string _text = "";

    /// <summary>An icon of the text.</summary>
    public sealed class SpriteTagInfo
    {
        /// <summary>The first corner of the icon, counted without tags and blanks.</summary>
        public int Index;

        /// <summary>The first corner of the icon, counted in the whole output.</summary>
        public int Index2;

        /// <summary>The number of its set.</summary>
        public int Id;

        public string Tag = "";
        public Vector2 Size;
        public Sprite? sprite;

        /// <summary>The room of the icon in the space of the text.</summary>
        public Rect Pos;
    }

    /// <summary>A link of the text.</summary>
    public sealed class HrefInfo
    {
        public int Id;

        // Its first and last corner, counted without tags and blanks, and in the whole output.
        public int StartIndex, EndIndex;
        public int StartIndex2, EndIndex2;

        /// <summary>What a click on it reports.</summary>
        public string Name = "";

        /// <summary>One for each line that it covers, in the space of the text.</summary>
        public readonly List<Rect> Boxes = [];

        public Color color;
    }

    /// <summary>The markup.</summary>
    [Authored]
    public override string text
    {
        get => _text;
        set
        {
            if (_text == (value ?? "")) return;
            _text = value ?? "";
            Regenerate();
        }
    }

    /// <summary>What the markup has become: rich text that keeps room for the icons.</summary>
    public string outputText => base.text;

    public IReadOnlyList<SpriteTagInfo> icons => _spriteInfo;
    public IReadOnlyList<HrefInfo> links => _listHrefInfos;

    /// <summary>Turns markup into rich text, and notes its icons and links in place of the earlier ones.</summary>
    public abstract string GetOutputText(string inputText);

    private protected abstract void OnLinkClick(HrefInfo link, PointerEvent e);

    protected override void OnEnable() => rich = true;

    // The icons may have become known only after the text was written.
    protected override void OnStart() => Regenerate();

    public void OnPointerClick(PointerEvent e)
    {
        if (LinkAt(uiRect.FromScreen(e.pressPosition)) is { } link) OnLinkClick(link, e);
    }

    private HrefInfo? LinkAt(Vector2 point)
    {
        UpdatePlaces();
        return _listHrefInfos.Find(link => link.Boxes.Exists(box => box.Contains(point)));
    }

    /// <summary>Reading the layout sets the text anew if that is due.</summary>
    private protected void UpdatePlaces() => _ = layout;

    private void Regenerate()
    {
        base.text = GetOutputText(_text);
        ForgetLayout();
    }

    protected override void OnLaidOut(TextLayout layout)
    {
        foreach (var icon in _spriteInfo) icon.Pos = RoomAt(layout, icon.Index2 / corners);
        foreach (var link in _listHrefInfos)
        {
            link.Boxes.Clear();
            layout.GetBoxes(link.StartIndex2 / corners, (link.EndIndex2 + 1) / corners, link.Boxes);
        }
    }

    private static Rect RoomAt(TextLayout layout, int index)
    {
        for (var i = 0; i < layout.pictures.Count; i++)
            if (layout.pictures[i].index == index) return layout.pictures[i].box;
        return default;
    }

    private protected void ForgetRecords()
    {
        foreach (var icon in _spriteInfo) Pool<SpriteTagInfo>.Release(icon);
        foreach (var link in _listHrefInfos) Pool<HrefInfo>.Release(link);
        _spriteInfo.Clear();
        _listHrefInfos.Clear();
        _textBuilder.Clear();
    }

    /// <summary>Appends the tag that keeps room for an icon; it ends with the given words.</summary>
    private protected SpriteTagInfo AppendIcon(int id, SpriteInforGroup group, string tagEnd)
    {
        var icon = Pool<SpriteTagInfo>.Get();
        icon.Index = icon.Index2 = _textBuilder.Length * corners;
        icon.Id = id;
        icon.Tag = group.Tag;
        icon.Size = new Vector2(group.Size * group.Width, group.Size);
        icon.sprite = group.ListSpriteInfor is [var first, ..] ? first.Sprite : null;
        _textBuilder.Append(Numbers.culture, $"<quad size={group.Size} width={group.Width}{tagEnd}");
        _spriteInfo.Add(icon);
        return icon;
    }

    private protected HrefInfo AppendLink(int id, string shown, string parameter, string colorName)
    {
        var link = Pool<HrefInfo>.Get();
        link.Id = id;
        link.Name = parameter;
        _textBuilder.Append($"<color={colorName}>");
        link.StartIndex = link.StartIndex2 = _textBuilder.Length * corners;
        _textBuilder.Append($"[{shown}]");
        link.EndIndex = link.EndIndex2 = _textBuilder.Length * corners - 1;
        _textBuilder.Append("</color>");
        _listHrefInfos.Add(link);
        return link;
    }
}
