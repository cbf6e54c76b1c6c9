namespace Game;

/// <summary>The light where a link holds its target; it looks like that of a lance.</summary>
public class HitLinkEffect : HitLanceEffect;
