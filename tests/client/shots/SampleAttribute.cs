namespace ClientTests;

/// <summary>Marks a static method that starts the game and leaves a screen open, for the tests and for tools/shots.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class SampleAttribute : Attribute;
