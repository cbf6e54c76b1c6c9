namespace ClientTests;

public class CampaignTests
{
    /// <summary>Far enough into a battle for its first waves and bosses.</summary>
    private const float seconds = 45;

    [Theory]
    [InlineData(1, 25)]
    [InlineData(26, 50)]
    [InlineData(51, 75)]
    public void EveryMissionBeginsWithAllItsEventsAndRunsWithoutAnError(int first, int last)
    {
        TestGame.Start();
        for (var id = first; id <= last; id++)
        {
            MissionBattle.Enter(id);
            var lines = QXMissionDefine.missionList.missions[id].eventList.Split(';');
            Assert.Equal(lines.Length, MissionBattle.main.missionEvents.Count);
            KestModalDialogManager.ExitAllWindow();
            for (var time = 0f; time < seconds && !QXBattle.isGameStop; time += 0.25f) Engine.Frame(0.25f);
            Assert.Empty(TestLog.TakeErrors().Select(error => $"mission {id}: {error}"));
        }
    }
}
