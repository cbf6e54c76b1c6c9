namespace Game;

/// <summary>A glow that comes when it is played and then pulses until it is stopped.</summary>
public sealed class SpriteGlowOnOffLoop : SpriteGlowOnOff
{
    [Authored] public float loopAlphaMax;
    [Authored] public float loopDuration;

    protected override void OnPlay() =>
        Tweens.Fade(glow, loopAlphaMax, loopDuration).Delay(onDuration).Loops(-1, Loop.ThereAndBack).Id(this);
}
