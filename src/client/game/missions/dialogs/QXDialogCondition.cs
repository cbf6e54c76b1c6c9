/*
 * Names the moments that QXDialog.Find compares with a stage's condition; the dialog XML holds
 * them by name, so a renamed member no longer matches its stages.
 */
namespace Game;

/// <summary>The moments at which a conversation can begin.</summary>
public enum QXDialogCondition
{
    /// <summary>
    /// The first member is the default, which a stage without the attribute gets.
    /// </summary>
    WorldMapFirst, BattleTutorial, BattleTutorialWin, BattleTutorialLose, BattleTutorialItem, BattleTutorialItemStart,
    BattleTutorialChannel, BattleTutorialSkill, BattleTutorialBattle, BattleTutorialBossCome, BattleTutorialOver,
    BattleTutorialSkillUnit, BattleTutorialCustomUnit,
    BattleWin, BattleLose, MainMenuFirst, MissionPrepare, Battle, BattleBossIn, WorldMapMissionUnlock, WorldMapMissionPass,
    WorldMapMissionEnter, WorldMapPirateAppear, EndlessStart,
}
