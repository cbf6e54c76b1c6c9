namespace Game;

/// <summary>Has the ships of a fleet fly up through the space behind a page; they are real units that fight no battle.</summary>
public abstract class FleetParade : Component
{
    /// <summary>A unit as near as this to its goal has arrived.</summary>
    protected const float nearEnough = 50;

    private const int noFleet = -1;

    private static FleetParade? latest;

    [Authored] public Camera sceneCamera = null!;
    [Authored] public SceneObject nodeStartMiddle = null!;
    [Authored] public SceneObject nodeStartLeft = null!;
    [Authored] public SceneObject nodeStartRight = null!;
    [Authored] public SceneObject nodeEnd = null!;
    [Authored] public SceneObject? nodeStopMiddle;
    [Authored] public SceneObject nodeUnits = null!;

    /// <summary>The room that a group of units takes.</summary>
    [Authored] public float arraySize = 500;

    protected int fleetId { get; private set; } = noFleet;

    /// <summary>Takes all units away.</summary>
    public abstract void Clear();

    /// <summary>Moves the units on, in each frame.</summary>
    protected abstract void Fly();

    public void Hide()
    {
        nodeUnits.SetActive(false);
        sceneObject.SetActive(false);
    }

    protected override void OnEnable() => Common.enableUnitUpdate = true;

    protected override void OnDisable()
    {
        Clear();
        Common.enableUnitUpdate = false;
    }

    protected override void OnStep()
    {
        if (fleetId == noFleet) KestLog.Warning($"{GetType().Name}.Update DEBUG, _fleetId == -1");
        else Fly();
    }

    /// <summary>Takes the place of another mode's parade, and begins anew without units.</summary>
    protected void Begin(int fleetId)
    {
        if (latest != this) latest.Living()?.Hide();
        latest = this;
        this.fleetId = fleetId;
        sceneObject.SetActive(true);
        nodeUnits.SetActive(true);
        Common.enableUnitUpdate = true;
        StopRoutines();
        Clear();
    }

    /// <summary>Sends one of the player's custom units on its way from a point; null when it can't be built.</summary>
    protected CustomUnit? Launch(int customUnitId, Vector3 start, float scale)
    {
        var unit = UnitManager.CreateCustomUnitNoReg(QXWorldData.player, customUnitId, UnitHideFlag.ShowButNoBattle);
        if (UnitManager.IfSound(unit) == null) return null;
        Place(unit, start, scale);
        SendUp(unit);
        unit.UnitHideFlag_Show(showShieldAnim: false);
        return unit;
    }

    protected void Place(Unit unit, Vector3 point, float scale)
    {
        var size = unit.sceneObject.localScale;
        unit.sceneObject.SetParent(nodeUnits);
        unit.sceneObject.localScale = new Vector3(size.x * scale, size.y * scale, 1);
        unit.ResetPosition(point with { z = 0 }, 0);
    }

    protected void SendUp(Unit unit, float beyondEnd = 0) => unit.MoveTo(new Vector3(unit.position.x, nodeEnd.position.y + beyondEnd, 1));
}
