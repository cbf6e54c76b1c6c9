namespace Game;

/// <summary>Leaves a quarter of the defence.</summary>
public sealed class BuffEventDefenceDown() : EventDefenceBuff(BuffGainType.Debuf, -75);
