namespace Game;

/// <summary>Marks a table that is of use only with all its elements: a file that lacks one isn't read.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class CompleteAttribute : Attribute;
