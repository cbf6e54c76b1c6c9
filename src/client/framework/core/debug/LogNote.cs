namespace Game;

/// <summary>What a tester can look at in the lists: labelled parts, of which a list shows the first two in brief.</summary>
public sealed record LogNote(Color color, params (string label, string text)[] parts)
{
    /// <summary>All of it, with the player and the device in front if they are known.</summary>
    internal string ForClipboard()
    {
        var user = KestLog.userInfoMsg == "" ? "" : $"- User:\n{KestLog.userInfoMsg}\n";
        return user + string.Concat(parts.Select(part => $"- {part.label}:\n{part.text}\n"));
    }
}
