namespace Game;

/// <summary>Slows a ship down for good.</summary>
public sealed class BuffEventSpeedDown() : EventSpeedBuff(BuffGainType.Debuf);
