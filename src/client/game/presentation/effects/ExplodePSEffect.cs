/*
 * Adds the explosion sound, played once without a loop, to each Init.
 */
namespace Game;

/// <summary>An explosion with its sound.</summary>
public class ExplodePSEffect : PS2EffectOneOff
{
    public override void Init(Color color, Model? model)
    {
        base.Init(color, model);
        QXAudioPlayer.Play(QXAudio.EffectExplode, loop: false, 1);
    }
}
