/*
 * Fills a popup with a pilot's name, effect, level and prices. Show must come first: it stores the
 * pilot and his unit, sets up the buttons and draws, and MC_OperButtonClickRefresh draws again
 * from the same two fields.
 */
namespace Game;

/// <summary>Tells what a pilot gives, and offers to train or dismiss him.</summary>
public class QX2DriverInfoWindow : Component
{
    internal const string dialog = "PopupDriverInfoWindow";

    [Authored] public Text textName = null!, textLevel = null!, textDesc = null!, textLevelUpCost = null!, textUninstallCost = null!;
    [Authored] public OperButtonList buttonList = null!;

    private DataDriver driver = null!;
    private QX2GenericSource source = null!;

    /// <param name="srcObject">What it was opened from; it is told of changes too.</param>
    public void Show(SceneObject srcObject, QX2GenericSource source, DataDriver driver, int slotId, OperButtonInfo[] buttonInfos)
    {
        (this.driver, this.source) = (driver, source);
        buttonList.Show(sceneObject, srcObject, buttonInfos, source, driver, slotId);
        Refresh();
    }

    public void Refresh()
    {
        var costs = new DriverCosts(source);
        DriverLooks.Describe(driver, textName, textDesc);
        textLevel.text = Numbers.Text(driver.level);
        // The price of the next level alone: at level 5 just the table entry for 5 counts, so the
        // text has to be written anew after each change of level.
        textLevelUpCost.text = $"{KestLocalization.GetUI("LevelUpCost")} {costs.OfLevels(driver, 1)}";
        textUninstallCost.text = $"{KestLocalization.GetUI("DriverUninstallCost")} {costs.dismissal}";
    }

    public void MC_OperButtonClickRefresh() => Refresh();
}
