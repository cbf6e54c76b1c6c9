namespace Game;

/// <summary>Lets an animator play on while the game is paused or slowed.</summary>
public sealed class AniTimeScaleIgnore : Component
{
    [Authored] public Animator? ani;

    protected override void OnStart()
    {
        if (ani != null) ani.unscaled = true;
    }
}
