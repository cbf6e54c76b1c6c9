namespace Game;

public abstract partial class Skill
{
    /// <summary>Makes the effects that are played again and again.</summary>
    private void CreateEffects() => throw new NotImplementedException();

    public Effect? UseEffect(string name, string playKey, Action? onExec) => throw new NotImplementedException();
    public Effect? PlayEffect(string name, string playKey) => throw new NotImplementedException();
    public void UseEffectStop(string effectName) => throw new NotImplementedException();
    public void StopEffect(string name) => throw new NotImplementedException();
    public InfoAnim? UseAnim(string animName, Action? onExec) => unit?.model?.UseAnim(animName, onExec);
    public void UseAnimStop(string animName) => unit?.model?.UseAnimStop(animName);
    public void UseCombin(string combinName, Action? onExec) => throw new NotImplementedException();
    public void UseCombinStop(string combinName) => throw new NotImplementedException();
}
