/*
 * Fills the info panel with the player's base when that kind is chosen, and refreshes the base's
 * slot after a level-up button was used.
 */
using KestUI;

namespace Game;

/// <summary>Shows the base where the list stands for other kinds.</summary>
public class QX2FleetBaseInfoPanel : FleetWidget
{
    [Authored] public QX2FleetInUseSlot slotBase = null!;

    private OperButtonInfo[] buttonInfo = [];

    protected override void OnCreate() => buttonInfo =
    [
        new QX2GenericOperButtonInfoLevelUp(10, OperButton_OnClickLevelUp_Post),
        new QX2GenericOperButtonInfoLevelUp(1, OperButton_OnClickLevelUp_Post),
    ];

    public void OperButton_OnClickLevelUp_Post(KestButton button) => slotBase.Refresh();

    protected override void OnItemTypeChange(GenericType type)
    {
        // The main fleet ignores the slot number for a base, so 0 just fills the place. If no base
        // is found, the panel keeps what it showed.
        if (type == GenericType.Base && arrangement.GetInUseSource(type, 0) is { } home)
            sceneObject.Get<QX2GenericInfoMainPanel>()!.Show(home, buttonInfo);
    }
}
