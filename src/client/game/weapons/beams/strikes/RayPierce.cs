/*
 * Shows a ray of fixed length for RAY_SHOW_DURATION seconds and strikes once on the way. Attack
 * only stores the AttackInfo and resets the state; OnStep then advances m_AttackTimer, calls
 * Strike when RAY_TAKE_ATTACK is reached, draws the picture and calls End when the time is up.
 * Init must give it a unit, or Strike hits nothing.
 */
namespace Game;

/// <summary>A ray that shows for a moment and strikes everything in its way once.</summary>
public sealed class RayPierce : MountedBullet
{
    private const float RAY_SHOW_GROW = 0.2f;
    private const float RAY_SHOW_DURATION = 0.4f;
    private const float RAY_TAKE_ATTACK = 0.15f;

    private readonly AreaStrike strike = new();

    [Param("distance")] public float distance;
    [Param("width")] public float width;

    private BeamPicture picture = null!;
    private AttackInfo m_Info = null!;
    private float m_AttackTimer;
    private bool hasStruck;

    /// <summary>A shot shows; further ones are refused until it is over.</summary>
    public bool inAttacking { get; private set; }

    public override void OnNew(Model model, InfoBullet infoBullet, int faction)
    {
        base.OnNew(model, infoBullet, faction);
        // A bullet table without a usable width falls back on the parameter of the model.
        if (width <= 0) width = model.infoModel!.param.GetFloat("width");
        picture = new BeamPicture(model, width, model.color, defaultSpeed: 0);
    }

    public void Init(Unit unit) => m_myUnit = unit;

    public void Attack(AttackInfo attackInfo)
    {
        if (inAttacking || !isOwnerAlive) return;
        m_Info = attackInfo;
        inAttacking = true;
        hasStruck = false;
        m_AttackTimer = 0;
    }

    protected override void OnDisable()
    {
        // The check also keeps End from using picture before OnNew has made it.
        if (inAttacking) End();
    }

    private void End()
    {
        inAttacking = false;
        picture.Hide();
    }

    protected override void OnStep()
    {
        if (KestGlobal.pause || !inAttacking) return;
        m_AttackTimer += Time.step;
        // Comes before the ray is at full width, which it reaches at 0.2 seconds; hasStruck stops
        // later frames from striking again.
        if (m_AttackTimer >= RAY_TAKE_ATTACK && !hasStruck) Strike();
        // Rises and falls evenly: 0.5 at 0.1 seconds, 1 at 0.2, 0.5 again at 0.3. Past 0.4 it is
        // negative, which ends the shot.
        var share = MathF.Min(m_AttackTimer, RAY_SHOW_DURATION - m_AttackTimer) / RAY_SHOW_GROW;
        if (share >= 0) picture.Show(distance, share, alpha: share);
        else End();
    }

    private void Strike()
    {
        hasStruck = true;
        if (m_myUnit == null) return;
        var from = sceneObject.position;
        var ahead = sceneObject.up;
        var enemies = LayerManager.GetLayer(m_myUnit).oppUnitMask;
        // The box is placed by its centre, so it is moved half the distance ahead to begin at the
        // ray's own position.
        var touched = strike.FindInBox(from + ahead * (distance / 2), new Vector2(width, distance), sceneObject.angle, enemies);
        strike.Run(touched, from, m_Info, m_myUnit, m_Faction, m_Info.hitEffect);
    }
}
