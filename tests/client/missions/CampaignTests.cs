/*
 * Checks the shipped mission list, partly by playing it and partly by reading its data. The
 * playing tests enter a mission through MissionBattle.Enter, step the engine and look at the log,
 * the winner or the player's permissions. The reading tests compare the events and quests in the
 * list with the types and enum values that the game defines. Entry 0 of the list is not part of
 * the story, which is why loops and slices begin at 1.
 */
namespace ClientTests;

[Trait("Category", "GameContent")]
public class CampaignTests
{
    /// <summary>Far enough into a battle for its first waves and bosses.</summary>
    private const float seconds = 45;

    /// <summary>
    /// The last range is open, and the loop also stops at the end of the list, so missions added
    /// later are played without a new row.
    /// </summary>
    [Theory]
    [InlineData(1, 25)]
    [InlineData(26, 50)]
    [InlineData(51, int.MaxValue)]
    public void EveryMissionBeginsWithAllItsEventsAndRunsWithoutAnError(int first, int last)
    {
        TestGame.Start();
        for (var id = first; id <= last && id < QXMissionDefine.missionList.missions.Count; id++)
        {
            MissionBattle.Enter(id);
            var lines = QXMissionDefine.missionList.missions[id].eventList.Split(';');
            // Each part between semicolons must become one event. A name that yields no event
            // lowers the count, and a trailing semicolon would add an empty part that fails too.
            Assert.Equal(lines.Length, MissionBattle.main.missionEvents.Count);
            // The id stands on both sides only so that a failure names the mission.
            if (ToldTimeLimit(QXMissionDefine.missionList.missions[id].quest) is { } limit) Assert.Equal((id, limit), (id, QXBattle.gameTime));
            KestModalDialogManager.ExitAllWindow();
            // At most 180 steps of a quarter second, fewer when the battle is decided earlier.
            for (var time = 0f; time < seconds && !QXBattle.isGameStop; time += 0.25f) Engine.Frame(0.25f);
            Mistakes.AssertNone(TestLog.TakeErrors().Select(error => $"mission {id}: {error}"));
        }
    }

    /// <summary>What the box before a mission says about its time; null where time alone doesn't lose it.</summary>
    private static int? ToldTimeLimit(QXMissionList.Quest quest) => quest switch
    {
        { loseQuest1: MissionLoseQuestType.WinInTime } => quest.loseQuestParam1,
        { loseQuest2: MissionLoseQuestType.WinInTime, loseQuestParam2: > 0 } => quest.loseQuestParam2,
        _ => null,
    };

    [Fact]
    public void TheMissionsUseEveryEventAndQuestAndNoTwoInARowHaveOneGoal()
    {
        TestGame.Start();
        var story = QXMissionDefine.missionList.missions[1..];
        // Zipping the story with itself shifted by one compares missions 1 and 2, 2 and 3, and so
        // on.
        Assert.All(story.Zip(story[1..]), pair => Assert.NotEqual(pair.First.quest.missionMode, pair.Second.quest.missionMode));

        var quests = story.ConvertAll(mission => mission.quest);
        var wins = quests.SelectMany(quest => new[] { quest.quest1, quest.quest2, quest.quest3 });
        Assert.Empty(Enum.GetValues<MissionQuestType>().Except(wins));
        var losses = quests.SelectMany(quest => new[] { quest.loseQuest1, quest.loseQuest2 });
        Assert.Empty(Enum.GetValues<MissionLoseQuestType>().Except(losses));

        // The tutorial's events count as used too. The name is what stands before the first comma,
        // so "MEPirate" and "MEWaves_Phalanx_2,Human_Rogue,6" both give a type name.
        var used = story.Concat(QXMissionDefine.tutorialList.missions)
            .SelectMany(mission => mission.eventList.Split(';', StringSplitOptions.TrimEntries)).Select(line => line.Split(',')[0]);
        var events = typeof(MissionEvent).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(MissionEvent)) && !type.IsAbstract);
        var unused = events.Select(type => type.Name).Except(used).Order();
        // The list is exact in both directions: a new event that no mission uses fails here, and
        // so does one of these three once a mission uses it.
        Assert.Equal([nameof(MELua), nameof(METutorial_Mission_Old), nameof(MEWaves)], unused);
    }

    [Fact]
    public void TheLastMissionOfTheFirstChapterOpensTheShuttleStation()
    {
        TestGame.Start(prepare: Campaign.After(new string('3', 59)));
        Assert.Equal(0, QXWorldData.permissions["ShuttleStation1"]);
        MissionBattle.Enter(60);
        MissionBattle.main.safeBox.GameWin();
        Finger.Find("Ways/Back");
        // Signing in again shows that the permission was stored with the player and not merely set
        // in memory.
        Session.Relogin();
        Assert.Equal(1, QXWorldData.permissions["ShuttleStation1"]);
    }

    [Fact]
    public void TheLastMissionEndsWithTheQuestionOfTheNest()
    {
        TestGame.Start();
        QXMissionDefine.missionList.missions[^1]._levelBackup = 1;
        MissionBattle.Enter(QXMissionDefine.misssionCount);
        KestModalDialogManager.ExitAllWindow();
        // The assembled guard outlives the first giant, whose end must not win the battle.
        for (var second = 0; second < 120 && !Finger.Sees("Answer1"); second++, Finger.Run(1))
            foreach (var enemy in UnitManager.GetUnits(1).Where(unit => unit.isAlive && unit.defenceType != DefenceType.Building))
                if (enemy is not PrefabUnit || second > 45) enemy.curHp = 0;
        Assert.Equal(QXBattle.statistics!.enemy1BossTotalCount, QXBattle.statistics.enemy1BossDead);
        Finger.Run(3);
        Finger.Click("Answer1");
        // The bosses are all dead by now, but the battle stops only after the answer.
        Finger.WaitUntil(() => QXBattle.isGameStop);
        Assert.Equal(0, QXBattle.winner);
    }

    [Fact]
    public void TheMapTellsWhereTheStoryEnds()
    {
        PartTables.Begin();
        Campaign.Open("Chapter2", new string('3', QXMissionDefine.misssionCount - 1));
        Assert.Equal(KestLocalization.GetUI("Map", "StoryEnds"), Finger.Find("End/Text").Get<TextMesh>()!.text);
    }
}
