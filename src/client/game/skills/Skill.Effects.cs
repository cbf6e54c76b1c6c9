namespace Game;

/// <content>What a skill shows, and what many classes of skills need: their lane, their unit's points, and time.</content>
public abstract partial class Skill
{
    private readonly List<Effect> ownEffects = [];

    /// <summary>When a warm-up ends; none while there is no such thing.</summary>
    private float? armedAt;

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

    /// <summary>What steers its unit. A unit from the pool may have another one, and another lane, in each life.</summary>
    protected QXUnitAI? ai => unit!.sceneObject.Get<QXUnitAI>();

    /// <summary>The foremost come first; none for a unit without a lane.</summary>
    protected KestLinkedList<QXUnitAI>? enemiesOnLane => OnLane(1 - unit!.playerId);

    protected KestLinkedList<QXUnitAI>? friendsOnLane => OnLane(unit!.playerId);

    private KestLinkedList<QXUnitAI>? OnLane(int playerId) =>
        ai.Living() is { channel: >= 0 and var lane } ? QXBattle.chlUnits?[playerId][lane] : null;

    /// <summary>The unit's own children whose names begin so; none for an empty beginning.</summary>
    protected List<SceneObject> PointsNamed(string prefix) =>
        prefix == "" ? [] : [.. unit!.sceneObject.children.Where(child => child.name.StartsWith(prefix, StringComparison.Ordinal))];

    /// <summary>Makes a beam or area that stays at a point of the unit.</summary>
    protected T Mount<T>(string bulletName, SceneObject point, string objectName, float depth = 0) where T : Component
    {
        var made = BulletManager.CreateUnmanaged(bulletName, unit) ?? throw new InvalidOperationException($"no bullet {bulletName}");
        made.name = objectName;
        made.SetParent(point, keepWorld: false);
        (made.localPosition, made.localAngles) = (new Vector3(0, 0, depth), Vector3.zero);
        return made.Get<T>() ?? throw new InvalidOperationException($"the bullet {bulletName} is no {typeof(T).Name}");
    }

    protected static void Unmount(Component? mounted)
    {
        if (mounted != null) EngineObject.Destroy(mounted.sceneObject);
    }

    /// <summary>Lets the buffs of the unit change an attack of the skill anew.</summary>
    protected void ApplyBuffsTo(AttackInfo attackInfo)
    {
        attackInfo.infoOrign?.MiniCopyTo(attackInfo);
        unit!.buffList.OnCalcSkillAttackInfo(attackInfo);
    }

    /// <summary>Allows no cast for the first seconds of this life, and outside a battle none at all.</summary>
    protected void WarmUp(float seconds)
    {
        allowCast = false;
        armedAt = Common.isInBattle ? Time.now + seconds : null;
    }

    internal void EndWarmUpIfDue()
    {
        if (armedAt <= Time.now)
        {
            allowCast = true;
            armedAt = null;
        }
    }

    /// <summary>Runs on after the cast has ended, while the battle lasts.</summary>
    protected static void StartRoutine(IEnumerator<Wait> steps) => QXBattle.monoInstance.Living()?.StartRoutine(steps);

    /// <summary>Does something later, also when the cast has ended by then, but not when the unit is gone.</summary>
    /// <param name="state">All that the action needs, so that the action can be static and leaves no garbage.</param>
    protected void After<TState>(float seconds, TState state, Action<TState> action)
    {
        if (seconds > 0) DelayedCall<TState>.Plan(seconds, this, state, action);
        else action(state);
    }

    /// <summary>The time between the members of a series that fills the cast; a single one comes at once.</summary>
    protected float Spacing(int count) => count > 1 ? duration / (count - 1) : 0;
}
