/*
 * OnInit settles both bonuses for the carrier; the speed is added on start and taken off on
 * cancel, while the attack bonus works through the inherited OnCalcAttackInfo.
 */
namespace Game;

/// <summary>Raises attack and speed of those in an aura, each up to a limit.</summary>
public sealed class BuffAuraAttackSpeedUp : BuffAuraAttackUp
{
    [Attr("speedUpPercent")] public float speedUpPercent;
    [Attr("speedUpHighestPercent")] public float speedUpHighestPercent;
    [Attr("attackUpHighestPercent")] public float attackUpHighestPercent;
    public int speedUp;

    protected override void OnInit()
    {
        percent = Math.Min(percent, attackUpHighestPercent);
        // Kept in a field so that OnCancel subtracts exactly what OnStart added.
        speedUp = Percent.RoundedUp(Math.Min(speedUpPercent, speedUpHighestPercent), unitOn.engine.moveSpeed);
    }

    protected override void OnStart()
    {
        unitOn.engine.moveSpeedBuffAdd += speedUp;
        base.OnStart();
    }

    protected override void OnCancel(BuffCancelReason reason) => unitOn.engine.moveSpeedBuffAdd -= speedUp;
}
