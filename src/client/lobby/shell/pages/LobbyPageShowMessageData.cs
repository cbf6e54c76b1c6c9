namespace Game;

/// <summary>The body of the message "Show" that the script of a page gets.</summary>
public sealed class LobbyPageShowMessageData(string subLabel, object? data, bool newOpenOrGoBack)
{
    public string subLabel = subLabel;
    public object? data = data;

    /// <summary>False when the page is reached by going back or by its main label.</summary>
    public bool newOpenOrGoBack = newOpenOrGoBack;
}
