/*
 * Checks a simple unit for death in each frame and handles the effects of hull damage and
 * explosion. OnStep lets a valid unit die once its hit points fall below 1 and keeps the explosion
 * at its position until LetEffectsGo drops the reference.
 */
namespace Game;

/// <content>Its frames, and the effects of damage and death.</content>
public partial class SimpleUnit
{
    protected override void OnStep()
    {
        if (KestGlobal.pause || unitHideFlag != UnitHideFlag.Normal) return;
        if (explodeEffect != null) explodeEffect.sceneObject.position = position;
        if (isValid && curHp < 1) Die();
        base.OnStep();
    }

    public override void StartHullDamage()
    {
        // A repeated call keeps the running effect instead of stacking a second one.
        if (m_hullDamage == null)
            m_hullDamage = EffectManager.CreateEffect("HullDamage", "", style, position, model.effectTempNode, model.color, null);
    }

    public override void StopHullDamage()
    {
        if (m_hullDamage != null) m_hullDamage.Free();
        m_hullDamage = null;
    }

    protected override void Explode()
    {
        // The model's own explosion comes first; the general one by size is made only if the model
        // has none.
        explodeEffect = model.UseEffect(nameof(Explode), "", null);
        if (explodeEffect != null) return;
        var size = unitSize == UnitSize.VeryLarge && EngineRandom.Range(0, 3) != 0 ? "VeryLargeSimple" : unitSizeName;
        explodeEffect = EffectManager.CreateEffect(nameof(Explode), size, style, position, null, sceneObject);
    }

    protected override void LetEffectsGo()
    {
        StopHullDamage();
        explodeEffect = null;
    }
}
