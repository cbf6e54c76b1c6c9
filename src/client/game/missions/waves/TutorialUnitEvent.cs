/*
 * Reads one unit from a comma-separated parameter and has the subclass create it, at once or after
 * a delay.
 */
namespace Game;

/// <summary>Places one unit at a point of the field.</summary>
public abstract class TutorialUnitEvent : MissionEvent
{
    public DataGenericUnit info = new();
    public int player;
    public int channel;
    public float x, y;
    public float delay;

    /// <summary>Seconds before the unit moves in.</summary>
    public float delayEnter;

    protected abstract void Create(QX2BattleMain main);

    public override void OnStart(QXMissionList.Mission mission, string paramStr)
    {
        // At least eight fields are needed, and the first is not read:
        // "x,1,Alien_Cruiser,2,10,20,3,0" puts a cruiser of player 1 on channel 2 at (10, 20)
        // after 3 seconds.
        var fields = paramStr.Split(',');
        info = new DataGenericUnit(fields[2].Trim(), mission.level, mission.star);
        player = Numbers.ParseInt(fields[1]);
        channel = Numbers.ParseInt(fields[3]);
        (x, y) = (Numbers.ParseFloat(fields[4]), Numbers.ParseFloat(fields[5]));
        delay = Numbers.ParseFloat(fields[6]);
        delayEnter = Numbers.ParseFloat(fields[7]);
        // A delay of 0 or less creates the unit within OnStart; delayEnter is only handed on to
        // Create.
        if (delay > 0) QXBattle.monoInstance!.StartRoutine(CreateLater());
        else Create(QX2BattleMain.instance!);
    }

    private IEnumerator<Wait> CreateLater()
    {
        yield return Wait.Seconds(delay);
        Create(QX2BattleMain.instance!);
    }
}
