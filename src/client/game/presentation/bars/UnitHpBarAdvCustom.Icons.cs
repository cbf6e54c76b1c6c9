/*
 * Keeps a list of named icons and mirrors it onto a fixed row of places. IconShow, IconHide and
 * IconHideAll change the list first and then let ShowFrom redraw from the first place affected.
 * Until FindSlots has filled the two arrays there are no places, and only the list changes.
 */
namespace Game;

/// <content>The icons of what acts on the unit, in the order in which they came.</content>
public sealed partial class UnitHpBarAdvCustom
{
    private const string folder = "GUI/HpBarIcon";
    private const string noIcon = "HpBarIconNone";

    /// <summary>Holds the places for icons, each with a text below it.</summary>
    [Authored] public SceneObject tfIcons = null!;

    public readonly List<Icon> icons = [];

    private SpriteRenderer[] _iconRenderers = [];
    private TextMesh[] _iconTexts = [];

    public readonly record struct Icon(string name, string text);

    private void FindSlots()
    {
        _iconRenderers = [.. tfIcons.children.Select(slot => slot.Get<SpriteRenderer>()!)];
        // Each place needs a child that carries its text, or the index throws. Both arrays follow
        // the order of the children, so one index serves both.
        _iconTexts = [.. tfIcons.children.Select(slot => slot.children[0].Get<TextMesh>()!)];
    }

    public override void IconShow(string name, string text)
    {
        if (name == "") return;
        var at = icons.FindIndex(icon => icon.name == name);
        if (at < 0)
        {
            icons.Add(new(name, text));
            ShowFrom(icons.Count - 1);
        }
        else if (icons[at].text != text)
        {
            // The icon keeps its place and picture. Without a place, the new text waits in the
            // list until ShowFrom draws it.
            icons[at] = new(name, text);
            if (at < _iconTexts.Length) _iconTexts[at].text = text;
        }
    }

    public override void IconHide(string name)
    {
        var at = name == "" ? -1 : icons.FindIndex(icon => icon.name == name);
        if (at < 0) return;
        icons.RemoveAt(at);
        // Those after the gap move up by one; those before it need no redraw.
        ShowFrom(at);
    }

    public override void IconHideAll()
    {
        icons.Clear();
        ShowFrom(0);
    }

    /// <summary>Lays out the places from one on; icons without a place wait for one.</summary>
    private void ShowFrom(int first)
    {
        for (var i = first; i < _iconRenderers.Length; i++)
        {
            _iconRenderers[i].sceneObject.SetActive(i < icons.Count);
            if (i >= icons.Count) continue;
            _iconRenderers[i].sprite = PictureOf(icons[i].name);
            _iconTexts[i].text = icons[i].text;
        }
    }

    private static Sprite? PictureOf(string name)
    {
        var resources = KestResourceManager.instance!;
        return resources.LoadAsset<Sprite>(folder, name) ?? resources.LoadAsset<Sprite>(folder, noIcon);
    }
}
