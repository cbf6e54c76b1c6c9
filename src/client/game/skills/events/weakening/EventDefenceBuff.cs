/*
 * Works out a share of the unit's defence once in OnInit, adds it in OnStart and takes the same
 * stored amount off in OnCancel, so a later change of defence can't leave a remainder.
 */
namespace Game;

/// <summary>Base of the hazards' lasting changes of the hull's defence.</summary>
public abstract class EventDefenceBuff(BuffGainType gainType, float percent) : Buff
{
    private int defenceAdd;

    protected override void OnNew() => SetKind(gainType, BuffGetMode.Special);
    protected override void OnInit() => defenceAdd = Percent.Of(percent, unitOn.defence);
    protected override void OnStart() => unitOn.defenceBuffAdd += defenceAdd;
    protected override void OnCancel(BuffCancelReason reason) => unitOn.defenceBuffAdd -= defenceAdd;
}
