namespace Game;

/// <summary>Stand-in: the pilots of a unit.</summary>
public class QX2DriverListPanel : Component
{
    public static QX2DriverListPanel? ShowSubWindow(QX2GenericSource source) => null;

    public static void ShowSubWindowSwitchMask(QX2GenericSource source, Action<QX2DriverListPanel>? onShow, Action? onClose) { }
}
