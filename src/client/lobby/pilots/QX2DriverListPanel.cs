namespace Game;

/// <summary>The sub-window with the seats of a unit's pilots.</summary>
public class QX2DriverListPanel : ModalDialogMoveShow
{
    private static readonly SubWindow<QX2DriverListPanel> subWindow = new("DriverList", "MessageBoxDriverList", "$Driver");

    [Authored] public SceneObject panelDrivers = null!;
    [Authored] public QX2GenericInfoMainPanel unitInfoPanel = null!;

    /// <summary>Tells of a base skill, where a ship has its values.</summary>
    [Authored] public SceneObject panelSkill = null!;

    private IEnumerable<QX2DriverSlot> slots => panelDrivers.children.Select(child => child.Get<QX2DriverSlot>()).OfType<QX2DriverSlot>();

    public static QX2DriverListPanel ShowSubWindow(QX2GenericSource source)
    {
        ShowBlueprints(source);
        return subWindow.Open(source.name).Init(source);
    }

    public static void ShowSubWindowSwitchMask(QX2GenericSource source, Action<QX2DriverListPanel>? onShow, Action? onClose)
    {
        ShowBlueprints(source);
        subWindow.OpenMasked(source.name, panel =>
        {
            panel.Init(source);
            onShow?.Invoke(panel);
        }, onClose);
    }

    private static void ShowBlueprints(QX2GenericSource source) => QXAccountStatePanel.instance!.panelBlueprint.Show(source);

    public QX2DriverListPanel Init(QX2GenericSource source)
    {
        panelSkill.SetActive(source.type == GenericType.BaseSkill);
        unitInfoPanel.Show(source, null);
        foreach (var (slotId, slot) in slots.Index()) slot.Show(source, slotId);
        return this;
    }

    /// <summary>Shows what a change in one seat has done to the unit, and to the prices of the other seats.</summary>
    internal void Refresh()
    {
        ApplyDrivers();
        unitInfoPanel.Refresh();
        foreach (var slot in slots) slot._SetState();
    }

    public override void Hide(float animTime)
    {
        ApplyDrivers();
        base.Hide(animTime);
    }

    private static void ApplyDrivers()
    {
        QXWorldData.player.CalcGlobal();
        QXWorldData.player.CalcSourceList();
    }
}
