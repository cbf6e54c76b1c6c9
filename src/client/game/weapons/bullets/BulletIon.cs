/*
 * Replaces the straight flight of Bullet with two phases that share m_Timer: the way to m_DestPos,
 * and the time from arrival to the burst. Each frame OnStep moves the ball if it hasn't arrived,
 * lets Pulse draw it and return the current radius, and passes that radius to Strike, which hits
 * at intervals of dsc seconds. After burst seconds Burst creates the area attack and frees the
 * bullet. Bullets are pooled, so OnInit has to reset all state of a flight.
 */
namespace Game;

/// <summary>
/// A slow ball of ions: it flies to its place, hurts all around it the whole time, swells and bursts into an area attack.
/// </summary>
public sealed class BulletIon : Bullet
{
    private const string aoeName = "AOEQuantumBlue";
    private const string debuff = "AttackDown";

    /// <summary>Seconds in which it grows out of its gun.</summary>
    private const float birth = 0.5f;

    /// <summary>The bullet flies for so many seconds at least, however near its place is.</summary>
    private const float shortestFlight = 1;

    /// <summary>After its arrival it swells from then on until it bursts.</summary>
    private const float swelling = 2;

    private const float burst = 3.15f;
    private const float spriteScale = 0.2f;

    private readonly AreaStrike strike = new();
    private AttackInfo m_Info = null!;
    private AttackInfo? swellingAttack, burstAttack;
    private SpriteRenderer sprite = null!;
    private ParticleSystem? ps;
    private Color orignColor;
    private Skill? skillAttackDown;
    private Vector3 m_DestPos;
    private float m_Angle, m_Timer, m_AttackCDTimer;
    private int baseAttack;
    private bool m_Arrive;

    public override void OnNew(Model model, InfoBullet infoBullet, int faction)
    {
        base.OnNew(model, infoBullet, faction);
        sprite = sceneObject.GetInChildren<SpriteRenderer>() ?? throw new InvalidOperationException($"{name} has no sprite");
        ps = sceneObject.GetInChildren<ParticleSystem>();
        orignColor = sprite.color;
        strike.onStruck = Weaken;
    }

    public override void OnInit(Vector3 position, Vector3 direction, Unit fromUnit, int playerId, AttackInfo attackInfo)
    {
        base.OnInit(position, direction, fromUnit, playerId, attackInfo);
        // Swell writes to m_Info.attack, so the bullet works on its own info and keeps the first
        // value in baseAttack.
        m_Info = attackInfo.CopyInto(ref swellingAttack);
        baseAttack = attackInfo.attack;
        skillAttackDown = fromUnit.skillList.Get(debuff);
        m_Angle = KestDir2D.DirToAngle(direction);
        // The place is set once and doesn't follow a moving target. Without a target it lies
        // leftDistance ahead, which base.OnInit has to set first.
        m_DestPos = m_Info.targetLocked != null ? m_Info.targetLocked.position : position + this.direction * leftDistance;
        m_Timer = 0;
        // The first strike comes only after a full interval.
        m_AttackCDTimer = m_Info.dsc;
        m_Arrive = false;
        sceneObject.localScale = Vector3.one;
        // If the sprite sat on the bullet's own object, this would undo the direction that
        // base.OnInit gave it.
        if (sprite.sceneObject != sceneObject) sprite.sceneObject.localAngle = 0;
        Show(0.5f);
        Resize(m_Info.aoeRadius * spriteScale);
        if (ps != null)
        {
            ps.sceneObject.localScale = Vector3.one * m_Info.aoeRadius;
            ps.Play();
        }
        QXAudioPlayer.Play(QXAudio.FireIon, loop: false, 1);
    }

    /// <summary>Touching does nothing: the bullet only strikes by what it does around itself.</summary>
    protected override void OnContactBegin(Contact contact) { }

    protected override void OnStep()
    {
        if (KestGlobal.pause) return;
        m_Timer += Time.step;
        if (m_Arrive && m_Timer > burst)
        {
            Burst();
            return;
        }
        if (!m_Arrive) FlyOn();
        Strike(Pulse());
    }

    private void FlyOn()
    {
        var way = m_DestPos - sceneObject.position;
        sprite.sceneObject.localAngle -= 180 * Time.step;
        // Flies on while the place is ahead and more than a tenth of a second away: at a speed of
        // 4 it stops within 0.4. A place that has been passed gives a dot product of 0 or less.
        if (Vector2.Dot(direction, way) > 0 && way.length > speed * 0.1f)
        {
            KestDir2D.RotateToDir(way, ref m_Angle, rotateSpeed);
            direction = KestDir2D.AngleToDir(m_Angle);
            sceneObject.localPosition += direction * (speed * Time.step);
        }
        else if (m_Timer > shortestFlight)
        {
            // A bullet that gets there early waits on the spot until shortestFlight is over.
            m_Arrive = true;
            // From here the timer counts from the arrival, as swelling and burst expect.
            m_Timer = 0;
        }
    }

    /// <summary>Shows how it breathes, and returns the radius in which it strikes.</summary>
    private float Pulse()
    {
        var whole = m_Info.aoeRadius;
        if (m_Arrive) sprite.sceneObject.localAngle += 180 * m_Timer / burst * Time.step;
        if (m_Arrive && m_Timer > swelling) return Swell(whole);
        if (!m_Arrive && m_Timer < birth)
        {
            // Halfway through birth, at 0.25 seconds, the strength is 0.75 and the radius 0.6 of
            // the whole.
            var part = m_Timer / birth;
            Show(0.5f + part / 2);
            return Resize(whole * (0.2f + 0.8f * part));
        }
        Show(1 - 0.2f * Swing(m_Timer - birth, 1));
        // Only the picture breathes, between 1 and 0.9 of its size; the strike keeps the whole
        // radius.
        Resize(whole * (1 - 0.4f * Swing(m_Timer - birth, 0.25f)));
        return whole;
    }

    private float Swell(float whole)
    {
        var swollenFor = m_Timer - swelling;
        // Each half second that has begun adds half of the first attack.
        var halfSeconds = MathF.Ceiling(2 * swollenFor);
        // With a base of 100, 0.3 seconds of swelling give 150, 1 second gives 200 and the last
        // moments before the burst 250.
        m_Info.attack = (int)MathF.Ceiling((halfSeconds * 0.5f + 1) * baseAttack);
        // The striking radius shrinks to three quarters by the time of the burst, while the attack
        // grows.
        var radius = whole * (1 - 0.25f * MathF.Min(1, swollenFor / (burst - swelling)));
        Show(1);
        Resize(radius * (1 + 0.75f * Swing(m_Timer - birth, 0.1f)));
        return radius;
    }

    private void Strike(float radius)
    {
        m_AttackCDTimer -= Time.step;
        if (m_AttackCDTimer >= 0) return;
        // Adding the interval instead of setting it carries the overshoot into the next one, so
        // the rhythm doesn't drift with the frame time.
        m_AttackCDTimer += m_Info.dsc;
        strike.Circle(sceneObject.position, radius, LayerManager.GetLayer(playerId).oppUnitMask, m_Info, myUnit, faction);
    }

    private void Weaken(Unit unit)
    {
        // A unit that already has the debuff is left as it is, so repeated strikes don't add it
        // again.
        if (skillAttackDown != null && unit.buffList.Get(debuff) is null)
            Buff.CreateAndAdd(unit, skillAttackDown, debuff, BuffGetMode.Normal);
    }

    private void Burst()
    {
        var last = m_Info.CopyInto(ref burstAttack);
        last.aoeEffect = aoeName;
        last.aoeRadius = m_Info.aoeRadius * 1.5f;
        // Counted from baseAttack, not from the value that Swell has raised: a base of 100 bursts
        // with 200.
        last.attack = baseAttack * 2;
        BulletManager.CreateAOE(aoeName, sceneObject.position, last, myUnit!, faction, playerId);
        Free();
    }

    private float Resize(float size)
    {
        sprite.sceneObject.localScale = new Vector3(size, size, 1);
        return size;
    }

    private void Show(float strength) => sprite.color = orignColor.WithAlpha(orignColor.a * strength);

    /// <summary>Up to the length and back again.</summary>
    private static float Swing(float time, float length)
    {
        var rounds = time / (2 * length);
        // A triangle wave: for a length of 1 it gives 0.5 at 0.5, 1 at 1 and 0 at 2. Floor keeps
        // it right for negative times, which occur in the first half second after arrival, when
        // m_Timer is below birth.
        return length * (1 - MathF.Abs((rounds - MathF.Floor(rounds)) * 2 - 1));
    }
}
