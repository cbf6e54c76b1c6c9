/*
 * Shows a short flash towards one target, frame by frame from a row of pictures, and queues a
 * single strike for the moment the row ends. Init sets the owner; Attack picks the target, starts
 * the timer and queues the strike in the base class. The base OnStep lands strikes that are due
 * and then calls Animate, which picks the target anew, draws the frame and counts down. The strike
 * uses the same _targetPick that Animate refreshes, so it follows a moving target.
 */
namespace Game;

/// <summary>A lightning that flickers through a row of pictures and then strikes the hull of its target, through any shield.</summary>
public class AppointFlash : AimedBeam
{
    [Param("distance")] private float infoDistance = 0;

    private string ownHitEffect = "";
    private int subTextureCount;
    private float effectDuration, textureV0, textureV1, lengthAdjust;

    /// <summary>How far the present flash may reach, how long it is, and its share of the width.</summary>
    private float distance, attackDistance, xScaleRandom;
    /// <summary>
    /// Seconds left of the flash, counted down from effectDuration; above 0 it also means that the
    /// flash is showing.
    /// </summary>
    private float m_AttackTimer;
    private bool shieldIgnore;

    public bool inAttack => m_AttackTimer > 0;

    protected override string hitEffect => ownHitEffect;

    public override void OnNew(Model model, InfoBullet infoBullet, int faction)
    {
        base.OnNew(model, infoBullet, faction);
        var param = model.infoModel!.param;
        ownHitEffect = param.GetStr("hitEffect")!;
        // At least one picture, since ShowFrame divides by this.
        subTextureCount = Math.Max(1, param.GetInt("subTextureCount"));
        effectDuration = param.GetFloat("playDuration");
        (textureV0, textureV1) = (param.GetFloat("textureV0"), param.GetFloat("textureV1"));
        lengthAdjust = param.GetFloat("lengthAdjust");
    }

    public void Init(Unit unit) => m_myUnit = unit;

    /// <summary>False when it doesn't reach the target. A flash that still shows begins anew, and both strike.</summary>
    public bool Attack(Unit fromUnit, Unit target, AttackInfo attackInfo)
    {
        if (!isOwnerAlive) return false;
        // A negative bulletDistance falls back to the model's own distance; 0 counts as a real
        // reach.
        distance = attackInfo.bulletDistance >= 0 ? attackInfo.bulletDistance : infoDistance;
        m_Faction = fromUnit.faction;
        if (!Pick(target, PassesShields(attackInfo))) return false;
        m_Target = target;
        // Kept so that the picks in Animate treat shields as this first one did.
        shieldIgnore = PassesShields(attackInfo);
        m_AttackTimer = effectDuration;
        xScaleRandom = LookRandom.Range(0.85f, 1.15f);
        StrikeAfter(effectDuration, fromUnit, attackInfo);
        return true;
    }

    protected virtual bool PassesShields(AttackInfo attackInfo) => true;

    /// <summary>
    /// Ends only the picture. A queued strike still lands, unless OnDisable clears it.
    /// </summary>
    public void EndAttack()
    {
        m_Target = null;
        m_AttackTimer = 0;
        picture.Hide();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (inAttack) EndAttack();
    }

    private bool Pick(Unit target, bool passesShields)
    {
        var isPicked = passesShields
            ? _targetPick.PickAppointed_IgnoreShield(target, sceneObject.position, sceneObject.up, distance)
            : _targetPick.PickAppointed(target, sceneObject.position, sceneObject.up, distance);
        // A failed pick leaves the last length in place, so the flash keeps being drawn with it.
        if (isPicked) attackDistance = pickDistance + lengthAdjust;
        return isPicked;
    }

    protected override void Animate()
    {
        if (!inAttack) return;
        if (isTargetAlive)
        {
            Pick(m_Target!, shieldIgnore);
            // Drawn before the countdown, so a flash starts at part 0. The timer was set from
            // effectDuration and is above 0 here, so the divisor is too.
            ShowFrame(1 - m_AttackTimer / effectDuration);
            m_AttackTimer -= Time.step;
        }
        if (!isTargetAlive || !inAttack) EndAttack();
    }

    private void ShowFrame(float part)
    {
        // The small deduction keeps the end within the row: with 4 pictures, part 1 gives 0.99 * 4
        // = 3.96 and so frame 3, whose cutout starts at 0.75 and is 0.25 wide. Part 0 is clamped
        // to frame 0.
        var frame = MathF.Floor(Math.Clamp(part - 0.01f, 0, 1) * subTextureCount);
        var cutout = new Rect(frame / subTextureCount, textureV0, 1f / subTextureCount, textureV1 - textureV0);
        picture.ShowFrame(attackDistance, xScaleRandom, cutout);
    }
}
