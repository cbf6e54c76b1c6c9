namespace Game;

/// <summary>Triples the defence.</summary>
public sealed class BuffEventDefenceUp() : EventDefenceBuff(BuffGainType.Buf, 200);
