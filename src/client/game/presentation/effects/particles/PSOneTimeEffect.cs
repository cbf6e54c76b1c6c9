namespace Game;

/// <summary>Particles in their own colours.</summary>
public class PSOneTimeEffect : PS2EffectLoop
{
    protected override void Tint(Color color) { }
}
