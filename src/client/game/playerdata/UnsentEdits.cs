namespace Game;

/// <summary>
/// Has the player's edits sent a few seconds after the last one, since a new login takes back what the server hasn't heard of.
/// Whoever closes a page sends them at once.
/// </summary>
internal static class UnsentEdits
{
    private const float pause = 3;

    private static float due = float.PositiveInfinity;

    static UnsentEdits() => Engine.OnReset(() => due = float.PositiveInfinity);

    internal static void Note() => due = Time.unscaledNow + pause;

    /// <summary>Whether the player has edited something and has then paused; true once.</summary>
    internal static bool TakeDue()
    {
        if (Time.unscaledNow < due) return false;
        due = float.PositiveInfinity;
        return true;
    }
}
