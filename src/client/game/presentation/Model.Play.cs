/*
 * Gives a model its control over effects and animations. EnableEffect switches the model's lasting
 * effects and then calls itself on childModels, so one call on a unit's model also reaches its
 * weapons. The other methods throw NotImplementedException when called, the short
 * CreateExternalEffect by way of the long one.
 */
namespace Game;

public partial class Model
{
    public Effect? CreateEffect(InfoEffect info) => throw new NotImplementedException();

    public Effect? CreateExternalEffect(
        string effectType, string effectSubName, string pointOn, Color effectColor, float effectScale, Vector3 eulerAngles) => throw new NotImplementedException();

    /// <summary>
    /// The long form receives a scale of 0 here, not 1, along with the default colour and angles.
    /// </summary>
    public Effect? CreateExternalEffect(string effectType, string effectSubName, string pointOn) =>
        CreateExternalEffect(effectType, effectSubName, pointOn, default, 0, default);

    /// <summary>Plays an effect by name; the callback runs at its point in time, or at once when there is none.</summary>
    public Effect? UseEffect(string effectName, string playKey, Action? onExec) => throw new NotImplementedException();

    public Effect? PlayEffect(string name, string playKey) => throw new NotImplementedException();
    public void UseEffectStop(string effectName) => throw new NotImplementedException();
    public Effect? StopEffect(string name) => throw new NotImplementedException();
    public InfoAnim? UseAnim(string animName, Action? onExec) => throw new NotImplementedException();
    public void UseAnimStop(string animName) => throw new NotImplementedException();
    public void UseCombin(string combinName, Action? onExec) => throw new NotImplementedException();
    public void UseCombinStop(string combinName) => throw new NotImplementedException();

    /// <summary>Shows or hides the effects that are always on.</summary>
    public void EnableEffect(bool enable)
    {
        // Both the list and its single entries may be null; a missing list counts as empty.
        foreach (var effect in effectOnChildren ?? [])
            if (effect != null) effect.sceneObject.SetActive(enable);
        // These entries are scene objects already and are switched without a null check, so the
        // list must hold no null.
        foreach (var effect in fixEffects) effect.SetActive(enable);
        // The recursion ends at models without children; a model that contained itself, even
        // indirectly, would never finish.
        foreach (var model in childModels) model.EnableEffect(enable);
    }

    public void PlaySpriteAnim() => throw new NotImplementedException();
    public bool IsSpriteAnimPlaying() => throw new NotImplementedException();
}
