/*
 * Runs a beam in two phases, each with its own timer: growth for m_GrowthTime, then a fade for
 * fireRotateStopCD. Attack picks the target, starts the growth timer and schedules the strike;
 * Animate then advances growth or, once that is over, the fade. Growth picks the target anew each
 * frame, and losing it starts the fade early. OnNew must run before Init, because Init sets the
 * times of the end effect that OnNew creates.
 */
namespace Game;

/// <summary>A beam that swells, strikes its target in the middle of its time and narrows away.</summary>
public sealed class AppointImpulse : AimedBeam
{
    [Param("playDuration")] private float playDuration = 0;

    /// <summary>Seconds of the fade, in which the weapon doesn't turn.</summary>
    [Param("weaponFireRotateStopCD")] private float fireRotateStopCD = 0;

    private BeamEnd? end;
    private Weapon? weapon;
    private AttackInfo m_Info = null!;
    private float m_GrowthTimer, m_DisappearTimer;
    private float lastAttackDistance;

    /// <summary>
    /// With a playDuration of 1 and a fade of 0.3 the beam grows for 0.7 seconds.
    /// </summary>
    private float m_GrowthTime => playDuration - fireRotateStopCD;

    public override void OnNew(Model model, InfoBullet infoBullet, int faction)
    {
        base.OnNew(model, infoBullet, faction);
        end = new BeamEnd(model, faction, model.color, picture);
    }

    public void Init(Unit unit, Weapon? weapon)
    {
        m_myUnit = unit;
        this.weapon = weapon;
        sceneObject.layer = LayerManager.GetLayer(unit).flyerLayer;
        end!.SetTime(0.75f * m_GrowthTime, fireRotateStopCD);
    }

    /// <summary>Nothing happens when it doesn't reach the target.</summary>
    public void Attack(Unit fromUnit, Unit target, AttackInfo attackInfo)
    {
        if (!isOwnerAlive || target == null || !target.isAlive) return;
        m_Target = target;
        m_Info = attackInfo;
        m_Faction = fromUnit.faction;
        if (!Pick())
        {
            m_Target = null;
            return;
        }
        m_GrowthTimer = m_GrowthTime;
        Show(0);
        end!.Play();
        // Counted on the whole duration, fade included: with 1 second in all the strike comes at
        // 0.5, whatever the length of the fade.
        StrikeAfter(0.5f * playDuration, fromUnit, attackInfo);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // The end effect exists only after OnNew, and _EndAttack relies on it.
        if (end is not null) _EndAttack();
    }

    protected override void OnDestroy() => end?.Delete();

    private bool Pick()
    {
        if (!isTargetAlive) return false;
        if (!_targetPick.PickAppointed(m_Target!, sceneObject.position, sceneObject.up, m_Info.bulletDistance)) return false;
        // Set only by a successful pick, so the fade still draws the beam at its last good length
        // after the target is lost.
        lastAttackDistance = pickDistance;
        return true;
    }

    protected override void Animate()
    {
        if (m_GrowthTimer > 0) Grow();
        else if (m_DisappearTimer > 0) Fade();
    }

    private void Grow()
    {
        var isOnTarget = Pick();
        // Drawn before the timer is reduced, so that the first frame starts from a share of 0.
        Show(1 - m_GrowthTimer / m_GrowthTime);
        m_GrowthTimer -= Time.step;
        if (!isOnTarget || m_GrowthTimer <= 0) _EnterDisappear();
    }

    private void Fade()
    {
        Show(m_DisappearTimer / fireRotateStopCD);
        m_DisappearTimer -= Time.step;
        if (m_DisappearTimer <= 0) _EndAttack();
    }

    private void Show(float share)
    {
        picture.Show(lastAttackDistance, share);
        end!.MoveTo(sceneObject.position + sceneObject.up * lastAttackDistance);
    }

    private void _EnterDisappear()
    {
        (m_GrowthTimer, m_DisappearTimer) = (0, fireRotateStopCD);
        if (weapon != null) weapon.FireRotateStopCD(fireRotateStopCD);
        end!.Stop();
        // Without a fade Animate would find both timers at 0 and never end the attack, so it ends
        // here.
        if (fireRotateStopCD <= 0) _EndAttack();
    }

    private void _EndAttack()
    {
        m_Target = null;
        (m_GrowthTimer, m_DisappearTimer) = (0, 0);
        picture.Hide();
        end!.Stop();
    }
}
