namespace Game;

/// <content>What a skill shows.</content>
public abstract partial class Skill
{
    private readonly List<Effect> ownEffects = [];

    /// <summary>Makes the effects that are played again and again.</summary>
    private void CreateEffects()
    {
        if (unit == null || unit.model.Living() is not { } model) return;
        foreach (var record in infoSkill.infoEffectList.Values)
        {
            var mode = record.GetEffectStyle(model.style)?.mode;
            if (mode is not (EffectPlayMode.PlayLoop or EffectPlayMode.PlayOneTime or EffectPlayMode.Always)) continue;
            if (model.CreateEffect(record) is not { } effect) continue;
            ownEffects.Add(effect);
            if (mode != EffectPlayMode.Always) effectPlays[record.name] = effect;
        }
    }

    /// <summary>The model outlives its skills, and would else get these once more with each recalculation.</summary>
    private void DeleteEffects()
    {
        foreach (var effect in ownEffects)
            if (effect != null) effect.Delete();
        ownEffects.Clear();
        effectPlays.Clear();
    }

    /// <summary>Plays an effect by name; the callback runs at its point in time, or at once when nothing plays.</summary>
    public Effect? UseEffect(string name, string playKey, Action? onExec)
    {
        if (unit == null || unit.model.Living() is not { } model) return null;
        if (infoSkill.infoEffectList.Get(name) is not { } record || record.GetEffectStyle(model.style) is not { } style) return null;
        var effect = style.recyclable ? model.CreateEffect(record) : PlayEffect(name, playKey);
        if (onExec is null) return effect;
        if (effect == null || record.execTimePoint <= 0) onExec();
        else BattleTimer.AddTimer(model, Math.Min(record.execTimePoint, 1) * effect.actionRequireDuration, 1, onExec, "Effect-" + name);
        return effect;
    }

    public Effect? PlayEffect(string name, string playKey)
    {
        var effect = effectPlays.GetValueOrDefault(name);
        if (effect != null) effect.Play(playKey);
        return effect;
    }

    /// <summary>Ends an effect that would go on without end.</summary>
    public void UseEffectStop(string effectName)
    {
        if (effectPlays.GetValueOrDefault(effectName).Living() is { effectPlayMode: EffectPlayMode.PlayLoop }) StopEffect(effectName);
    }

    public void StopEffect(string name)
    {
        if (effectPlays.GetValueOrDefault(name).Living() is { } effect) effect.Stop();
    }

    public InfoAnim? UseAnim(string animName, Action? onExec) => unit.Living()?.model.Living()?.UseAnim(animName, onExec);
    public void UseAnimStop(string animName) => unit.Living()?.model.Living()?.UseAnimStop(animName);

    /// <summary>A combination of the skill's table, else one of the unit's model.</summary>
    private InfoUseCombin? FindCombin(string combinName) =>
        infoSkill.infoUseCombinList.Get(combinName) ?? infoSkill.infoUseCombinList.Get(name);

    /// <summary>Plays several effects and animations together.</summary>
    public void UseCombin(string combinName, Action? onExec)
    {
        if (FindCombin(combinName) is not { } combin)
        {
            unit.Living()?.model.Living()?.UseCombin(name, onExec);
            return;
        }
        if (onExec is not null && combin.execTimePoint > 0)
        {
            Tweens.Call(combin.execTimePoint, onExec).Unscaled().Id(this);
            onExec = null;
        }
        foreach (var item in combin.items)
        {
            if (item.type == InfoUseCombinItem.Type_Effect) UseEffect(item.name, item.playKey, onExec);
            else if (item.type == InfoUseCombinItem.Type_Anim) UseAnim(item.name, onExec);
            onExec = null;
        }
    }

    public void UseCombinStop(string combinName)
    {
        if (FindCombin(combinName) is not { } combin)
        {
            unit.Living()?.model.Living()?.UseCombinStop(name);
            return;
        }
        foreach (var item in combin.items)
        {
            if (item.type == InfoUseCombinItem.Type_Effect) UseEffectStop(item.name);
            else if (item.type == InfoUseCombinItem.Type_Anim) UseAnimStop(item.name);
        }
    }
}
