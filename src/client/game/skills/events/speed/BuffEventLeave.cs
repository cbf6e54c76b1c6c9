namespace Game;

/// <summary>Slows a ship of the player down, and counts as a benefit.</summary>
public sealed class BuffEventLeave() : EventSpeedBuff(BuffGainType.Buf, seconds: 999);
