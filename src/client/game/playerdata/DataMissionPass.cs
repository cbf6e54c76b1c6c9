namespace Game;

/// <summary>The stars that the player has won, by difficulty and mission; -1 for a mission that is still locked.</summary>
public class DataMissionPass
{
    private const string dataTarget = "missionPass";

    /// <summary>Missions in each text of a reply; the first one has mission 0 on top.</summary>
    private const int DataFieldLength = 120;

    private const char lockedMark = '#';
    private const int locked = -1;

    private int[] normal = [];
    private int[] hard = [];
    private int[] crazy = [];

    public bool init { get; private set; }

    public void FillData(Json reply) => init |= reply.Read(dataTarget, "DataMissionPass.FillData", record =>
        (normal, hard, crazy) = (ReadTrack(record, nameof(normal)), ReadTrack(record, nameof(hard)), ReadTrack(record, nameof(crazy))));

    private static int[] ReadTrack(Json record, string name)
    {
        var stars = new List<int>();
        for (var part = 1; record[$"{name}{part}"]?.text is { } text; part++)
        {
            var length = part == 1 ? DataFieldLength + 1 : DataFieldLength;
            foreach (var mark in text.PadRight(length, lockedMark)[..length])
                stars.Add(mark == lockedMark ? locked : char.IsAsciiDigit(mark) ? mark - '0' : throw new FormatException($"'{mark}' are no stars"));
        }
        return [.. stars];
    }

    /// <summary>Everything but hard counts as normal here.</summary>
    private int[] TrackOf(int diffcult) => diffcult == 1 ? hard : normal;

    private static int At(int[] track, int id) => id >= 0 && id < track.Length ? track[id] : locked;

    public bool IsPass(int id, int diffcult) => At(TrackOf(diffcult), id) > 0;
    public bool IsOpen(int id, int diffcult) => At(TrackOf(diffcult), id) >= 0;
    public bool IsPassNormal(int id) => At(normal, id) > 0;
    public bool IsPassHard(int id) => At(hard, id) > 0;
    public bool IsPassCrazy(int id) => At(crazy, id) > 0;
    public int GetStarCount(int id, int diffcult) => id == 0 ? 0 : At(TrackOf(diffcult), id);
    public int GetTotalStarCount(int diffcult) => TrackOf(diffcult).Where(stars => stars > 0).Sum();
}
