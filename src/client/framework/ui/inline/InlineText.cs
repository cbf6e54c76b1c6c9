using System.Text.RegularExpressions;

namespace Game;

/// <summary>A text with icons, written "[#Money]" or "[1#Money]", and links, written "[H#shown#parameter#RRGGBBAA]".</summary>
public partial class InlineText : MarkupText
{
    [Authored] public Color defaultHyperColor = new(0, 0.8549f, 0);

    /// <summary>Gets the parameter of a link that was clicked.</summary>
    public event Action<string, HrefInfo, PointerEvent>? OnHrefClick;

    private readonly List<int> _tempSpriteAssetIds = [];
    private readonly Dictionary<int, SpriteGraphic> _spriteGraphicDict = [];

    /// <summary>The length of the output so far, without tags and blanks.</summary>
    private int bareLength;

    [GeneratedRegex(@"\[(H|\d)?#(.+?)(#.+?)?(#.+?)?\]", RegexOptions.Singleline)]
    private static partial Regex _inputTagRegex { get; }

    [GeneratedRegex(@"<(size|color|material)=.+?>|</(size|color|material)>|</?[ib]>|[ \t\r\n]")]
    private static partial Regex unseen { get; }

    protected override void OnCreate() => AdjustLayers();

    /// <summary>Gives nothing if an icon is unknown, and the markup itself as long as no icons are loaded.</summary>
    public override string GetOutputText(string inputText)
    {
        Forget();
        var read = 0;
        for (var match = _inputTagRegex.Match(inputText); match.Success; match = match.NextMatch())
        {
            AppendPlain(inputText[read..match.Index]);
            read = match.Index + match.Length;
            if (match.Groups[1].ValueSpan is "H") AddLink(match.Groups);
            else if (InlineManager.instance is not { } manager) return GiveUp(inputText);
            else if (!TryAddIcon(manager, match.Groups)) return GiveUp("");
        }
        AppendPlain(inputText[read..]);
        AdjustLayers();
        return _textBuilder.ToString();
    }

    /// <summary>For a text that many use in turn: takes the place of all who have listened to its links.</summary>
    public void ListenAlone(Action<string, HrefInfo, PointerEvent> listener) => OnHrefClick = listener;

    public void SetInlineTextDirty() => ForgetLayout();

    public void ClearSpriteGraphic()
    {
        foreach (var layer in _spriteGraphicDict.Values) Destroy(layer.sceneObject);
        _spriteGraphicDict.Clear();
    }

    private protected override void OnLinkClick(HrefInfo link, PointerEvent e) => OnHrefClick?.Invoke(link.Name, link, e);

    protected override void OnLaidOut(TextLayout layout)
    {
        base.OnLaidOut(layout);
        foreach (var layer in _spriteGraphicDict.Values) layer.quads.Clear();
        // A layer covers the text, with its own origin in the middle.
        var middle = layout.area.center;
        foreach (var icon in _spriteInfo)
            if (_spriteGraphicDict.TryGetValue(icon.Id, out var layer))
                layer.quads.Add((icon.Pos with { x = icon.Pos.x - middle.x, y = icon.Pos.y - middle.y }, icon.sprite));
    }

    private void Forget()
    {
        ForgetRecords();
        _tempSpriteAssetIds.Clear();
        bareLength = 0;
    }

    private string GiveUp(string output)
    {
        Forget();
        AdjustLayers();
        return output;
    }

    private void AppendPlain(string plain)
    {
        _textBuilder.Append(plain);
        bareLength += plain.Length;
        foreach (var hidden in unseen.EnumerateMatches(plain)) bareLength -= hidden.Length;
    }

    private void AddLink(GroupCollection parts)
    {
        var shown = parts[2].Value;
        var linkColor = parts[4].Success ? KestColor.HexStrToColor(parts[4].Value, defaultHyperColor) : defaultHyperColor;
        var parameter = parts[3].Success ? parts[3].Value[1..] : "";
        var link = AppendLink(1, shown, parameter, linkColor.ToString());
        link.color = linkColor;
        link.StartIndex = bareLength * corners;
        bareLength += "[]".Length + shown.Length - shown.AsSpan().Count(' ');
        link.EndIndex = bareLength * corners - 1;
    }

    private bool TryAddIcon(InlineManager manager, GroupCollection parts)
    {
        var id = Numbers.ReadInt(parts[1].ValueSpan);
        if (manager.GetSpriteInforGroup(id, parts[2].Value) is not { } group) return false;
        if (!_tempSpriteAssetIds.Contains(id)) _tempSpriteAssetIds.Add(id);
        var icon = AppendIcon(id, group, " y=16  />");
        icon.Index = bareLength * corners;
        bareLength++;
        return true;
    }

    /// <summary>Leaves one child for each set of icons that the text uses.</summary>
    private void AdjustLayers()
    {
        // Templates get no layers; their copies make their own.
        if (sceneObject.scene is null) return;
        _spriteGraphicDict.Clear();
        for (var i = sceneObject.children.Count - 1; i >= 0; i--)
        {
            if (sceneObject.children[i].Get<SpriteGraphic>() is not { } layer) continue;
            if (_spriteGraphicDict.Count < _tempSpriteAssetIds.Count) BindNext(layer);
            else DestroyNow(layer.sceneObject);
        }
        while (_spriteGraphicDict.Count < _tempSpriteAssetIds.Count)
            BindNext(new SceneObject(nameof(SpriteGraphic), sceneObject).Add<SpriteGraphic>());
        ForgetLayout();
    }

    private void BindNext(SpriteGraphic layer)
    {
        var id = _tempSpriteAssetIds[_spriteGraphicDict.Count];
        layer.uiRect.Fill();
        layer.InitSpriteAsset(InlineManager.instance!.GetSpriteAsset(id)!);
        layer.owner = this;
        _spriteGraphicDict[id] = layer;
    }
}
