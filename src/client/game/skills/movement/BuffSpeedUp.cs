namespace Game;

/// <summary>Speeds a ship up by a part of its own speed, for as long as its skill says.</summary>
public sealed class BuffSpeedUp : Buff
{
    [Attr("speed")] public float percent;
    [Attr("lifeTimeAfterArrive")] public float lifeTime;
    public int speed;

    protected override void OnNew() => SetKind(BuffGainType.Buf, BuffGetMode.Normal);

    protected override void OnInit()
    {
        speed = Percent.RoundedUp(percent, unitOn.engine.moveSpeed);
        duration = lifeTime;
    }

    protected override void OnStart() => unitOn.engine.moveSpeedBuffAdd += speed;
    protected override void OnCancel(BuffCancelReason reason) => unitOn.engine.moveSpeedBuffAdd -= speed;
}
