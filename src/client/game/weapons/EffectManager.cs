/*
 * Offers static entry points for making effects and giving them back. The shorter CreateEffect
 * overloads hold no logic: the first adds a default colour and calls the second, which adds a
 * scale and angles and calls the full one. Effect.Free ends in Free here.
 */
namespace Game;

/// <summary>Makes visual effects by the styles of the factions, and keeps the free ones for reuse.</summary>
public class EffectManager : Component
{
    /// <summary>
    /// Null is possible, so check it before use; only this class can set it.
    /// </summary>
    public static EffectManager? manager { get; private set; }

    /// <summary>The number of the battle; what carries another one is destroyed instead of reused.</summary>
    public int sceneCounter;

    public static void Init() => throw new NotImplementedException();
    public static void Clear() => throw new NotImplementedException();

    /// <summary>
    /// Leaves the colour at its default value, with zero in all its components.
    /// </summary>
    public static Effect? CreateEffect(
        string effectType, string effectSubName, Style style, Vector3 position, SceneObject? follow, SceneObject? creator) =>
        CreateEffect(effectType, effectSubName, style, position, follow, default, creator);

    /// <summary>
    /// Passes scale 0 and zero angles. The full overload takes follow and creator before the
    /// position, so the arguments change order here.
    /// </summary>
    public static Effect? CreateEffect(
        string effectType, string effectSubName, Style style, Vector3 position, SceneObject? follow, Color effectColor, SceneObject? creator) =>
        CreateEffect(effectType, effectSubName, style, follow, creator, position, effectColor, 0, default);

    public static Effect? CreateEffect(
        string effectType, string effectSubName, Style style, SceneObject? follow, SceneObject? creator, Vector3 position, Color effectColor,
        float effectScale, Vector3 eulerAngles) => throw new NotImplementedException();

    public static Effect? CreateHitEffect(string hitEffectName, int faction, Color effectColor, Vector3 position, SceneObject? follow) => throw new NotImplementedException();

    public static Effect? CreateAttachEffect(
        string effectType, string effectSubName, Model model, SceneObject pointOn, Color effectColor, float effectScale, Vector3 eulerAngles) => throw new NotImplementedException();

    public static Effect? CreateChildAttachEffect(string effectType, Model model, SceneObject point) => throw new NotImplementedException();
    /// <summary>
    /// Entries can be null as well, so test each one before using it.
    /// </summary>
    public static List<Effect?> CreateChildrenEffects(Model model) => throw new NotImplementedException();
    public static void Free(Effect effect) => throw new NotImplementedException();
}
