/*
 * Puts short texts on a canvas that is found by its name, and fades them out over their time. Show
 * turns the place in the world into one on the screen just once, lists the text and enables the
 * component. OnStep counts down, removes what has ended and disables the component when the list
 * is empty.
 */
namespace Game;

/// <summary>Shows short texts of its unit at the place on the screen where they began.</summary>
public sealed class TextDraw : Component
{
    private const string canvasName = "TextDraw";

    /// <summary>For the usual window, which is half as large as the screen.</summary>
    private const int fontSize = 32;

    private readonly List<TextInfo> m_List = [];

    private sealed record TextInfo(Text text, float duration)
    {
        public float timer = duration;
    }

    public void Show(string str, float time, Vector3 pos, float r, float g, float b)
    {
        var text = new SceneObject("Text", Canvas()).Add<Text>();
        text.text = str;
        text.color = new Color(r, g, b);
        text.fontSize = fontSize;
        text.wraps = false;
        text.takesPointer = false;
        text.uiRect.pivot = new Vector2(0, 1);
        // Taking off half the screen makes the place count from the middle.
        text.uiRect.anchoredPosition = (Vector2)Camera.main!.ToScreen(pos) - Screen.size / 2;
        m_List.Add(new TextInfo(text, time));
        enabled = true;
    }

    private static SceneObject Canvas()
    {
        if (SceneObject.FindActive(canvasName) is { } known) return known;
        var made = new SceneObject(canvasName);
        made.Add<Canvas>().sortingLayer = SortingLayer.UIInGame;
        return made;
    }

    protected override void OnStep()
    {
        foreach (var info in m_List)
        {
            info.timer -= Time.step;
            // With 0.5 of 2 seconds left the alpha is 0.25; in the last step, where the timer is
            // below 0, it is held at 0.
            info.text.color = info.text.color.WithAlpha(MathF.Max(0, info.timer / info.duration));
            if (info.timer < 0) Destroy(info.text.sceneObject);
        }
        m_List.RemoveAll(static info => info.timer < 0);
        if (m_List.Count == 0) enabled = false;
    }

    protected override void OnDisable()
    {
        // Skips texts that are already gone. The list is emptied too, so that a later Show starts
        // without them.
        foreach (var info in m_List)
            if (info.text != null) Destroy(info.text.sceneObject);
        m_List.Clear();
    }
}
