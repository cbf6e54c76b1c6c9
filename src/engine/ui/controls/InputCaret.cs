namespace Orrery;

/// <summary>Draws caret and selection over the text of an input field.</summary>
internal sealed class InputCaret : Component, ICanvasDrawable
{
    private const float width = 3;
    private const float blinkSeconds = 0.5f;

    internal InputField? field;

    void ICanvasDrawable.Draw(QuadBatch batch)
    {
        if (field == null || !field.isFocused || field.view == null) return;
        var room = sceneObject.uiRect!.rect;
        var height = Math.Min(room.height, field.view.fontSize * 1.3f);
        // Text stands at the top, in the middle or at the foot of its rectangle.
        var y = room.yMax - height - (room.height - height) * ((int)field.view.align / 3) / 2f;
        var (left, right, caret) = field.MeasureSelection();
        var color = field.view.color;
        batch.Place(sceneObject);
        batch.Use(null);
        if (right > left) batch.Add(new Rect(left, y, right - left, height), new Rect(0, 0, 1, 1), color.WithAlpha(color.a * 0.35f));
        if ((Time.unscaledNow - field.lastChange) % (2 * blinkSeconds) < blinkSeconds)
            batch.Add(new Rect(caret - width / 2, y, width, height), new Rect(0, 0, 1, 1), color);
    }
}
