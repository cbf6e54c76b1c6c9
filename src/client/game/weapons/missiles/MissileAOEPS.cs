/*
 * Splits the missile's end in two: the burst happens at once, but the object is freed only when
 * its particles have died out. SelfDestory starts that wait by setting _psFree, and OnStep ends
 * it.
 */
namespace Game;

/// <summary>Bursts into an area attack and stays, unseen, until its trail of particles is gone.</summary>
public class MissileAOEPS : MissileAOE
{
    private ParticleSystem? _ps;
    private List<SpriteRenderer> _spriteRendderers = [];
    private bool _psFree;

    public override void OnNew(Model model, InfoBullet infoBullet, int faction)
    {
        base.OnNew(model, infoBullet, faction);
        _ps = sceneObject.GetInChildren<ParticleSystem>();
        _spriteRendderers = sceneObject.GetAllInChildren<SpriteRenderer>();
    }

    public override void OnInit(Vector3 position, Vector3 direction, Unit fromUnit, int playerId, AttackInfo attackInfo)
    {
        base.OnInit(position, direction, fromUnit, playerId, attackInfo);
        _psFree = false;
        // An earlier burst may have left the sprites hidden.
        Show(true);
        if (_ps != null) _ps.Play();
    }

    protected override void OnStep()
    {
        // Skipping the base step while waiting stops flight and prevents a second burst.
        if (!_psFree) base.OnStep();
        // _psFree is only set where _ps exists, so it can't be null here.
        if (_psFree && !_ps!.isAlive) Free();
    }

    protected override void SelfDestory()
    {
        Burst();
        if (_ps == null)
        {
            Free();
            return;
        }
        _ps.Stop();
        _psFree = true;
        Show(false);
    }

    private void Show(bool yes)
    {
        foreach (var renderer in _spriteRendderers) renderer.enabled = yes;
    }
}
