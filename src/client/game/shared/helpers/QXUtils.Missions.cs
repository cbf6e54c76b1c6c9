namespace Game;

/// <content>Missions, their chapters, and the names of battles.</content>
public static partial class QXUtils
{
    public static int GetBigMissionId(string mode, int diffcult, int missionId) => missionId + diffcult * 10000;
    public static int GetChapterId(int missionId) => missionId == 0 ? 1 : (missionId - 1) / QXConst.missionsInChapter + 1;
    public static string GetChapterName(int missionId) => $"Chapter{GetChapterId(missionId)}";

    /// <summary>The difficulty at which the map shows a chapter.</summary>
    public static int GetChosenDifficulty(int chapterId) => QXWorldData.chapterDifficultSelect?.GetDifficult(chapterId) ?? 0;

    /// <summary>Chapter and stage, as in "2-15".</summary>
    public static string GetMissionIdStr(int missionId) =>
        $"{(missionId - 1) / QXConst.missionsInChapter + 1}-{(missionId - 1) % QXConst.missionsInChapter + 1}";

    public static string GetMissionIdDesc(int diffcult, int missionId, bool showStage)
    {
        var difficulty = diffcult < 1 ? "" : KestLocalization.Get("Diffcult", $"i{diffcult}");
        return $"{difficulty} {GetMissionIdStr(missionId)}";
    }

    public static string GetGameModeText(string mode, int diffcult, int missionId)
    {
        // The pirates on the map are fought like missions, but have no number.
        if (mode == QXGameMode.Mission && missionId == 0) mode = QXGameMode.Pirate;
        object battle = mode == QXGameMode.Mission ? GetMissionIdDesc(diffcult, missionId, false).TrimStart() : missionId;
        return KestLocalization.FormatType("GameModeTextFormat", mode, battle);
    }

    /// <summary>What is special in a mission of the story; empty where there is nothing to say.</summary>
    public static string GetMissionBrief(string mode, int missionId) =>
        mode == QXGameMode.Mission ? KestLocalization.GetEmptyIfNull(KestLocalization.Scene, "Brief", $"M{missionId}") : "";

    /// <summary>The name of a battle in logs and reports.</summary>
    public static string GetMissionStr(string mode, int diffcult, int missionId) => mode switch
    {
        QXGameMode.Mission => diffcult switch
        {
            0 => $"Mission-Normal-{missionId}",
            1 => $"Mission-Hard-{missionId}",
            2 => $"Mission-Crazy-{missionId}",
            _ => $"Mission-{missionId}",
        },
        QXGameMode.Pirate => $"Pirate-{diffcult}-{missionId}",
        QXGameMode.Cruise => $"Cruise-{(QXCruiseMode)diffcult}-{missionId}",
        QXGameMode.P5v5 => "P5v5",
        _ => $"{mode}-{missionId}",
    };
}
