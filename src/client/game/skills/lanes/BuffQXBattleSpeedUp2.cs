namespace Game;

/// <summary>Lets the big ships of both sides rush to the front.</summary>
public class BuffQXBattleSpeedUp2 : SpeedUpBuff
{
    protected override float fadeTime => 7.5f;
    protected override float fullBonus => (unitOn.playerId == 0 ? 2 : 1) * moveSpeed;
}
