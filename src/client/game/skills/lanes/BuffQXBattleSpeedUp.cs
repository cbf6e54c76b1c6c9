namespace Game;

/// <summary>Lets a ship rush to the front, that of the player faster.</summary>
public class BuffQXBattleSpeedUp : SpeedUpBuff
{
    protected override float fadeTime => 5;
    protected override float fullBonus => (unitOn.playerId == 0 ? 1 : 0.5f) * moveSpeed;
}
