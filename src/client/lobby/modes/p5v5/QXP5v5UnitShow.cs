/*
 * Builds the fleet's ships in three routines, one for each column, and keeps them in unitList. Fly
 * sends every listed unit upwards and puts it back at the start once it nears the end, so the
 * parade goes round. Clear destroys the units and empties the list.
 */
namespace Game;

/// <summary>Has the ships of a five-versus-five fleet fly up behind its page, in three columns and over and over.</summary>
public sealed class QXP5v5UnitShow : FleetParade
{
    public const float unitScale = 0.8f;

    /// <summary>
    /// Slot n flies in column n % 3 and row n / 3, so slot 4 is in column 1, row 1.
    /// </summary>
    private const int columns = 3;
    private const int flightSpeed = 100;
    private const float skySpeed = 30;

    public readonly List<CustomUnit> unitList = [];

    public static QXP5v5UnitShow? instance { get => field.Living(); private set; }

    public static void QuitClear() => Destroy(instance.Living()?.nodeUnits);

    protected override void OnCreate() => instance = this;

    public void Init(int fleetId)
    {
        Begin(fleetId);
        if (!NeedBuild(fleetId)) return;
        StartRoutine(BuildColumn(0, nodeStartLeft, delay: KestRandom.Range(0.5f, 2)));
        StartRoutine(BuildColumn(2, nodeStartRight, delay: KestRandom.Range(1, 2.5f)));
        // Without a delay the middle column is built in one go; the sides start later and add one
        // ship per frame.
        StartRoutine(BuildColumn(1, nodeStartMiddle, delay: 0));
    }

    /// <summary>A fleet is built anew each time, since its ships can have been rebuilt.</summary>
    public bool NeedBuild(int fleetId) => QXWorldData.p5v5Fleets.Get(fleetId) is not null;

    public override void Clear()
    {
        foreach (var unit in unitList) Destroy(unit.Living()?.sceneObject);
        unitList.Clear();
    }

    protected override void Fly()
    {
        foreach (var unit in unitList)
        {
            unit.mainFrame!.flameCtrl.Start(FlameCtrl.MAIN);
            SendUp(unit);
            // Only a battle keeps a unit's own position up to date.
            var place = unit.sceneObject.position;
            // Only the height is reset. The unit keeps its own x and so stays in its column.
            if (place.y > nodeEnd.position.y - nearEnough) unit.ResetPosition(new Vector3(place.x, nodeStartMiddle.position.y), 0);
        }
        QXCruiseBackgroundMove.speed = skySpeed;
    }

    private IEnumerator<Wait> BuildColumn(int column, SceneObject start, float delay)
    {
        // Read before the wait; Init starts this only after NeedBuild has found the fleet.
        var slots = QXWorldData.p5v5Fleets.Get(fleetId)!.customUnits;
        if (delay > 0) yield return Wait.Seconds(delay);
        for (var slot = column; slot < slots.Count; slot += columns)
        {
            // Whole-number division gives the row: slots 0 to 2 start at the node, slots 3 to 5
            // one arraySize below it.
            var place = start.position - new Vector3(0, slot / columns * arraySize);
            // A free slot leaves a gap in the column and costs no frame.
            if (slots[slot] < 1) continue;
            if (Launch(slots[slot], place, unitScale) is not { } unit) continue;
            unit.engine.moveSpeed = flightSpeed;
            unitList.Add(unit);
            if (delay > 0) yield return Wait.frame;
        }
    }
}
