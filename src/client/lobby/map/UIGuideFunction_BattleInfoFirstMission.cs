namespace Game;

/// <summary>Ends a step when the player has begun the battle of a mission's box, or when the box is gone.</summary>
public class UIGuideFunction_BattleInfoFirstMission : KestUIGuideFunction
{
    public override bool LeaveCondition() => QXMsgBoxBattleInfo.enterBattle || !QXLobbyMain.pageMDManager.IsInShown("MessageBoxBattleInfo");
}
