namespace Game;

/// <summary>A sprint during which the ship is hard to hit.</summary>
public sealed class BuffRanger : SprintBuff
{
    [Attr("dodge")] public float dodge;

    protected override bool showsFlames => true;

    protected override void OnStart()
    {
        base.OnStart();
        unitOn.dodgeBuffAdd += dodge;
    }

    protected override void OnCancel(BuffCancelReason reason)
    {
        base.OnCancel(reason);
        unitOn.dodgeBuffAdd -= dodge;
    }
}
