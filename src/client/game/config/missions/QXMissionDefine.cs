namespace Game;

/// <summary>
/// The missions of all modes. The records are shared: generated battles overwrite mission 0, and difficulties change levels.
/// </summary>
public static class QXMissionDefine
{
    /// <summary>Mission 0 is the place of generated battles; the story begins at 1.</summary>
    public static QXMissionList missionList { get; private set; } = new();
    public static QXMissionList movieList { get; private set; } = new();
    public static QXMissionList tutorialList { get; private set; } = new();

    public static int misssionCount => missionList.missions.Count - 1;
    public static int misssionLength => missionList.missions.Count;

    public static bool Init() =>
        Load("MissionDefine", list =>
        {
            list.Check();
            missionList = list;
        })
        && Load("MissionMovieDefine", list => movieList = list)
        && Load("MissionTutorialDefine", list => tutorialList = list);

    public static QXMissionList.Mission Get(string mode, int id, int diffcult) => mode switch
    {
        "Mission" => missionList.missions[id],
        "Movie" => movieList.missions[id],
        "Tutorial" => tutorialList.missions[id],
        "Endless" => QXWorldData.endless.mission ?? throw new InvalidOperationException("the endless run has no level yet"),
        _ => missionList.missions[0],
    };

    private static bool Load(string file, Action<QXMissionList> use) => Tables.Load(Tables.define, file, use, nameof(QXMissionDefine));
}
