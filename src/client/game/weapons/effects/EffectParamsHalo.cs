namespace Game;

/// <summary>The same for halos.</summary>
public class EffectParamsHalo : EffectParams;
