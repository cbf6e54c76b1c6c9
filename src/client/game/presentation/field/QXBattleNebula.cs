namespace Game;

/// <summary>A nebula behind the field of a battle.</summary>
public sealed class QXBattleNebula() : DriftingNebula(leastSpeed: 20, mostSpeed: 25, leftEdge: -1800, rightEdge: 1800);
