/*
 * Flies a cruise fleet's ships past the camera in three lanes. Init launches the fleet's custom
 * units up the middle and starts a SendWaves routine for each side. Fly then drives the show: it
 * steps the state machine, whose Come, Drift and Leave set the speed of the middle ships and the
 * sky, and it frees side ships that have reached their end. A side's routine builds its next wave
 * only once the last one is empty, so it depends on that freeing. Each side also reads the other's
 * slot, to keep from showing the same ships.
 */
namespace Game;

/// <summary>The fleet behind the cruise page: its flagship flies in the middle, and waves of its ships pass on both sides.</summary>
public sealed class QXCruiseUnitShow : FleetParade
{
    // The states of the middle lane: it comes in fast, drifts through the view, and leaves fast.
    private const string coming = "Move2", drifting = "Idle", leaving = "Move1";

    private const float unitMiddleScale = 1.3f;
    private const float driftWay = 1600;
    /// <summary>
    /// The bonuses are shares of a ship's own moveSpeed: at 100, a rush sets a bonus of 150 and the
    /// drift aims at -25. The braking limits how far the bonus may change in a second.
    /// </summary>
    private const float rushBonus = 1.5f, driftBonus = -0.25f, braking = 50;
    private const float fastSky = 60, slowSky = 30;
    private const float flameInterval = 4;

    private const float leftRightEndOffset = 300;
    private const int waveBuildPoints = 20;

    private readonly List<Unit> middleList = [];
    private readonly Side left = new(), right = new();
    private readonly KestRepeatExecutor _re = new(unscaledTime: false, KestRepeatExecutor.CatchUpMode.Simple);
    private readonly KestStateMachine<string> _sm = new();
    private Action stopFlames = null!;

    /// <summary>The wave that flies on one side, and the slot of the fleet that it comes from.</summary>
    private sealed class Side
    {
        internal readonly List<Unit> wave = [];
        /// <summary>
        /// Minus one stands for no slot yet, so that the first search, which looks one further on,
        /// begins at slot 0.
        /// </summary>
        internal int slot = -1;
    }

    public static QXCruiseUnitShow? instance { get => field.Living(); private set; }

    public static void QuitClear() => Destroy(instance.Living()?.nodeUnits);

    /// <summary>The size of a wave.</summary>
    public static int GetCount(string unitName) => Math.Min(LookRandom.Range(8, 15), QXUtils.GetArrayCount(unitName, waveBuildPoints));

    public void Init(int fleetId)
    {
        Begin(fleetId);
        _sm.Reset(coming);
        if (QXWorldData.cruiseFleets.Get(fleetId) is not { } fleet) return;
        StartRoutine(SendWaves(fleet, left, right, nodeStartLeft, firstWait: 0.2f));
        // The right side starts later, so the left has claimed its slot by then and NextSlot
        // passes over it.
        StartRoutine(SendWaves(fleet, right, left, nodeStartRight, firstWait: 2));
        foreach (var id in fleet.GetCustomUnitIds())
        {
            if (Launch(id, nodeStartMiddle.position, unitMiddleScale) is not { } unit) continue;
            unit.engine.moveSpeedBuffAdd = unit.engine.moveSpeed;
            middleList.Add(unit);
        }
    }

    public override void Clear()
    {
        foreach (var unit in middleList) Destroy(unit.Living()?.sceneObject);
        foreach (var unit in left.wave.Concat(right.wave)) unit.Living()?.Free();
        middleList.Clear();
        left.wave.Clear();
        right.wave.Clear();
        left.slot = right.slot = -1;
    }

    protected override void OnCreate()
    {
        instance = this;
        // The list is read when the action runs, so one action serves whichever fleet Init has
        // loaded.
        stopFlames = () => middleList.ForEach(unit => unit.mainFrame.Living()?.flameCtrl.Stop(FlameCtrl.MAIN));
        _sm.AddState(coming, Come);
        _sm.AddState(drifting, Drift, leaveFunc: () => stopFlames());
        _sm.AddState(leaving, Leave, enterFunc: () => _re.Touch());
    }

    protected override void Fly()
    {
        _sm.Update(Time.step);
        FreeArrived(left.wave);
        FreeArrived(right.wave);
    }

    /// <summary>
    /// Without middle ships nothing gets above the line, and the lane stays in this state under a
    /// fast sky.
    /// </summary>
    private string Come(float step)
    {
        Rush();
        if (FirstAbove(nodeStopMiddle!.position.y) != null) return drifting;
        QXCruiseBackgroundMove.speed = fastSky;
        return coming;
    }

    private string Drift(float step)
    {
        foreach (var unit in middleList)
        {
            var bonus = unit.engine.moveSpeedBuffAdd;
            float wanted = Numbers.Truncate(unit.engine.moveSpeed * driftBonus);
            // The bonus moves by at most step * braking: with a step of 0.1, 150 goes to 145 and
            // not straight to -25.
            unit.engine.moveSpeedBuffAdd = Numbers.Truncate(Math.Clamp(wanted, bonus - step * braking, bonus + step * braking));
        }
        if (FirstAbove(nodeStopMiddle!.position.y + driftWay) != null) return leaving;
        QXCruiseBackgroundMove.speed = slowSky;
        return drifting;
    }

    private string Leave(float step)
    {
        Rush();
        // One ship at a time goes back to the start, and the whole lane changes state with it. If
        // others are still above the stop line, Come hands over to drifting on its next step.
        if (FirstAbove(nodeEnd.position.y - nearEnough) is { } gone)
        {
            gone.ResetPosition(nodeStartMiddle.position with { z = 0 }, 0);
            SendUp(gone);
            return coming;
        }
        QXCruiseBackgroundMove.speed = fastSky;
        _re.Update(flameInterval, stopFlames);
        return leaving;
    }

    private void Rush()
    {
        foreach (var unit in middleList) unit.engine.moveSpeedBuffAdd = Numbers.Truncate(unit.engine.moveSpeed * rushBonus);
    }

    /// <summary>
    /// Takes the first in launch order, which need not be the highest.
    /// </summary>
    private Unit? FirstAbove(float height)
    {
        foreach (var unit in middleList)
            if (unit.sceneObject.position.y > height) return unit;
        return null;
    }

    private void FreeArrived(List<Unit> wave)
    {
        for (var i = wave.Count - 1; i >= 0; i--)
        {
            if (wave[i].sceneObject.position.y <= nodeEnd.position.y + leftRightEndOffset - nearEnough) continue;
            wave[i].Free();
            wave.RemoveAt(i);
        }
    }

    /// <summary>
    /// Ends until the next Init once NextSlot finds nothing. With a single filled slot the left
    /// side claims it first, so the right side's routine ends at its first search.
    /// </summary>
    private IEnumerator<Wait> SendWaves(DataCruiseFleet fleet, Side side, Side other, SceneObject start, float firstWait)
    {
        yield return Wait.RealSeconds(firstWait);
        while (NextSlot(fleet, side, other) is { } slot)
        {
            side.slot = slot;
            var name = fleet.units[slot];
            var count = GetCount(name);
            foreach (var place in QXCruisePlayerBuilding.CreateArrayPosition(faceUp: true, count, arraySize).Take(count))
            {
                Guarded.Run($"QXCruiseUnitShow.CreateUnit error:  simpleName={name}", () => Join(side.wave, name, start.position + place));
                yield return Wait.frame;
            }
            // A ship that can't be built would else be tried again and again.
            if (side.wave.Count == 0) yield break;
            // Ships are built one a frame but sent up only here, so that the wave sets off
            // together.
            foreach (var unit in side.wave) SendUp(unit, leftRightEndOffset);
            yield return Wait.Until(() => side.wave.Count == 0);
        }
    }

    /// <summary>The next slot round the fleet that has ships which the other side doesn't show.</summary>
    private static int? NextSlot(DataCruiseFleet fleet, Side side, Side other)
    {
        // The last step comes back to the side's own slot, so it may repeat its ships when no
        // other slot is free. With five slots and slot 3 shown, it tries 4, 0, 1, 2 and 3.
        for (var step = 1; step <= fleet.units.Count; step++)
        {
            var slot = (side.slot + step) % fleet.units.Count;
            if (slot != other.slot && fleet.units[slot] != "") return slot;
        }
        return null;
    }

    private void Join(List<Unit> wave, string name, Vector3 place)
    {
        var unit = UnitManager.CreateSimpleUnitNoReg(QXWorldData.player, name, level: 1, star: 0, UnitHideFlag.ShowButNoBattle);
        // A ship that fails this check leaves its place empty, so a wave can be smaller than its
        // count.
        if (UnitManager.IfSound(unit) == null) return;
        Place(unit, place + new Vector3(LookRandom.Range(-30, 30), LookRandom.Range(-75, 75)), scale: 1);
        unit.MoveTo(Vector3.zero);
        unit.UnitHideFlag_Show(sceneCamera);
        wave.Add(unit);
    }
}
