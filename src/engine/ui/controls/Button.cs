namespace Orrery;

/// <summary>A control that is clicked.</summary>
public sealed class Button : Control
{
    public Listeners clicked { get; } = new();
}
