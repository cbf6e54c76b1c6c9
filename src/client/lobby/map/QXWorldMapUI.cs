namespace Game;

/// <summary>What lies on the screen over a map.</summary>
public sealed class QXWorldMapUI : Component
{
    [Authored] public SceneObject? panelMenu;
    [Authored] public SceneObject panelSwitchHardMode = null!;
    [Authored] public SceneObject? panelMask;
    [Authored] public QXSettlementButton buttonSettlement = null!;

    protected override void OnStart() => panelSwitchHardMode.SetActive(false);

    public void ShowSwitchHardMode()
    {
        // Its fade begins when it is switched on.
        panelSwitchHardMode.SetActive(false);
        panelSwitchHardMode.SetActive(true);
    }
}
