namespace Game;

/// <summary>A battle as analytics know it, to which they are told its start and its end.</summary>
/// <param name="lesson">Names the events of battles in which the player still learns; empty for all others.</param>
internal readonly record struct AnalyticsLevel(string name, int id, string lesson)
{
    private const int lastLesson = 10;

    internal static AnalyticsLevel OfBattle()
    {
        var id = QXBattle.missionId;
        var diffcult = QXBattle.diffcult;
        if (QXBattle.gameMode == QXGameMode.Mission) return OfMission(id, diffcult);
        var name = QXBattle.missionName != "" ? QXBattle.missionName : QXBattle.gameMode;
        if (diffcult > 0) name += $"-{diffcult}";
        return new(name == "" ? "Unknown" : name, id, QXBattle.gameMode == QXGameMode.Tutorial ? "tutorial_t" : "");
    }

    private static AnalyticsLevel OfMission(int missionId, int diffcult)
    {
        var (prefix, id) = diffcult switch
        {
            >= 2 => ("Crazy-", missionId + 2000),
            1 => ("Hard-", missionId + 1000),
            _ => ("", missionId),
        };
        return new(prefix + QXUtils.GetMissionIdStr(missionId), id, id <= lastLesson ? "tutorial_mission" : "");
    }

    internal void Start()
    {
        KestAppTool.AnalyticsInit();

        // Closes a level that an earlier run has left open.
        KestAppTool.AnalyticsLevelFail(name, id, 0);
        TellLesson("start");
        KestAppTool.AnalyticsLevelStart(name, id);
    }

    internal void Finish()
    {
        KestAppTool.AnalyticsLevelFinish(name, id);
        TellLesson("finish");
    }

    internal void Fail() => Fail("fail");
    internal void Quit() => Fail("quit");

    private void Fail(string how)
    {
        KestAppTool.AnalyticsLevelFail(name, id, 0);
        TellLesson(how);
    }

    private void TellLesson(string stage)
    {
        if (lesson != "") KestAppTool.AnalyticsEvent($"{lesson}_{stage}_{id}", "tutorial", "1");
    }
}
