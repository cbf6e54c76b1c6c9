namespace Orrery;

internal enum InputKind { PointerMove, PointerDown, PointerUp, PointerLost, Wheel, KeyDown, KeyUp, Text, Composition }

/// <summary>One thing that the player did. Places are pixels of the screen from its lower left corner.</summary>
internal readonly record struct InputEvent(InputKind kind, Vector2 place = default, Key key = Key.None, string text = "",
    bool repeated = false);
