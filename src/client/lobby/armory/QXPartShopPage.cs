namespace Game;

/// <summary>The part shop as a page of its own, with a way into the warehouse.</summary>
public class QXPartShopPage : LobbyPagePanel
{
    [Authored] public PartShopMainPanel mainPanel = null!;

    public override void Show(string subLabel, object? data, bool newOpenOrGoBack)
    {
        var opensWarehouse = subLabel == PartWarehouseMsgBox.subWindowName;
        // The dialog notes its own name, and closing it has to lead back to the page's main view.
        ShowPageImp(null, null, opensWarehouse ? "" : subLabel, data, newOpenOrGoBack, opensWarehouse ? OnClickPartWarehouse : null);
        mainPanel.Show();
    }

    public void OnClickPartWarehouse() => PartWarehouseMsgBox.ShowSubWindow();
}
