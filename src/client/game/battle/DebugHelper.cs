namespace Game;

/// <summary>Lets developers see what they are working out.</summary>
public static class DebugHelper
{
    private const float lineWidth = 4;

    private static readonly Sprite blank = new(Texture.white);

    /// <summary>Draws a line into the world for one frame, or for so many seconds.</summary>
    public static void DrawLine(Vector3 start, Vector3 end, Color color, float duration = 0)
    {
        var way = end - start;
        var angle = float.RadiansToDegrees(MathF.Atan2(way.y, way.x));
        var line = new SceneObject(nameof(DrawLine)) { position = (start + end) * 0.5f, angle = angle };
        var stroke = line.Add<SpriteRenderer>();
        stroke.sprite = blank;
        stroke.size = new Vector2(way.length, lineWidth);
        stroke.color = color;
        stroke.sortingLayer = SortingLayer.BattleUI;
        stroke.StartRoutine(RemoveAfterDrawing(line, duration));
    }

    private static IEnumerator<Wait> RemoveAfterDrawing(SceneObject line, float duration)
    {
        if (duration > 0) yield return Wait.Seconds(duration);
        yield return Wait.endOfFrame;
        EngineObject.Destroy(line);
    }
}
