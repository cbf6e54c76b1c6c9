namespace Game;

/// <summary>A shield that is seen as a faint bubble and flashes on the side where it is hit.</summary>
public class ShieldNormal : Shield
{
    private const float glowScale = 2.4f;
    private const int shineCount = 3;

    /// <summary>So much in front of the hull.</summary>
    private const int sortOrder = 30;

    /// <summary>Shields above this radius are fainter.</summary>
    private const float bigRadius = 250;

    private const float bigAlpha = 0.66f;

    public ShieldOnEffect? m_EffectOn;
    public readonly List<ShieldShineEffect> m_EffectShine = [];

    /// <summary>Sits on its unit without taking over the turn that the unit has at this moment.</summary>
    public override void Init(Unit unit)
    {
        this.unit = unit;
        var size = unit.unitClass == UnitClass.Simple ? 1 : unit.sceneObject.worldScale.x;
        sceneObject.SetParent(null);
        sceneObject.localScale = Vector3.one * (size * shieldRadiusX);
        sceneObject.position = unit.sceneObject.position + new Vector3(shieldOffsetX, shieldOffsetY) * size;
        sceneObject.SetParent(unit.sceneObject);
        sceneObject.localAngles = default;
        if (shieldDisable || hp < 1) sceneObject.SetActive(false);
        else sceneObject.layer = LayerManager.GetLayer(unit).unitLayer;
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (unit == null || shieldDisable || hp < 1) return;
        m_EffectOn = Make<ShieldOnEffect>(sceneObject, glowScale, -0.1f);
        if (m_EffectOn == null) return;
        var (alpha, tint) = (shieldRadiusX > bigRadius ? bigAlpha : 1, useFactionColor ? Common.factions[unit.faction].mainColor : color);
        m_EffectOn.alphaScale = alpha;
        m_EffectOn.SetColor(tint);
        for (var i = 0; i < shineCount && DisplayEffectDetailOption.shieldHitOnEffect; i++)
        {
            if (Make<ShieldShineEffect>(m_EffectOn.sceneObject, 1, -0.01f) is not { } shine) break;
            shine.alphaScale = alpha;
            shine.SetColor(tint);
            m_EffectShine.Add(shine);
        }
        ShowGlow(shieldActive);
    }

    /// <summary>Makes a part of the look from the template of its name.</summary>
    private T? Make<T>(SceneObject parent, float scale, float depth) where T : Component
    {
        var template = InfoModel.LoadModelType($"Shield/{typeof(T).Name}");
        if (template == null) return null;
        var made = SceneObject.Instantiate(template, parent);
        (made.localScale, made.localPosition, made.localAngles) = (Vector3.one * scale, new Vector3(0, 0, depth), default);
        Effect.SetOrder(unit!, made, sortOrder);
        return made.Get<T>();
    }

    protected override void OnTakeDamageEffect(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, IDamageSource? damageSource, int realDamage)
    {
        if (!DisplayEffectDetailOption.shieldHitOnEffect || m_EffectShine.Count == 0) return;
        var heading = KestDir2D.DirToAngle(target.point - (Vector2)sceneObject.position);
        NextShine().Play(MathF.Round((heading < 0 ? heading + 360 : heading) / 60) * 60);
    }

    /// <summary>One that doesn't play, or else the one that is nearest to its end.</summary>
    private ShieldShineEffect NextShine()
    {
        var next = m_EffectShine[0];
        foreach (var shine in m_EffectShine)
        {
            if (!shine.inPlay) return shine;
            if (shine.playLeftTime < next.playLeftTime) next = shine;
        }
        return next;
    }

    private void ShowGlow(bool show)
    {
        if (m_EffectOn != null) m_EffectOn.sceneObject.SetActive(show);
    }

    public override void Active(bool showAnim, bool forceCloseFirst) => Switch(true);
    public override void Deactive(bool showAnim) => Switch(false);

    private void Switch(bool on)
    {
        if (shieldActive == on) return;
        shieldActive = on;
        EnableCollider(on);
        ShowGlow(on);
    }

    public override void Reinit()
    {
        base.Reinit();
        ShowGlow(true);
    }

    public override void Renew()
    {
        base.Renew();
        if (curHp > 0) ShowGlow(true);
    }

    public override void RepairComplete()
    {
        base.RepairComplete();
        ShowGlow(true);
    }

    public override void Broken(Vector3 attackPos, bool showEffect, bool showTextPop)
    {
        base.Broken(attackPos, showEffect, showTextPop);
        ShowGlow(false);
    }
}
