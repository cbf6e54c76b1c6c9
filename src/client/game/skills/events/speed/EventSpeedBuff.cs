namespace Game;

/// <summary>Base of the hazards' changes of speed, which count also where those of other buffs don't.</summary>
/// <param name="seconds">0 for no limit.</param>
public abstract class EventSpeedBuff(BuffGainType gainType, float seconds = 0) : Buff
{
    [Attr("speedUpPercent")] protected int speedUpPercent;
    [Attr("speedDownPercent")] protected int speedDownPercent;
    private int speed;

    protected virtual int percent => -speedDownPercent;

    protected override void OnNew()
    {
        SetKind(gainType, BuffGetMode.Special);
        duration = seconds;
    }

    protected override void OnInit() => speed = Percent.Of(percent, unitOn.engine.moveSpeed);
    protected override void OnStart() => unitOn.engine.moveSpeedBuffAddEvent += speed;
    protected override void OnCancel(BuffCancelReason reason) => unitOn.engine.moveSpeedBuffAddEvent -= speed;
}
