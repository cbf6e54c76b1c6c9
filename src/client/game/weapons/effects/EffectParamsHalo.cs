namespace Game;

/// <summary>The values that a template gives to a halo effect.</summary>
public class EffectParamsHalo : EffectParams;
