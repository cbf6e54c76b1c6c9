/*
 * Shows as much of a line of text as fits its view, and turns pointer positions into character
 * indexes. ShowText puts the whole text into the view to measure it, chooses a stretch that holds
 * the caret, and leaves only that stretch there. Its start stays in first, which CharacterAt adds
 * to glyph indexes and MeasureSelection takes off through PlaceOf, so both rely on ShowText having
 * run after a change.
 */
namespace Orrery;

/// <content>What is seen of the text, and where the pointer meets it.</content>
public sealed partial class InputField
{
    private const float secondsForTwoPresses = 0.35f;

    // The first character that is shown; a long text is pushed to the left until the caret is seen.
    private int first;
    /// <summary>
    /// Infinitely long ago, so that the first press never counts as a second one.
    /// </summary>
    private float lastPress = float.NegativeInfinity;

    internal float lastChange { get; private set; }

    /// <summary>
    /// Stands behind the composed characters: with line.caret at 1 and two characters composed, it
    /// is 3.
    /// </summary>
    private int caret => line.caret + composition.Length;

    private Rect screenPlace
    {
        get
        {
            var own = sceneObject.uiRect!.rect;
            var lower = sceneObject.uiRect.ToScreen(new Vector2(own.xMin, own.yMin));
            var upper = sceneObject.uiRect.ToScreen(new Vector2(own.xMax, own.yMax));
            return Rect.FromEdges(lower.x, lower.y, upper.x, upper.y);
        }
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (!answers) return;
        var wasFocused = isFocused;
        Focus();
        var isSecond = Time.unscaledNow - lastPress < secondsForTwoPresses;
        lastPress = Time.unscaledNow;
        var at = CharacterAt(e.position);
        if (isSecond) line.SelectWord(at);
        else line.Place(at, extend: wasFocused && Keys.Held(Key.Shift));
        ShowText();
    }

    public void OnDrag(PointerEvent e)
    {
        if (!isFocused) return;
        line.Place(CharacterAt(e.position), extend: true);
        ShowText();
    }

    private void ShowText()
    {
        // InputCaret counts its blinking from here, so the caret is visible right after a change.
        lastChange = Time.unscaledNow;
        if (placeholder != null) placeholder.enabled = text.Length + composition.Length == 0;
        if (view == null) return;
        var all = isPassword ? new string('•', text.Length + composition.Length) : text.Insert(line.caret, composition);
        // PlaceOf measures the glyphs of the view, so the loops below need the whole text in it.
        view.text = all;
        var room = view.uiRect.width;
        // A caret before the shown part pulls the start back; the loops then push it on until the
        // caret fits, and back while the whole rest fits.
        first = Math.Min(first, caret);
        while (first < caret && PlaceOf(caret, 0) - PlaceOf(first, 0) > room) first++;
        while (first > 0 && PlaceOf(all.Length, 0) - PlaceOf(first - 1, 0) <= room) first--;
        var last = all.Length;
        while (last > Math.Max(first, caret) && PlaceOf(last, 0) - PlaceOf(first, 0) > room) last--;
        view.text = all[first..last];
    }

    /// <summary>Where the caret stands before a character, in the space of the text.</summary>
    private float PlaceOf(int character, int shownFrom)
    {
        var glyphs = view!.layout.glyphs;
        foreach (ref readonly var glyph in glyphs)
            if (glyph.index >= character - shownFrom) return glyph.box.xMin;
        if (glyphs.Length > 0) return glyphs[^1].box.xMax;
        var room = view.uiRect.rect;
        // Without glyphs the alignment decides: remainders 0, 1 and 2 give the left edge, the
        // middle and the right edge.
        return room.x + room.width * ((int)view.align % 3) / 2f;
    }

    private int CharacterAt(Vector2 screenPoint)
    {
        if (view == null) return 0;
        var x = view.uiRect.FromScreen(screenPoint).x;
        // The left half of a glyph means the place before it, the right half the place after.
        foreach (ref readonly var glyph in view.layout.glyphs)
            if (x < glyph.box.center.x) return first + glyph.index;
        return first + view.text.Length;
    }

    /// <summary>The room of the selection, or of what is being composed, as far as it is shown.</summary>
    internal (float left, float right, float caret) MeasureSelection() => (
        PlaceOf(Math.Max(first, line.start), first), PlaceOf(Math.Min(first + view!.text.Length, line.end + composition.Length), first),
        PlaceOf(caret, first));
}
