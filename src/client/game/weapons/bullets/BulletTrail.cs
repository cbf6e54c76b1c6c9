/*
 * Runs each use in two phases: OnStep flies the bullet until its distance is used up or it has
 * collided, then SelfDestory turns off its collider and OnStep counts down to Free. OnInit returns
 * a reused bullet to the first phase.
 */
namespace Game;

/// <summary>Leaves a trail that fades where the shot has ended.</summary>
public class BulletTrail : Bullet
{
    private TrailRenderer? _renderer;
    private Collider? _collider;

    /// <summary>The bullet has ended, and only its trail is still there.</summary>
    private bool destroyed;

    /// <summary>Real seconds until that has faded.</summary>
    private float fadeTimer;

    public override void OnNew(Model model, InfoBullet infoBullet, int faction)
    {
        base.OnNew(model, infoBullet, faction);
        _renderer = sceneObject.GetInChildren<TrailRenderer>();
        _collider = sceneObject.Get<Collider>();
        if (_renderer != null) _renderer.time = infoBullet.param.GetFloat("trailTime", _renderer.time);
    }

    public override void OnInit(Vector3 position, Vector3 direction, Unit fromUnit, int playerId, AttackInfo attackInfo)
    {
        base.OnInit(position, direction, fromUnit, playerId, attackInfo);
        destroyed = false;
        // Points left from the last use would otherwise show in the new trail.
        if (_renderer != null) _renderer.Clear();
        if (_collider != null) _collider.enabled = true;
    }

    protected override void OnStep()
    {
        if (destroyed)
        {
            // This runs before the pause check, so the trail's countdown goes on while the game is
            // paused.
            fadeTimer -= Time.unscaledStep;
            if (fadeTimer <= 0) Free();
        }
        else if (!KestGlobal.pause)
        {
            Fly(speed);
            if (leftDistance < 0 || collided) SelfDestory();
        }
    }

    protected override void SelfDestory()
    {
        ShowEnd();
        destroyed = true;
        if (_collider != null) _collider.enabled = false;
        // Without a trail there is nothing to wait for; a trail time of 0.5 delays Free by half a
        // second.
        if (_renderer == null) Free();
        else fadeTimer = _renderer.time;
    }
}
