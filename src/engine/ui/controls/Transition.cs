namespace Orrery;

/// <summary>How a control shows its state: not at all, by a tint, or by another sprite.</summary>
public enum Transition { None, Tint, Sprite }
