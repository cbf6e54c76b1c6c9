namespace Game;

/// <summary>The sparks of a hit; every second one is heard.</summary>
public class HitPS2EffectOneOff : PS2EffectOneOff
{
    private static readonly EveryOther heard = new();

    public override void Init(Color color, Model? model)
    {
        base.Init(color, model);
        if (heard.Next()) QXAudioPlayer.Play(QXAudio.EffectHit, loop: false, 1);
    }
}
