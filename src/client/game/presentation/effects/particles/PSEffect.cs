namespace Game;

/// <summary>Particles whose start colour is the one that they are shown in.</summary>
public class PSEffect : PS2EffectLoop
{
    protected override void Tint(Color color) => SetStartColor(color);
}
