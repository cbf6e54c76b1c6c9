namespace Game;

/// <summary>The stars that the player has won, by difficulty and mission.</summary>
public class DataMissionPass() : DataMirror(dataTarget)
{
    public const string dataTarget = "missionPass";

    /// <summary>Missions in each text of a reply; the first one has mission 0 on top.</summary>
    public const int DataFieldLength = 120;

    private const int normalMode = 0, hardMode = 1, crazyMode = 2;
    private const int fullStars = 3;
    private const int sampleStep = 3;
    private const int locked = -1;
    private const char lockedMark = '#';

    /// <summary>By mission: -1 while it is locked, 0 until it is passed, then its stars.</summary>
    public int[] normal { get; private set; } = [];

    public int[] hard { get; private set; } = [];
    public int[] crazy { get; private set; } = [];

    /// <summary>The texts as the server has them, by their fields: "normal1", "hard2".</summary>
    public Dictionary<string, string> dataFields { get; } = [];

    protected override void Read(Json data)
    {
        dataFields.Clear();
        string[] tracks = [nameof(normal), nameof(hard), nameof(crazy)];
        var texts = tracks.Select(track => Segments(data, track).ToList()).ToArray();
        var segments = texts.Max(track => track.Count);
        if (segments == 0 || texts.Any(track => track.Count < segments))
            throw new FormatException("the difficulties have no equal number of texts");
        normal = Stars(texts[0]);
        hard = Stars(texts[1]);
        crazy = Stars(texts[2]);
    }

    private IEnumerable<string> Segments(Json data, string track)
    {
        for (var number = 1; data[$"{track}{number}"]?.text is { } text; number++)
        {
            dataFields[$"{track}{number}"] = text;
            var length = number == 1 ? DataFieldLength + 1 : DataFieldLength;
            yield return text.PadRight(length, lockedMark)[..length];
        }
    }

    private static int[] Stars(List<string> texts) => [.. string.Concat(texts).Select(StarsOf)];

    private static int StarsOf(char mark) => mark switch
    {
        lockedMark => locked,
        >= '0' and <= '9' => mark - '0',
        _ => throw new FormatException($"'{mark}' are no stars"),
    };

    /// <summary>Keeps the better of the old and the new stars, and opens what they lead to.</summary>
    public bool AS_SetStar(int id, int diffcult, int starNew, Json body)
    {
        var (name, track) = diffcult switch
        {
            -1 or normalMode => (nameof(normal), normal),
            hardMode => (nameof(hard), hard),
            _ => (nameof(crazy), crazy),
        };
        if (id < 1 || id >= track.Length) return false;
        if (track[id] >= starNew) return true;
        track[id] = starNew;
        Check();
        var segment = (id - 1) / DataFieldLength;
        var field = $"{name}{segment + 1}";
        var old = dataFields[field];
        dataFields[field] = TextOf(track, segment);
        body.Add("missionPassStar", new Json { { "diffcult", field }, { "old", old }, { "value", dataFields[field] } });
        return true;
    }

    private static string TextOf(int[] track, int segment)
    {
        var first = segment == 0 ? 0 : segment * DataFieldLength + 1;
        var last = (segment + 1) * DataFieldLength;
        return string.Concat(track[first..(last + 1)].Select(stars => stars < 0 ? lockedMark : Numbers.Text(stars)[0]));
    }

    /// <summary>Opens what passed missions lead to: the next one, and for a whole chapter its first one of the next difficulty.</summary>
    public void Check()
    {
        OpenNext(normal);
        if (normal.Length > 1) normal[1] = Math.Max(normal[1], 0);
        OpenNext(hard);
        OpenChapters(normal, hard);
        OpenChapters(hard, crazy);
    }

    private static void OpenNext(int[] track)
    {
        for (var id = 0; id + 1 < Math.Min(track.Length, QXMissionDefine.misssionLength); id++)
            if (track[id] > 0) track[id + 1] = Math.Max(track[id + 1], 0);
    }

    private static void OpenChapters(int[] easier, int[] harder)
    {
        for (var chapter = 1; chapter <= easier.Length / QXConst.missionsInChapter; chapter++)
        {
            var first = FirstOf(chapter);
            harder[first] = easier[LastOf(chapter)] > 0 ? Math.Max(harder[first], 0) : locked;
        }
    }

    private static int FirstOf(int chapter) => LastOf(chapter - 1) + 1;
    private static int LastOf(int chapter) => chapter * QXConst.missionsInChapter;

    /// <summary>Most questions know the hard missions and take everything else for normal.</summary>
    private int[] TrackOf(int diffcult) => diffcult == hardMode ? hard : normal;

    private static int At(int[] track, int id) => id >= 0 && id < track.Length ? track[id] : locked;

    public bool IsPass(int id, int diffcult) => At(TrackOf(diffcult), id) > 0;
    public bool IsOpen(int id, int diffcult) => At(TrackOf(diffcult), id) >= 0;
    public bool IsPassNormal(int id) => At(normal, id) > 0;
    public bool IsPassHard(int id) => At(hard, id) > 0;
    public bool IsPassCrazy(int id) => At(crazy, id) > 0;

    /// <summary>Whether a chapter can be played at a difficulty.</summary>
    public bool IsDifficultModeOpen(int chapterId, int difficult) =>
        difficult == normalMode || At(difficult == hardMode ? hard : crazy, FirstOf(chapterId)) != locked;

    public int GetStarCount(int id, int diffcult) => id == 0 ? 0 : At(TrackOf(diffcult), id);

    public int GetChapterStarCount(int chapterId, int difficult) =>
        Enumerable.Range(FirstOf(chapterId), QXConst.missionsInChapter).Sum(id => Math.Max(At(TrackOf(difficult), id), 0));

    public int GetTotalStarCount(int diffcult) => TrackOf(diffcult).Sum(stars => Math.Max(stars, 0));

    /// <summary>The first mission that has stars left to win; false when there is none, or it is still locked.</summary>
    public bool GetFirstNo3Star(int diffcult, out int missionId)
    {
        missionId = 1;
        var track = diffcult switch { normalMode => normal, hardMode => hard, crazyMode => crazy, _ => [] };
        for (var id = 1; id < Math.Min(track.Length, QXMissionDefine.misssionLength); id++)
        {
            if (track[id] >= fullStars) continue;
            if (track[id] != locked) missionId = id;
            return track[id] != locked;
        }
        return false;
    }

    /// <summary>
    /// Tells about how far the player has come, with the difficulties one after the other and a look at every third mission:
    /// the mission that lies <paramref name="rangeEnd"/> before that, and a random one back to <paramref name="rangeStart"/> before it.
    /// </summary>
    /// <returns>False when all that was looked at is passed.</returns>
    public bool GetMaxPass(out int diffcult, out int missionId, out int diffcultRandom, out int missionIdRandom,
        int rangeStart, int rangeEnd)
    {
        var count = QXMissionDefine.misssionCount;
        int[][] tracks = [normal, hard, crazy];
        (int track, int id) MissionAt(int place) => (place / count, place % count + 1);
        for (var place = sampleStep; place < tracks.Length * count; place += sampleStep)
        {
            var (track, id) = MissionAt(place);
            if (At(tracks[track], id) > 0) continue;
            var first = Math.Max(place - 1 - rangeStart, 1);
            var last = Math.Max(place - 1 - rangeEnd, 1);
            (diffcultRandom, missionIdRandom) = MissionAt(KestRandom.Range(first, last + 1));
            (diffcult, missionId) = MissionAt(last);
            return true;
        }
        diffcult = missionId = diffcultRandom = missionIdRandom = 0;
        return false;
    }

    /// <summary>Steps on to the next mission, if there is one.</summary>
    public bool GetNextMission(ref int missionId)
    {
        if (missionId + 1 >= QXMissionDefine.misssionLength) return false;
        missionId++;
        return true;
    }

    /// <summary>The chapter that the player has reached in the story.</summary>
    public int GetChapter()
    {
        var lastPassed = 0;
        while (lastPassed + 1 < QXMissionDefine.misssionLength && IsPassNormal(lastPassed + 1)) lastPassed++;
        return (lastPassed - 1) / QXConst.missionsInChapter + 1;
    }
}
