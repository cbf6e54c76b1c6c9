/*
 * Takes the battle from scene creation to Begin. OnCreate sets up the shared state in QXBattle and
 * the field's measures; OnStart starts music and, outside the tutorial, a data check whose
 * callback opens the story and starts _InitBattleAsync. That routine waits for the login, then
 * makes sides, field, AIs and events in turn, and calls Begin last. The story runs beside it:
 * TellStory shows a conversation if there is one, then the brief, and questDiglogClose becomes
 * true once that is over.
 */
namespace Game;

/// <content>From the loaded scene to the first frame of the battle, and the story that a mission tells.</content>
public partial class QX2BattleMain
{
    private const int bossMusicEvery = 5;
    private const string storyDialog = "MessageBoxQXDialog";

    protected override void OnCreate()
    {
        instance = this;
        safeBox = new SafeBox(this);
        listUpdate = UnitListUpdate;
        player0Building = new QX2PlayerBuilding();
        enemy1Building = new QX2PlayerBuilding();
        // An idle scene gets its instance and buildings, but leaves the state in QXBattle alone.
        if (QXBattleSceneMain.isIdle) return;
        QXBattle.InitClear();
        QXBattle.gameMode = QXSetting.gameMode;
        QXBattle.missionId = QXSetting.missionId;
        QXBattle.diffcult = QXSetting.diffcult;
        SetField();
        QXBattle.gameTime = (int)(mission.IsBossMission() ? QXConst.battleGameTimeInBoss : QXConst.battleGameTime);
        // The fall of a base goes through the SafeBox, which decides the winner from the player
        // whose base it was.
        BaseHull.onDestroyed = safeBox.BaseDestroy;
        QXBattle.onEnemy1BossCreate = _BossIn;
        missionLevel = mission.level;
        MakeScreens();
        if (uiPlay != null) uiPlay.Hide();
    }

    private static void SetField()
    {
        const float half = QXConst.battleQXmoveChannelHalfWidth;
        const float startY = QXConst.battleQXStartPosY;
        const float creatorMargin = 200;
        QXBattle.multiChannel = true;
        QXBattle.hasTurret = true;
        QXBattle.isBattleQX = true;
        (QXBattle.battleFieldMaxHalfX, QXBattle.battleFieldMaxHalfY) = (QXConst.battleFieldMaxHalfX, QXConst.battleFieldMaxHalfY);
        (QXBattle.battleFieldHalfX, QXBattle.battleFieldHalfY) = (QXConst.battleFieldHalfX, QXConst.battleFieldHalfY);
        QXBattle.channelCount = chlCount;
        QXBattle.channelPosX = QXConst.battleQXmoveChannelPosX;
        QXBattle.channelHalfWidth = half;
        QXBattle.battleStartPosY = startY;
        QXBattle.battleBasePosY = QXConst.battleQXBasePosY;
        // From the outer edge of the first lane to that of the last: lanes at -200, 0 and 200 with
        // half width 50 give left = -250 and width = 500. This needs channelPosX in ascending
        // order.
        var left = QXBattle.channelPosX[0] - half;
        var width = QXBattle.channelPosX[^1] + half - left;
        QXBattle.battleSafeRect = new Rect(left, -startY, width, startY * 2);
        // Reaches 200 further at both ends, so the height grows by 400.
        QXBattle.battleCreatorSafeRect = new Rect(left, -startY - creatorMargin, width, (startY + creatorMargin) * 2);
    }

    protected override void OnStart()
    {
        if (QXBattleSceneMain.isIdle) return;
        CoverScreen();
        QXAudioPlayer.StopBGM();
        QXAudioPlayer.battleAudioEnable = true;
        // The tutorial goes straight to the battle, with no data check, story or brief.
        if (gameMode == QXGameMode.Tutorial)
        {
            _InitBattle();
            QXAudioPlayer.PlayBGM(QXAudioPlayer.BGM_BATTLE, true);
            return;
        }
        QXBattleDataChecker.CheckBattleQX(mission, gameMode, missionId, diffcult, () =>
        {
            // Not before, since the check takes all clicks, and the brief's button would seem dead.
            TellStory();
            // Doesn't wait for the dialogs to close; the battle is prepared while the player
            // reads.
            _InitBattle();
        });
        // Missions 5, 10, 15 and so on. Zero is excluded, since it would pass the remainder test
        // too.
        var hasBossMusic = missionId > 0 && missionId % bossMusicEvery == 0;
        QXAudioPlayer.PlayBGM(hasBossMusic ? QXAudioPlayer.BGM_BATTLE_BOSS : QXAudioPlayer.BGM_BATTLE, true);
    }

    public void _InitBattle() => StartRoutine(_InitBattleAsync());

    private IEnumerator<Wait> _InitBattleAsync()
    {
        // Nothing of the sides or the field is made before the login has succeeded.
        yield return Wait.Until(() => GameClient.isLoginOK);
        var md = mission;

        // Mission 0 is generated for the player's level, and keeps that.
        if (gameMode == QXGameMode.Mission && missionId > 0) md.SetDiffcult(diffcult);
        MakeSides(md);
        OpenField();
        MakeAIs(md);

        var bossCount = 0;
        foreach (var line in LinesOf(md.eventList))
        {
            bossCount += StartEvent(md, line);
            // One event a frame spreads the cost of starting them.
            yield return Wait.frame;
        }
        ApplyTechs();
        player0itemSkill.Init(baseHulls[0].midBase, BaseSkillLevelAdd());
        ReadQuest(md.quest);
        SimpleUnitTurret.ClearSkillPointGetCounter();
        // Known only now that all events have started; the quest line and the test for killing all
        // bosses compare against it.
        QXBattle.statistics!.enemy1BossTotalCount = bossCount;
        PrepareLoot(QXBattle.loot!);
        QXItemDropper.Init();
        // Waits one frame more than there are bosses: 3 bosses give 4 frames, none gives 1.
        for (var i = 0; i <= Math.Max(bossCount, 0); i++) yield return Wait.frame;
        if (uiPlay != null) uiPlay.Init(player0Building, player0Skill, QXBattle.player0!.faction);
        Begin();
    }

    private void OpenField()
    {
        QXBattle.InitChlUnit(chlCount, hasOtherUnit: true);
        QXBattle.InitBase(baseHulls, chlCount);
        QXBattle.Init();
        foreach (var capture in channelCaptures) capture.start = true;
        QXItemDropper.start = true;
        // These belong to the class, not to this battle, so handlers left from an earlier one
        // would still be called.
        QXItemDropper.onItemDrop = null;
        QXItemDropper.onItemGet = null;
    }

    private void MakeAIs(QXMissionList.Mission md)
    {
        enemyAi = new QX3PlayerAI(enemy1Building, enemy1Skill, md.aiPerference);
        // The choice of slots is read from the options once, as the battle is prepared.
        autoBuildSlot = [.. QXOption.autoFleetSlots.Select(slot => slot.value)];
        playerAutoBuildAi = new QXAutoBattlePlayerAI(player0Building, autoBuildSlot);
    }

    private static void PrepareLoot(QXBattleLoot loot)
    {
        var rules = ConfigBattleQXDrop._;
        loot.Use(rules);
        loot.questMoneyBase = ConfigBattleQXDrop.GetQuestMoneyBase(gameMode, diffcult, missionId);
        if (gameMode == QXGameMode.Pirate) loot.lootMoneyFactor = rules.LootMoneyPirateFactor;
        // Missions and endless battles leave this value as it is; pirate battles get both this and
        // the factor above.
        if (gameMode is not (QXGameMode.Mission or QXGameMode.Endless)) loot.bossDropRandom = rules.DropRandom;
        var cLevel = gameMode switch
        {
            QXGameMode.Mission => ConfigCLevel.Get_MissionCLevel(missionId, diffcult),
            QXGameMode.Endless => ConfigCLevel.Get_EndlessCLevel(missionId),
            _ => 0,
        };
        var mfLevel = ConfigBattleQXDrop.GetMFLevel(gameMode, diffcult, missionId);
        var player = QXBattle.player0!;
        // The player's additions count in all modes, even where the mode itself gives level 0.
        loot.SetLevels(cLevel + player.GetCLevelAdd(), mfLevel + player.GetMFLevelAdd());
    }

    /// <summary>
    /// Entries are trimmed before the test for '#', so a switched-off entry may have spaces before
    /// it. "A,1; #B,2;; C" gives "A,1" and "C".
    /// </summary>
    private static IEnumerable<string> LinesOf(string eventList) =>
        eventList.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Where(line => !line.StartsWith('#'));

    /// <summary>Returns how many bosses the event brings; one that can't start is left out.</summary>
    private int StartEvent(QXMissionList.Mission md, string line)
    {
        var name = line.Split(',')[0];
        // A script goes before a registered class of the same name.
        var script = ScriptClass.Named(name);
        try
        {
            var missionEvent = script is not null ? new MELua(script) : ClassRegistry<MissionEvent>.Create(name);
            missionEvent.OnStart(md, line);
            var bosses = missionEvent.GetBossCount();
            // Added only after starting and counting bosses have both succeeded, so an event that
            // throws in either is not in the list and adds no bosses.
            missionEvents.Add(missionEvent);
            return bosses;
        }
        catch (Exception error)
        {
            var what = script is not null
                ? $"Create Event(lua) fail:{name}"
                : $"MissionEvent.OnStart Exception: {name}:{line}:{gameMode}-{missionId}";
            KestLog.Error($"{what}:{error.Message}", error.StackTrace);
            return 0;
        }
    }

    private void ReadQuest(QXMissionList.Quest quest)
    {
        bool Asks(MissionQuestType type) => quest.quest2 == type || quest.quest3 == type;
        bossKillMission = quest.missionMode == "MEBoss" || Asks(MissionQuestType.EnemyBossKill);
        bossKillLeastMission = Asks(MissionQuestType.EnemyBossKillLeast);
        // If both quests ask for a least number of bosses, the parameter of the second quest is
        // used.
        if (bossKillLeastMission)
            bossKillLeastCount = quest.quest2 == MissionQuestType.EnemyBossKillLeast ? quest.questParam2 : quest.questParam3;
    }

    private void TellStory()
    {
        // Stays false through story and brief; OnEscape returns it.
        questDiglogClose = false;
        if (Play(QXDialogCondition.Battle, missionId) is { } story) story.SetExitCallback(_ => ShowBrief());
        else ShowBrief();
    }

    private void ShowBrief()
    {
        if (KestModalDialogManager.ShowWindow("MessageBoxQXQuest") is { } brief) brief.SetExitCallback(_ => questDiglogClose = true);
        else questDiglogClose = true;
    }

    private void _BossIn(int bossCreateCount)
    {
        // Only a count of 1 brings the conversation, so further bosses don't repeat it.
        if (bossCreateCount == 1) Play(QXDialogCondition.BattleBossIn, QXSetting.missionSelect);
    }

    /// <summary>
    /// The conversation that belongs to a moment of a mission, if the player doesn't know it. Other modes count their levels like missions,
    /// and have none.
    /// </summary>
    private KestModalDialog? Play(QXDialogCondition moment, int ofMission)
    {
        // Null tells the caller that no dialog has opened and no exit callback will come;
        // TellStory then goes on to the brief.
        if (gameMode != QXGameMode.Mission || QXDialog.Find(moment, ofMission) is not { } stage) return null;
        if (KestModalDialogManager.ShowWindow(storyDialog) is not { } dialog) return null;
        dialog.sceneObject.Get<QXMsgBoxDialog>()!.Init(stage, uiTutorial);
        return dialog;
    }
}
