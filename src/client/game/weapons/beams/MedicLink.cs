/*
 * Ties a healer to one friend with a visible beam, gives the friend a buff while the link lasts
 * and heals it at a fixed interval. OnNew builds the picture and the glows, and Init must supply
 * the healer and the healing data before Link is called. Link adds the buff and checks the reach;
 * from then on OnStep checks the reach again in each running frame, lets the beam grow, then heals
 * and draws it. A lost target, a new Link and disabling all go through EndLink, which takes the
 * buff back and resets the shared state.
 */
namespace Game;

/// <summary>A beam from a healer to a friend: it heals in ticks and lets a slower friend keep pace.</summary>
public class MedicLink : Component, IBullet
{
    private const string buffName = "MedicLink";

    /// <summary>Where the beam begins on the healer and ends in the friend, in parts of their radius.</summary>
    private const float fromPart = 0.75f;

    private const float intoPart = 0.25f;

    private readonly TargetPick _targetPick = new();

    [Param("distance")] public float distance;

    private BeamPicture picture = null!;
    private HitLance2Effect? nearEnd, farEnd;
    private MedicInfo medicInfo = null!;
    private Unit? m_myUnit;

    /// <summary>What this beam gave to its target. Others can have given the same.</summary>
    private BuffMedicLink? buff;

    private bool m_InLink, m_InMedic;

    /// <summary>Seconds until the beam has grown, and until its next tick.</summary>
    private float m_GrowthTimer, _dscTimer;

    public Unit? target { get; private set; }
    public Model model { get; private set; } = null!;
    public int sceneCounter { get; set; }
    public bool isFree => false;

    /// <summary>
    /// Checks the target's life itself, so it turns false as soon as the target dies, even before
    /// OnStep has ended the link.
    /// </summary>
    public bool inLink => m_InLink && target != null && target.isAlive;

    /// <summary>It has a wounded target.</summary>
    public bool inMedic => inLink && m_InMedic;

    protected virtual float defaultTextureSpeed => 0;

    public void OnNew(Model model, InfoBullet infoBullet, int faction)
    {
        this.model = model;
        var (param, info) = (model.infoModel!.param, Common.factions[faction]);
        // The picture must exist before the glows, because MakeEnd sorts them by its renderer.
        picture = new BeamPicture(model, param.GetFloat("width"), info.focusColor, defaultTextureSpeed);
        (nearEnd, farEnd) = (MakeEnd(param.GetStr("hitEffect")!, info), MakeEnd(param.GetStr("hitEffect")!, info));
    }

    /// <summary>
    /// Null when no effect is created or it isn't a HitLance2Effect; the beam then works without
    /// that glow.
    /// </summary>
    private HitLance2Effect? MakeEnd(string hitEffect, InfoFaction info)
    {
        var effect = EffectManager.CreateEffect("Hit", hitEffect, info.style, Const.FAR_AWAY, null, info.focusColor, sceneObject);
        return effect == null ? null : effect.SortOrder(picture.renderer, 1) as HitLance2Effect;
    }

    public void OnInit(Vector3 position, Vector3 direction, Unit fromUnit, int playerId, AttackInfo attackInfo) { }
    public void OnFree() { }
    public void Free() => OnFree();

    public void Init(Unit fromUnit, MedicInfo medicInfo, float fireDistance)
    {
        m_myUnit = fromUnit;
        this.medicInfo = medicInfo;
        // The reach can only grow: with 5 set and 8 passed it becomes 8, with 3 passed it stays 5.
        distance = MathF.Max(distance, fireDistance);
    }

    protected override void OnDisable() => EndLink();

    protected override void OnDestroy()
    {
        if (nearEnd != null) nearEnd.Delete();
        if (farEnd != null) farEnd.Delete();
    }

    /// <summary>False when the unit is out of reach or already hangs on another beam.</summary>
    public bool Link(Unit unit)
    {
        // Gives back the buff of the former target before the fields that lead to it are
        // overwritten.
        EndLink();
        if (Buff.Create<BuffMedicLink>(unit, null, buffName, BuffGetMode.Special) is not BuffMedicLink link) return false;
        link.medicUnit = m_myUnit;
        Buff.InitAndAdd(link, unit, null);
        target = unit;
        buff = link;
        // Set before the reach is tested, because EndLink returns early without it and the buff
        // just added would stay on the unit.
        m_InLink = true;
        m_InMedic = false;
        m_GrowthTimer = medicInfo.dsc;
        _dscTimer = 0;
        if (!Reaches(unit))
        {
            EndLink();
            return false;
        }
        if (nearEnd != null) nearEnd.Play("");
        if (farEnd != null) farEnd.Play("");
        return true;
    }

    public void EndLink()
    {
        // Makes repeated calls harmless, such as from OnDisable when nothing is linked.
        if (!m_InLink) return;
        // After a dispel the same object may already serve another healer.
        if (target != null && target.isAlive && buff!.medicUnit == m_myUnit) target.CancelBuff(buff);
        m_InLink = false;
        m_InMedic = false;
        target = null;
        buff = null;
        picture.Hide();
        if (nearEnd != null) nearEnd.Stop();
        if (farEnd != null) farEnd.Stop();
    }

    protected override void OnStep()
    {
        // During a pause the timers stand still and the beam stays as last drawn.
        if (KestGlobal.pause || !Common.isInBattle || !m_InLink) return;
        if (m_myUnit == null || target == null || !target.isAlive || !Reaches(target))
        {
            EndLink();
            return;
        }
        // Taken before the timer is lowered, so the first frame has no width. With dsc 0.5 and 0.2
        // seconds left the share is 0.6; a dsc of 0 skips the growth and avoids the division.
        var share = medicInfo.dsc <= 0 ? 1 : 1 - m_GrowthTimer / medicInfo.dsc;
        if (m_GrowthTimer > 0) m_GrowthTimer = MathF.Max(0, m_GrowthTimer - Time.step);
        else Heal(target);
        Place(m_myUnit, target, share);
    }

    /// <summary>
    /// Also leaves the struck point in _targetPick, which Place reads, so it has to run before
    /// Place in the same frame.
    /// </summary>
    private bool Reaches(Unit unit) =>
        m_myUnit != null && _targetPick.PickAppointed_IgnoreShield(unit, m_myUnit.position, unit.position - m_myUnit.position, distance);

    private void Heal(Unit unit)
    {
        // Starts at 0, so the first tick comes in the first frame after the growth. Adding dsc
        // instead of setting it carries the overshoot along: with dsc 0.5 and a step of 0.02 the
        // timer goes to -0.02, then to 0.48. With dsc 0 each frame is a tick.
        _dscTimer -= Time.step;
        if (_dscTimer <= 0)
        {
            if (unit.curHp < unit.hp) medicInfo.MedicOn(unit, sceneObject.position, m_myUnit, showTextPop: true, null);
            _dscTimer += medicInfo.dsc;
        }
        // Judged after the healing and in frames without a tick too, so a target that has just
        // been filled up no longer counts as wounded.
        m_InMedic = unit.curHp < unit.hp;
    }

    private void Place(Unit from, Unit to, float share)
    {
        var way = _targetPick.point - (Vector2)from.position;
        var (ahead, offset) = (way.normalized, from.boundRadius * fromPart);
        // For a point 10 away, a healer of radius 2 and a friend of radius 4, the beam starts 1.5
        // from the healer's centre and is 10 - 1.5 + 1 = 9.5 long.
        var length = way.length - offset + to.boundRadius * intoPart;
        sceneObject.up = way;
        sceneObject.position = from.position + (Vector3)(ahead * offset);
        if (nearEnd != null) nearEnd.sceneObject.position = sceneObject.position;
        if (farEnd != null) farEnd.sceneObject.position = sceneObject.position + (Vector3)(ahead * length);
        picture.Show(length, share);
    }
}
