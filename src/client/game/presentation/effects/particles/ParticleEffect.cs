namespace Game;

/// <summary>Base of the effects that play the particles of their object.</summary>
public abstract class ParticleEffect : TintedEffect
{
    protected ParticleSystem _psMain = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        _psMain = sceneObject.Get<ParticleSystem>() ?? throw new InvalidOperationException($"{name} has no particles");
    }

    /// <summary>For templates without a component that takes the colour.</summary>
    protected void SetStartColor(Color color) => _psMain.startColor = color.WithAlpha(_psMain.startColor.min.a);
}
