/*
 * Translates one SDL event at a time, with no state but a key table that is filled once.
 * GameWindow.PumpEvents hands over the events it doesn't handle itself and queues the result when
 * TryRead returns true. Pointer places go through WindowPlace into screen pixels, keys go through
 * the table, and typed text travels apart from key presses.
 */
using SDL;

namespace Orrery;

/// <summary>Turns the events of the window into what the game knows as input.</summary>
internal static class WindowInput
{
    private static readonly Dictionary<SDL_Keycode, Key> keys = AllKeys();

    /// <summary>
    /// The place must match the window's present size, so PumpEvents renews it after a size change.
    /// False means that the event is of no use here, such as a right click.
    /// </summary>
    internal static bool TryRead(in SDL_Event e, WindowPlace place, out InputEvent input)
    {
        // Wheel events carry the turn in the place field, not a position.
        input = e.Type switch
        {
            SDL_EventType.SDL_EVENT_MOUSE_MOTION => new InputEvent(InputKind.PointerMove, place.ToScreen(e.motion.x, e.motion.y)),
            SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when IsMain(e) => new InputEvent(InputKind.PointerDown, PlaceOf(e, place)),
            SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when IsMain(e) => new InputEvent(InputKind.PointerUp, PlaceOf(e, place)),
            SDL_EventType.SDL_EVENT_MOUSE_WHEEL => new InputEvent(InputKind.Wheel, new Vector2(e.wheel.x, e.wheel.y)),
            SDL_EventType.SDL_EVENT_KEY_DOWN => new InputEvent(InputKind.KeyDown, key: KeyOf(e), repeated: e.key.repeat),
            SDL_EventType.SDL_EVENT_KEY_UP => new InputEvent(InputKind.KeyUp, key: KeyOf(e)),
            SDL_EventType.SDL_EVENT_TEXT_INPUT => new InputEvent(InputKind.Text, text: e.text.GetText() ?? ""),
            SDL_EventType.SDL_EVENT_TEXT_EDITING => new InputEvent(InputKind.Composition, text: e.edit.GetText() ?? ""),
            _ => default,
        };
        // A move to (0, 0) still differs from default, because the constructor sets text to ""
        // while default leaves it null.
        return input != default;
    }

    private static bool IsMain(in SDL_Event e) => e.button.Button == SDLButton.SDL_BUTTON_LEFT;

    private static Vector2 PlaceOf(in SDL_Event press, WindowPlace place) => place.ToScreen(press.button.x, press.button.y);

    /// <summary>
    /// A key missing from the table gives the zero value of Key, and its event still goes out.
    /// </summary>
    private static Key KeyOf(in SDL_Event e) => keys.GetValueOrDefault(e.key.key);

    private static Dictionary<SDL_Keycode, Key> AllKeys()
    {
        var all = new Dictionary<SDL_Keycode, Key>
        {
            [SDL_Keycode.SDLK_ESCAPE] = Key.Escape,
            [SDL_Keycode.SDLK_RETURN] = Key.Return,
            [SDL_Keycode.SDLK_KP_ENTER] = Key.KeypadEnter,
            [SDL_Keycode.SDLK_TAB] = Key.Tab,
            [SDL_Keycode.SDLK_SPACE] = Key.Space,
            [SDL_Keycode.SDLK_BACKSPACE] = Key.Backspace,
            [SDL_Keycode.SDLK_DELETE] = Key.Delete,
            [SDL_Keycode.SDLK_HOME] = Key.Home,
            [SDL_Keycode.SDLK_END] = Key.End,
            [SDL_Keycode.SDLK_PAGEUP] = Key.PageUp,
            [SDL_Keycode.SDLK_PAGEDOWN] = Key.PageDown,
            [SDL_Keycode.SDLK_LEFT] = Key.Left,
            [SDL_Keycode.SDLK_RIGHT] = Key.Right,
            [SDL_Keycode.SDLK_UP] = Key.Up,
            [SDL_Keycode.SDLK_DOWN] = Key.Down,
            [SDL_Keycode.SDLK_LSHIFT] = Key.Shift,
            [SDL_Keycode.SDLK_RSHIFT] = Key.Shift,
            [SDL_Keycode.SDLK_LCTRL] = Key.Control,
            [SDL_Keycode.SDLK_RCTRL] = Key.Control,
            [SDL_Keycode.SDLK_LALT] = Key.Alt,
            [SDL_Keycode.SDLK_RALT] = Key.Alt,
        };
        AddRow(all, SDL_Keycode.SDLK_A, Key.A, 26);
        AddRow(all, SDL_Keycode.SDLK_0, Key.Digit0, 10);
        AddRow(all, SDL_Keycode.SDLK_F1, Key.F1, 12);
        return all;
    }

    /// <summary>
    /// Both enums must number the row without gaps and in the same order: from SDLK_A with 26, the
    /// last step, i = 25, maps SDLK_Z to Key.A + 25.
    /// </summary>
    private static void AddRow(Dictionary<SDL_Keycode, Key> all, SDL_Keycode first, Key firstKey, int count)
    {
        for (var i = 0; i < count; i++) all[(SDL_Keycode)((uint)first + i)] = firstKey + i;
    }
}
