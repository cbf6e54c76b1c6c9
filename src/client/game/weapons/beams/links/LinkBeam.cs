namespace Game;

/// <summary>Base of beams that tie their unit to another one, from hull to hull and through all shields.</summary>
public abstract class LinkBeam : MountedBullet
{
    [Param("distance")] public float distance;

    /// <summary>Where the beam begins on its unit and ends in the other one, in parts of their radius.</summary>
    [Param("linkEndPoint1BoundRate")] public float linkEndPoint1BoundRate = 0.75f;
    [Param("linkEndPoint2BoundOutRate")] public float linkEndPoint2BoundOutRate = 0.25f;

    private readonly TargetPick _targetPick = new();
    private BeamPicture? picture;
    private BeamEnd? nearEnd, farEnd;
    protected bool m_InLink;

    /// <summary>Seconds until the beam has grown, and until its next tick.</summary>
    private float m_GrowthTimer, _dscTimer;

    public Unit? target { get; protected set; }
    public bool inLink => m_InLink && target != null && target.isAlive;

    protected virtual float defaultTextureSpeed => 0;

    /// <summary>Seconds between two ticks; it grows for as long.</summary>
    protected abstract float interval { get; }

    public override void OnNew(Model model, InfoBullet infoBullet, int faction)
    {
        base.OnNew(model, infoBullet, faction);
        var color = ColorOf(Common.factions[faction]);
        picture = new BeamPicture(model, width: 0, color, defaultTextureSpeed);
        farEnd = new BeamEnd(model, faction, color, picture);
        nearEnd = new BeamEnd(model, faction, color, picture);
    }

    protected virtual Color ColorOf(InfoFaction faction) => model.color;

    public abstract void EndLink();
    protected abstract void Tick(Unit unit);

    protected override void OnDisable() => EndLink();

    protected override void OnDestroy()
    {
        nearEnd?.Delete();
        farEnd?.Delete();
    }

    /// <summary>Begins to grow towards the target, or ends the link when that is out of reach.</summary>
    protected bool Connect()
    {
        m_InLink = true;
        m_GrowthTimer = interval;
        _dscTimer = 0;
        if (!_TakeLink(test: true))
        {
            EndLink();
            return false;
        }
        farEnd!.Play();
        nearEnd!.Play();
        return true;
    }

    protected void Disconnect()
    {
        m_InLink = false;
        picture?.Hide();
        nearEnd?.Stop();
        farEnd?.Stop();
    }

    /// <summary>Whether the beam reaches its target; unless it is a test, a tick that is due is made.</summary>
    public bool _TakeLink(bool test)
    {
        if (m_myUnit == null || target == null) return false;
        if (!_targetPick.PickAppointed_IgnoreShield(target, m_myUnit.position, target.position - m_myUnit.position, distance)) return false;
        if (test) return true;
        _dscTimer -= Time.step;
        if (_dscTimer > 0) return true;
        Tick(target);
        _dscTimer += interval;
        return true;
    }

    protected override void OnStep()
    {
        if (KestGlobal.pause || !Common.isInBattle || !m_InLink) return;
        var share = interval <= 0 ? 1 : 1 - m_GrowthTimer / interval;
        var isGrowing = m_GrowthTimer > 0;
        m_GrowthTimer = MathF.Max(0, m_GrowthTimer - Time.step);
        if (!inLink || !_TakeLink(test: isGrowing)) EndLink();
        else if (inLink) Place(m_myUnit!, target!, share);
    }

    private void Place(Unit from, Unit to, float share)
    {
        var way = _targetPick.point - (Vector2)from.position;
        var offset = from.boundRadius * linkEndPoint1BoundRate;
        var length = way.length - offset + to.boundRadius * linkEndPoint2BoundOutRate;
        sceneObject.up = way;
        sceneObject.position = from.position + (Vector3)(way.normalized * offset);
        nearEnd!.MoveTo(sceneObject.position);
        farEnd!.MoveTo((Vector2)sceneObject.position + way.normalized * length);
        picture!.Show(length, share, alpha: share);
    }
}
