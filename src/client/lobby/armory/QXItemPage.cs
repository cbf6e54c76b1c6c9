namespace Game;

/// <summary>The page of the player's items; what it shows is left to its script.</summary>
public class QXItemPage : LobbyPagePanel
{
    public override void Show(string subLabel, object? data, bool newOpenOrGoBack)
    {
        base.Show(subLabel, data, newOpenOrGoBack);
        KestLog.Warning($"object = {sceneObject}");
    }
}
