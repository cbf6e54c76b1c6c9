namespace Game;

/// <summary>Puts the game back to its normal speed whenever its object is switched on.</summary>
public sealed class TimeScaleRecover : Component
{
    protected override void OnEnable() => KestTimeScaleManager.gameTimeScale = 1;
}
