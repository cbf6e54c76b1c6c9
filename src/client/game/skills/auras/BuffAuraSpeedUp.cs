/*
 * Takes the rounded-up share of the unit's own moveSpeed once in OnInit; starting adds it and
 * cancelling subtracts the same stored speedUp, so that field must not change in between.
 */
namespace Game;

/// <summary>Speeds up those in an aura.</summary>
public sealed class BuffAuraSpeedUp : AuraBuff
{
    [Attr("speedUpPercent")] public float speedUpPercent;
    public int speedUp;

    protected override void OnInit() => speedUp = Percent.RoundedUp(speedUpPercent, unitOn.engine.moveSpeed);

    protected override void OnStart()
    {
        unitOn.engine.moveSpeedBuffAdd += speedUp;
        ShowGood("SpeedUp");
    }

    protected override void OnCancel(BuffCancelReason reason) => unitOn.engine.moveSpeedBuffAdd -= speedUp;
}
