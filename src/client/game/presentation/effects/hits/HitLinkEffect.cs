namespace Game;

/// <summary>The same light where a link holds its target.</summary>
public class HitLinkEffect : HitLanceEffect;
