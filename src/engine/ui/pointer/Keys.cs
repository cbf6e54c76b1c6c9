/*
 * Folds key and text input into flags per key, which can be asked for during the frame.
 * PointerEvents.Step first calls BeginFrame, which drops all flags but Held, and then hands in the
 * events through Take.
 */
namespace Orrery;

/// <summary>The keyboard in this frame.</summary>
public static class Keys
{
    /// <summary>
    /// Indexed by the key's number, so the values of Key must run from 0 without gaps.
    /// </summary>
    private static readonly State[] states = new State[Enum.GetValues<Key>().Length];

    [Flags]
    private enum State : byte { None = 0, Pressed = 1, Held = 2, Released = 4 }

    static Keys() => Engine.OnReset(() =>
    {
        Array.Clear(states);
        text = "";
    });

    /// <summary>What was written in this frame.</summary>
    public static string text { get; private set; } = "";

    /// <summary>Pressed in this frame.</summary>
    public static bool Pressed(Key key) => (states[(int)key] & State.Pressed) != 0;

    public static bool Held(Key key) => (states[(int)key] & State.Held) != 0;

    /// <summary>Released in this frame.</summary>
    public static bool Released(Key key) => (states[(int)key] & State.Released) != 0;

    internal static void BeginFrame()
    {
        text = "";
        foreach (ref var state in states.AsSpan()) state &= State.Held;
    }

    internal static void Take(InputEvent input)
    {
        ref var state = ref states[(int)input.key];
        switch (input.kind)
        {
            case InputKind.KeyDown when !input.repeated: state |= State.Pressed | State.Held; break;
            // Pressed stays, so a key struck and let go within one frame reads as pressed and
            // released, but not as held.
            case InputKind.KeyUp: state = (state | State.Released) & ~State.Held; break;
            case InputKind.Text: text += input.text; break;
        }
    }
}
