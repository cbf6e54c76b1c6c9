/*
 * Drives a ShieldSurface and a particle system through the hooks of VisibleShield. Init resets and
 * tilts the surface, CreateLook colours and sorts it, and OnStep keeps it turning. Damage becomes
 * ripples on the surface, while ShowOn, ShowOff and ShowBroken switch surface and particles
 * together. Either of the two may be missing, so their uses are guarded.
 */
namespace Game;

/// <summary>A shield that is seen as a turning ball of cells, over which each hit sends a ripple.</summary>
public class ShieldWithRipple : VisibleShield
{
    [Authored] public ShieldSurface? fxvShieldEffect;
    [Authored] public ParticleSystem? psEffect;

    /// <summary>Degrees a second, about the axis that <see cref="eulerAngles"/> tilts.</summary>
    [Authored] public float rorateSpeed = 10;

    [Authored] public Vector3 eulerAngles = new(-45, 0);

    /// <summary>How far hits are moved from the rim towards the viewer.</summary>
    [Authored] public float hit2DZOffsetMin = 0.25f;

    [Authored] public float hit2DZOffsetMax = 0.5f;
    [Authored] public float defaultHitRadiusMin = 175;
    [Authored] public float defaultHitRadiusMax = 200;
    [Authored] public int maxHitEffect = 30;

    /// <summary>
    /// A ShieldSurface has a radius of 0.5 by default, so a shieldRadiusX of 100 needs a scale of
    /// 200 for the ball to reach 100.
    /// </summary>
    protected override float assembledScale => 2;

    public override void Init(Unit unit)
    {
        // Has to come first, as it gives a shield with hit points the layer that the surface
        // copies below.
        base.Init(unit);
        if (fxvShieldEffect == null) return;
        var surface = fxvShieldEffect.sceneObject;
        surface.localPosition = Vector3.zero;
        surface.localAngles = eulerAngles;
        surface.localScale = Vector3.one;
        surface.layer = sceneObject.layer;
    }

    protected override void CreateLook()
    {
        if (fxvShieldEffect == null) return;
        if (useInputColor) Paint(fxvShieldEffect, tint);
        fxvShieldEffect.direction = Vector3.up;
        foreach (var renderer in fxvShieldEffect.renderers) Effect.SetOrder(unit!, renderer, sortOrder);
    }

    private static void Paint(ShieldSurface surface, Color color)
    {
        surface.mainColor = color.WithAlpha(0.5f);
        surface.textureColor = Color.Lerp(color, Color.black, 0.6f).WithAlpha(1);
        surface.patternColor = Color.Lerp(color, Color.white, 0.5f).WithAlpha(0.5f);
        // Keeps the authored alpha, which sets how strongly ripples show; the other three colours
        // get fixed ones.
        surface.hitColor = color.WithAlpha(surface.hitColor.a);
    }

    protected override void OnStep()
    {
        base.OnStep();
        if (inRepiar || rorateSpeed == 0 || fxvShieldEffect == null || unit == null) return;
        fxvShieldEffect.Spin(rorateSpeed * Time.step);
        // The surface takes this as a direction in the world, so it must follow the unit for the
        // ball to build up from the unit's front.
        fxvShieldEffect.direction = unit.up;
    }

    protected override void OnTakeDamageEffect(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage,
        IDamageSource? damageSource, int realDamage)
    {
        // Hits beyond maxHitEffect leave no ripple until older ones have run out.
        if (fxvShieldEffect == null || fxvShieldEffect.rippleCount >= maxHitEffect || !DisplayEffectDetailOption.shieldHitOnEffect) return;
        var way = target.point - (Vector2)sceneObject.position;
        // A negative z lifts the point onto the half that the surface draws. Normalizing again
        // keeps its distance: a hit at (100, 0) with z -0.5 lands near (89, 0, -45), still 100
        // from the centre.
        var tilted = ((Vector3)way.normalized with { z = -LookRandom.Range(hit2DZOffsetMin, hit2DZOffsetMax) }).normalized;
        fxvShieldEffect.Hit(sceneObject, sceneObject.position + tilted * way.length,
            LookRandom.Range(defaultHitRadiusMin, defaultHitRadiusMax));
    }

    public override void EditMode_Active(bool showAnim, bool forceCloseFirst) => ShowOn(showAnim, forceCloseFirst);
    public override void EditMode_Deactive(bool showAnim) => ShowOff(showAnim);

    protected override void ShowOn(bool showAnim, bool forceCloseFirst)
    {
        // Drops the ball to nothing at once, so that an animated start builds it up in full
        // instead of going on from its present state.
        if (forceCloseFirst) fxvShieldEffect.Living()?.Switch(on: false, animated: false);
        fxvShieldEffect.Living()?.Switch(on: true, showAnim);
        psEffect.Living()?.Play();
    }

    protected override void ShowOff(bool showAnim)
    {
        fxvShieldEffect.Living()?.Switch(on: false, showAnim);
        psEffect.Living()?.Stop();
    }

    protected override void ShowBroken()
    {
        fxvShieldEffect.Living()?.Switch(on: false, animated: false);
        // Ripples still under way would show again if the shield came back within their
        // rippleTime.
        fxvShieldEffect.Living()?.HideRipples();
        psEffect.Living()?.Play(withChildren: false);
    }
}
