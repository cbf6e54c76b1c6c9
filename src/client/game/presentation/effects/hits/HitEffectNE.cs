namespace Game;

/// <summary>A hit with a nearly white core, of which each one is heard.</summary>
public class HitEffectNE : HitEffect2
{
    public HitEffectNE() => startAlpha = 0.5f;

    protected override float whiteness => 0.8f;
    protected override bool isHeard => true;
}
