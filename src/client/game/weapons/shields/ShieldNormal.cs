namespace Game;

/// <summary>A shield that is seen as a faint bubble and flashes on the side where it is hit.</summary>
public class ShieldNormal : VisibleShield
{
    private const float glowScale = 2.4f;
    private const int shineCount = 3;

    /// <summary>A flash shows on the nearest of six sides.</summary>
    private const float sideAngle = 60;

    /// <summary>Shields above this radius are fainter.</summary>
    private const float bigRadius = 250;

    private const float bigAlpha = 0.66f;

    public ShieldOnEffect? m_EffectOn;
    public readonly List<ShieldShineEffect> m_EffectShine = [];

    protected override void CreateLook()
    {
        m_EffectOn = Make<ShieldOnEffect>(sceneObject, glowScale, -0.1f);
        if (m_EffectOn == null) return;
        var alpha = shieldRadiusX > bigRadius ? bigAlpha : 1;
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
        made.localScale = Vector3.one * scale;
        made.localPosition = new Vector3(0, 0, depth);
        made.localAngles = default;
        Effect.SetOrder(unit!, made, sortOrder);
        return made.Get<T>();
    }

    protected override void OnTakeDamageEffect(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage,
        IDamageSource? damageSource, int realDamage)
    {
        if (!DisplayEffectDetailOption.shieldHitOnEffect || m_EffectShine.Count == 0) return;
        var heading = KestDir2D.DirToAngle(target.point - (Vector2)sceneObject.position);
        if (heading < 0) heading += 360;
        NextShine().Play(MathF.Round(heading / sideAngle) * sideAngle);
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

    protected override void ShowOn(bool showAnim, bool forceCloseFirst) => ShowGlow(true);
    protected override void ShowOff(bool showAnim) => ShowGlow(false);
    protected override void ShowBroken() => ShowGlow(false);
}
