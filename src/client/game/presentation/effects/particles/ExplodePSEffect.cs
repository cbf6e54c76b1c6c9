namespace Game;

/// <summary>An explosion with its sound; a large one shakes the battle.</summary>
public class ExplodePSEffect : PS2EffectOneOff
{
    /// <summary>Above 0, the camera shakes.</summary>
    [Authored] public int shakeLevel;

    [Authored] public QXAudio sound = QXAudio.EffectExplode;

    public override void Init(Color color, Model? model)
    {
        if (shakeLevel > 0) BattleCamera.Shake();
        base.Init(color, model);
        QXAudioPlayer.Play(sound, loop: false, 1);
    }
}
