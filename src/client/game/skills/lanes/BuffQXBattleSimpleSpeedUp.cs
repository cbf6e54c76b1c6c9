namespace Game;

/// <summary>Lets a simple ship rush to the front.</summary>
public class BuffQXBattleSimpleSpeedUp : SpeedUpBuff
{
    protected float speedFactor = 1.25f;

    protected override float fadeTime => 5;
    protected override float fullBonus => speedFactor * moveSpeed;
}
