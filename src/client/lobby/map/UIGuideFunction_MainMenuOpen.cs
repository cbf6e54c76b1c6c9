namespace Game;

/// <summary>Opens the lobby's menu, so that a step can point at one of its entries.</summary>
public sealed class UIGuideFunction_MainMenuOpen : UIGuideFunction_BattleInfoFirstMission
{
    public override void Show(KestUIGuideFocus[] focus)
    {
        base.Show(focus);
        QXLobbyMenu.instance!.SwitchMax();
    }
}
