namespace Game;

/// <summary>Base of short beams that reach for one target and strike it once, a moment after they were fired.</summary>
public abstract class AimedBeam : MountedBullet
{
    [Param("width")] public float width;

    private readonly List<PendingStrike> pending = new(capacity: 4);
    protected readonly TargetPick _targetPick = new();
    private protected BeamPicture picture = null!;
    protected Unit? m_Target;

    private readonly record struct PendingStrike(float due, Unit attacker, AttackInfo info, Vector3 from);

    protected bool isTargetAlive => m_Target != null && m_Target.isAlive;
    protected float pickDistance => Vector2.Distance(sceneObject.position, _targetPick.point);
    protected virtual string hitEffect => Const.NONE_EFFECT;

    public override void OnNew(Model model, InfoBullet infoBullet, int faction)
    {
        base.OnNew(model, infoBullet, faction);
        picture = new BeamPicture(model, width, model.color, defaultSpeed: 0);
    }

    /// <summary>The strike lands on what was picked last, whatever has become of the beam by then.</summary>
    protected void StrikeAfter(float seconds, Unit attacker, AttackInfo info) =>
        pending.Add(new PendingStrike(Time.now + seconds, attacker, info, sceneObject.position));

    protected override void OnDisable() => pending.Clear();

    protected override void OnStep()
    {
        while (pending is [var next, ..] && next.due < Time.now)
        {
            pending.RemoveAt(0);
            next.info.AttackOn(_targetPick, next.from, next.attacker, hitEffect, m_Faction, null);
        }
        if (!KestGlobal.pause && m_myUnit != null && m_myUnit.hideFlagMoveEnable) Animate();
    }

    protected abstract void Animate();
}
