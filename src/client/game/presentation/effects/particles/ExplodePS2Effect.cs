namespace Game;

/// <summary>The same explosion under the name that some looks use.</summary>
public class ExplodePS2Effect : ExplodePSEffect;
