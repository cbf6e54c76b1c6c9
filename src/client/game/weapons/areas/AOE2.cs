namespace Game;

/// <summary>An area attack that lasts as long as the effect "Attack" of its model and strikes in the middle of it.</summary>
public class AOE2 : AreaAttack
{
    /// <summary>Seconds that it lasts without the effect.</summary>
    private const float shortLife = 0.25f;

    /// <summary>The effect grows no larger.</summary>
    [Param("maxRenderSize")] public float maxRenderSize = 1000;

    private float life;

    protected override bool isOver => age >= life;

    protected override void Begin()
    {
        life = shortLife;
        var effect = model.PlayEffect("Attack", "");
        if (effect == null) return;
        effect.sceneObject.localScale = Vector3.one * Math.Min(m_Info.aoeRadius, maxRenderSize);
        life = effect.GetPlayDuration();
        attackDelay = life * 0.5f;
    }
}
