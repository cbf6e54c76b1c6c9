namespace Game;

/// <summary>Drifts like a mine, then goes for its target with a quick light and bursts into an area attack.</summary>
public sealed class MissileDelayAOE : MissileAOE
{
    private const float delay = 1.5f;

    private Drone2Effect? effect;
    private float delayTimer;

    public override void OnNew(Model model, InfoBullet infoBullet, int faction)
    {
        base.OnNew(model, infoBullet, faction);
        effect = FindSignal();
    }

    public override void OnInit(Vector3 position, Vector3 direction, Unit fromUnit, int playerId, AttackInfo attackInfo)
    {
        base.OnInit(position, direction, fromUnit, playerId, attackInfo);
        delayTimer = delay;
        if (effect != null) effect.SetDurationNormal();
    }

    protected override void OnStep()
    {
        if (Drift(ref delayTimer)) return;
        if (effect != null) effect.SetDurationFast();
        base.OnStep();
    }
}
