namespace Game;

/// <summary>What is drawn around the shape of a unit.</summary>
public enum RTEffectType { Outterline, Glow }
