namespace Game;

/// <summary>Stand-in: the research tree.</summary>
public class QXTalentTechPanel : Component
{
    public static void ShowSubWindowSwitchMask(Action<QXTalentTechPanel>? onShow, Action? onClose) { }
}
