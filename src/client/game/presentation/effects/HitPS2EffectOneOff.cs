namespace Game;

/// <summary>The sparks of a hit; every second one is heard.</summary>
public class HitPS2EffectOneOff : PS2EffectOneOff
{
    private static int counter;

    public override void Init(Color color, Model? model)
    {
        base.Init(color, model);
        counter = (counter + 1) % 2;
        if (counter == 0) QXAudioPlayer.Play(QXAudio.EffectHit, loop: false, 1);
    }
}
