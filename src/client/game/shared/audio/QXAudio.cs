/*
 * Names sounds for QXAudioPlayer, which turns a member into its text with Enum.GetName and asks
 * the clip manager for the clip under that text. Renaming a member therefore changes which clip is
 * looked up, while its number plays no part in the search. The caller picks PlayOneShot or Play;
 * the member itself doesn't decide between them.
 */
namespace Game;

/// <summary>The sounds of the game; each is named like its clip.</summary>
public enum QXAudio
{
    /// <summary>
    /// None has the value 0, so an unset field of this type is silent: the player returns before
    /// any lookup, and also refuses the text "None".
    /// </summary>
    None, FireNormal, FireFlash, FireIon, FireLance, EffectAOE, EffectHit, EffectHitLarge_NoUse, EffectExplode, EffectFortress, UIUnitAdd,
    UIGetItem, UILoading, UIMenuSwitch, UIButtonClick, UIButtonClickHouse, UIButtonClickMechanical, UIButtonClickPlant, UIButtonEnter,
    UIButtonLeave, UIButtonSwitchChapter, UIError, SkillCast, UILevelUp, UIUnlock, UIUnitUse, UIChestRoll, UIChestOpen, UIChestGet,
    UIDriverCreate, UIDriverInstall, UIDriverUninstall, UIAchievementSpecial, UIPartInstall, UISell, UICancel, UIRight, UIWrong, UIBuild,
    UIChestLucky, UIRemove, UIQuestSideShow, UIMelting, UIAffix, BattleBaseBeAttacked, BattleBossAttack, BattleBossDead, BattleChl0,
    BattleChl1, BattleChl2, BattleLose, BattleSupport, BattleWin, DialogAlienBoss, TutorialsEnemyAttackStart, TutorialsEnemyMedicBoss,
    TutorialsEnemyWave, TutorialsFleetTip, TutorialsGoGalaxy, TutorialsGoodJob, TutorialsNewLoad, TutorialsPoint, TutorialsPointDifferent,
    TutorialsSendFleet, TutorialsSkillPoint, TutorialsSkillPointUnit, TutorialsStartBattle, TutorialsThreeChl, TutorialsWin,
    TutorialsSkillPointUnitInfo, TutorialsSkillPointInfo, TutorialsSkillPointDifferent, TutorialsSuperUnit, Summon, Tutorial1Introduce1,
    Tutorial1Introduce2, TutorialBuildUnit, TutorialBuildUnitMulti, TutorialAttackEnemy, TutorialM1Start, TutorialM1Start1,
    TutorialBuildPoint, TutorialBuildPoint1, TutorialSkill, TutorialBuildCustomUnit, TutorialBoss1, TutorialBoss2, TutorialChannel1,
    TutorialChannel2, TutorialBaseHp, TutorialBaseHp2, TutorialFleet1, TutorialAttackBase, TutorialDefence, TutorialM6Start,
    TutorialM6SkillPoint, TutorialM6UnitSkillPoint, TutorialKill1, TutorialKill2, TutorialMerchant, TutorialMerchant1, TutorialMerchant2,
    /// <summary>
    /// Numbers run from 0 without gaps, so __Count equals the number of members before it as long
    /// as it stays last.
    /// </summary>
    DialogBMer1, DialogBMer2, DialogBMer3, CardChange1, CardChange2, Bill, Hook, PlasticButton, __Count,
}
