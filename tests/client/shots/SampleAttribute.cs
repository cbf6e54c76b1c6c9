namespace ClientTests;

/// <summary>Marks a static method that starts the game and leaves a screen open, for the tests to check and for tools/shots to show.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class SampleAttribute : Attribute;
