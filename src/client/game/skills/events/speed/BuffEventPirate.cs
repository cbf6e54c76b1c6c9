namespace Game;

/// <summary>Slows a pirate down, and counts as a benefit.</summary>
public sealed class BuffEventPirate() : EventSpeedBuff(BuffGainType.Buf, seconds: 999);
