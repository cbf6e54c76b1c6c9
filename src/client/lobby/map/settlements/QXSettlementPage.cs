namespace Game;

/// <summary>The page on which the player collects what his settlements have earned.</summary>
public sealed class QXSettlementPage : LobbyPagePanel
{
    [Authored] public QXSettlementPanel mainPanel = null!;

    public override void Show(string subLabel, object? data, bool newOpenOrGoBack)
    {
        base.Show(subLabel, data, newOpenOrGoBack);
        mainPanel.Show(subLabel);
    }
}
