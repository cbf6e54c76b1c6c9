namespace Game;

/// <summary>Lets a ship that is being healed keep pace with its healer.</summary>
public sealed class BuffMedicLink : Buff
{
    /// <summary>The most that it adds, in speeds of the ship.</summary>
    private const int most = 2;

    public Unit? medicUnit;
    private int speedAdd;

    protected override void OnNew() => SetKind(BuffGainType.Buf, BuffGetMode.Special);
    protected override void OnFree() => medicUnit = null;

    protected override void OnStart()
    {
        var engine = unitOn.engine;
        var lag = medicUnit != null ? medicUnit.engine.moveSpeedBuffed - engine.moveSpeedBuffed : 0;
        speedAdd = Math.Clamp(lag, 0, engine.moveSpeed * most);
        engine.moveSpeedBuffAdd += speedAdd;
    }

    protected override void OnCancel(BuffCancelReason reason) => unitOn.engine.moveSpeedBuffAdd -= speedAdd;
}
