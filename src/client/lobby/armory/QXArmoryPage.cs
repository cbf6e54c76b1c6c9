/*
 * Runs the armory page as four tabs, each tied to one panel. SceneInit builds a toggle entry per
 * panel, and Show hands these entries to the base class together with the tab to open. Each
 * entry's callback slides its panel in or out, and for the part shop and the warehouse it also
 * refills the panel on opening.
 */
namespace Game;

/// <summary>The page of forge, part shop, warehouse and the dismantling of unique parts, a tab each.</summary>
public class QXArmoryPage : LobbyPagePanel
{
    public const string subWindowName_Forge = "Forge";
    public const string subWindowName_PartShope = "PartShop";
    public const string subWindowName_PartWarehouse = PartWarehouseMainPanel.subWindowName;
    public const string subWindowName_PartQ9Resolve = "PartQ9Resolve";

    private const float slideTime = 0.25f;

    [Authored] public WindowShow forgeMainPanel = null!, partQ9ResolvePanel = null!;
    [Authored] public PartShopMainPanel partShopMainPanel = null!;
    [Authored] public PartWarehouseMainPanel partWarehousePanel = null!;

    private LobbyPageGuideToggleButtonInfo[] toggleInfos = [];

    public override void SceneInit()
    {
        base.SceneInit();
        toggleInfos =
        [
            Tab(subWindowName_Forge, forgeMainPanel),
            Tab(subWindowName_PartShope, partShopMainPanel, partShopMainPanel.Show),
            Tab(subWindowName_PartWarehouse, partWarehousePanel, () => partWarehousePanel.Init()),
            Tab(subWindowName_PartQ9Resolve, partQ9ResolvePanel),
        ];
        // Has to follow the assignment above, since SetupSubWindow passes on toggleInfos, which is
        // empty until then.
        SetupSubWindow();
    }

    public override void PreloadInit()
    {
        base.PreloadInit();
        foreach (var panel in new Component[] { forgeMainPanel, partShopMainPanel, partWarehousePanel, partQ9ResolvePanel })
            panel.sceneObject.SetActive(true);
        // The warehouse tab calls Init again whenever it opens, so Init has to bear repeated
        // calls.
        partWarehousePanel.Init();
    }

    public override void Show(string subLabel, object? data, bool newOpenOrGoBack) =>
        ShowPageImp([], toggleInfos, subLabel, data, newOpenOrGoBack);

    public override void SetupSubWindow() => LobbyPageGuideToggleButtonInfo.SetValue(toggleInfos, subWindow, 0);

    /// <param name="fill">Runs whenever the tab opens, since the parts may have changed on other pages.</param>
    private LobbyPageGuideToggleButtonInfo Tab(string tab, Component panel, Action? fill = null)
    {
        return new LobbyPageGuideToggleButtonInfo(tab, OnValueChanged, () => ToDoTipsType.None);

        void OnValueChanged(bool isOn, bool isByPress)
        {
            var window = panel.sceneObject.Get<WindowShow>()!;
            // A press slides the panel over 0.25 seconds; a change made by code passes 0.
            var time = isByPress ? slideTime : 0;
            if (!isOn)
            {
                window.Hide(time);
                return;
            }
            // Only a press passes the tab to ChangeSubWindow; a change made by code skips this.
            if (isByPress) ChangeSubWindow(tab, null);
            window.Show(time);
            fill?.Invoke();
        }
    }
}
