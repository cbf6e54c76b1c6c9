namespace Game;

/// <summary>Where effects sign up for a pass over them alone. The game leaves that switched off, so that none is listed.</summary>
public sealed class EffectPostProcessingBehaviour : Component
{
    public static readonly List<Effect> _effects = [];

    static EffectPostProcessingBehaviour() => Engine.OnReset(_effects.Clear);

    public static bool enableEffectPPOnly { get; set; }

    public static void AddEffect(Effect effect)
    {
        if (enableEffectPPOnly) _effects.Add(effect);
    }

    public static void RemoveEffect(Effect effect) => _effects.Remove(effect);
}
