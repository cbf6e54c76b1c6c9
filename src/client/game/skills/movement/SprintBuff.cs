/*
 * Adds a fixed speed on start, sets the flames anew in each update, and undoes both on cancel,
 * which a shot brings about.
 */
namespace Game;

/// <summary>Base of sprints to the front that end with the first shot.</summary>
public abstract class SprintBuff : Buff
{
    [Attr("speedAdd")] public int speedAdd;

    protected abstract bool showsFlames { get; }

    private FlameCtrl flames => unitOn.mainFrame!.flameCtrl;

    protected override void OnNew() => SetKind(BuffGainType.Buf, BuffGetMode.Special);
    protected override void OnStart() => unitOn.engine.moveSpeedBuffAdd += speedAdd;

    /// <summary>
    /// Asked again each time, because a subclass may tie showsFlames to something that changes
    /// during the sprint.
    /// </summary>
    protected override void OnUpdate()
    {
        if (showsFlames) flames.StartSprint(FlameCtrl.MAIN, 0);
        else flames.StopSprint(FlameCtrl.MAIN);
    }

    protected override void OnCancel(BuffCancelReason reason)
    {
        unitOn.engine.moveSpeedBuffAdd -= speedAdd;
        flames.StopSprint(FlameCtrl.MAIN);
    }

    public override void OnFire(Weapon weapon, bool sustained, bool startOrEnd) => unitOn.buffList.Cancel(this);
}
