namespace Game;

/// <summary>A field that a JSON record has to have is missing, or of another kind.</summary>
public sealed class JsonFieldException(string message) : FormatException(message);
