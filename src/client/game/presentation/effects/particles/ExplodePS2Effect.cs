namespace Game;

/// <summary>An explosion of particles under the second name that some looks use.</summary>
public class ExplodePS2Effect : ExplodePSEffect;
