namespace KestLua;

/// <summary>Something that a script asked of the host in a wrong way; the message is all that its author needs.</summary>
internal class ScriptMistake(string message) : Exception(message);
