namespace Game;

/// <summary>Speeds a ship up for good.</summary>
public sealed class BuffEventSpeedUp() : EventSpeedBuff(BuffGainType.Buf)
{
    protected override int percent => speedUpPercent;
}
