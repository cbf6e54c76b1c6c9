namespace ClientTests;

/// <summary>Does what a player does with the mouse, through the same queue as the window.</summary>
internal static class Finger
{
    internal static void Down(Vector2 place) => Add(InputKind.PointerDown, place);
    internal static void Move(Vector2 place) => Add(InputKind.PointerMove, place);
    internal static void Up(Vector2 place) => Add(InputKind.PointerUp, place);

    /// <summary>Presses and releases in the middle of an element of the interface.</summary>
    internal static void Click(SceneObject element)
    {
        Down(On(element));
        Up(On(element));
    }

    /// <summary>Where the middle of an element is seen.</summary>
    internal static Vector2 On(SceneObject element) => element.uiRect!.ToScreen(element.uiRect.rect.center);

    internal static void Run(float seconds, float step = 0.05f)
    {
        for (var time = 0f; time < seconds - 0.001f; time += step) Engine.Frame(step);
    }

    private static void Add(InputKind kind, Vector2 place)
    {
        InputQueue.Add(new InputEvent(kind, place));
        Engine.Frame(0.01f);
    }
}
