namespace Game;

/// <summary>Sends units in timed waves; a formation says how the groups are laid out.</summary>
public class MEWaves : MissionEvent
{
    protected const int laneCount = QXConst.battleQXMoveChannelCount;

    /// <summary>The units of a group, and how many of each.</summary>
    public readonly List<DataGenericUnit> info = [];

    public int[] count = [];

    /// <summary>A group on every lane.</summary>
    public bool genInAll;

    /// <summary>The lane of all waves; -1 draws one for each.</summary>
    public int genChl = -1;

    public float offsetX;
    public float interval = 30;
    public float delay = 10;

    /// <summary>0 or less for waves without end.</summary>
    public int maxWave;

    public int curWave;
    public bool showMsg = true;

    /// <summary>
    /// The line is "name,units,counts,offset,lane,interval,delay,waves,notice,R"; an R lengthens the times a little at random.
    /// </summary>
    public override void OnStart(QXMissionList.Mission mission, string paramStr)
    {
        var fields = paramStr.Split(',');
        info.AddRange(fields[1].Split('/').Select(name => new DataGenericUnit(name, mission.level, mission.star)));
        count = [.. fields[2].Split('/').Select(Numbers.ParseInt)];
        offsetX = Numbers.ParseFloat(fields[3]);
        genInAll = fields[4] == "yes";
        genChl = fields[4] is "yes" or "no" ? -1 : Numbers.ParseInt(fields[4]);
        interval = Numbers.ParseFloat(fields[5]);
        delay = Numbers.ParseFloat(fields[6]);
        maxWave = Numbers.ParseInt(fields[7]);
        showMsg = fields[8] != "no";
        if (fields[9] == "R")
        {
            interval += EngineRandom.Range(0f, 2);
            delay += EngineRandom.Range(0f, 2);
        }
        Start(GenWave());
    }

    /// <summary>Goes on by itself, as long as the battle lasts.</summary>
    protected static void Start(IEnumerator<Wait> steps) => QXBattle.monoInstance!.StartRoutine(steps);

    protected virtual IEnumerator<Wait> GenWave()
    {
        yield return Wait.frame;
    }

    protected virtual void _BuildGroup(int lane) { }

    /// <summary>The lanes of the next wave, in the order in which they get their groups.</summary>
    protected virtual int[] PickLanes()
    {
        if (!genInAll) return [PickLane()];
        return EngineRandom.Range(0, 2) == 1 ? [2, 1, 0] : [0, 1, 2];
    }

    protected int PickLane() => genChl != -1 ? genChl : EngineRandom.Range(0, laneCount);
}
