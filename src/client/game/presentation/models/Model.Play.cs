namespace Game;

/// <content>The effects and animations that its records name, and the effects that stay on it through its lives.</content>
public partial class Model
{
    public readonly Dictionary<string, Effect> effectPlays = [];

    /// <summary>The effects that are always on.</summary>
    public List<Effect?>? effectOnChildren;

    /// <summary>Null when the record shows nothing in the style of the model's faction.</summary>
    public Effect? CreateEffect(InfoEffect info)
    {
        if (info.GetEffectStyle(style) is not { } look) return null;
        var color = KestColor.HexStrToColor(info.color);
        var point = PointOf(info.pointOn);
        var stays = look.mode is EffectPlayMode.PlayLoop or EffectPlayMode.PlayOneTime or EffectPlayMode.Always
            || info.attach == ModelAttachMode.Attach;
        var followed = info.attach == ModelAttachMode.Follow ? point : null;
        var effect = stays
            ? EffectManager.CreateAttachEffect(info.effectType, info.effectName, this, point, color, info.scale, Vector3.zero)
            : EffectManager.CreateEffect(
                info.effectType, info.effectName, style, followed, null, point.position, color, info.scale, Vector3.zero);
        var playsOnce = look.mode is EffectPlayMode.OneOff or EffectPlayMode.PlayOneTime;
        if (effect != null && playsOnce) effect.SetDuration(info.referenceDuration, info.requireDuration);
        return effect;
    }

    /// <summary>An effect that no record of the model lists, on one of its points.</summary>
    public Effect? CreateExternalEffect(
        string effectType, string effectSubName, string pointOn, Color effectColor, float effectScale, Vector3 eulerAngles) =>
        EffectManager.CreateAttachEffect(effectType, effectSubName, this, PointOf(pointOn), effectColor, effectScale, eulerAngles);

    public Effect? CreateExternalEffect(string effectType, string effectSubName, string pointOn) =>
        CreateExternalEffect(effectType, effectSubName, pointOn, default, 0, default);

    private SceneObject PointOf(string name) => name == "" ? effectTempNode : FindPoint_Effect(name);

    /// <summary>Plays an effect by name; the callback runs at its point in time, or at once when there is none.</summary>
    public Effect? UseEffect(string effectName, string playKey, Action? onExec)
    {
        if (effectName == "" || infoEffectList.Get(effectName) is not { } info)
        {
            onExec?.Invoke();
            return null;
        }
        if (info.GetEffectStyle(style) is not { } look) return null;
        var effect = look.mode switch
        {
            EffectPlayMode.OneOff or EffectPlayMode.OneOffLoop => CreateEffect(info),
            EffectPlayMode.Always => null,
            _ => PlayEffect(effectName, ""),
        };
        if (onExec is null) return effect;
        var timePoint = Math.Clamp(info.execTimePoint, 0, 1);
        if (effect == null || timePoint == 0) onExec();
        else BattleTimer.AddTimer(this, timePoint * effect.actionRequireDuration, 1, onExec, $"Effect-{effectName}");
        return effect;
    }

    /// <summary>Plays one of the effects that stay on the model.</summary>
    public Effect? PlayEffect(string name, string playKey)
    {
        if (!effectPlays.TryGetValue(name, out var effect)) return null;
        effect.Play(playKey);
        return effect;
    }

    public void UseEffectStop(string effectName)
    {
        if (infoEffectList.Get(effectName)?.GetEffectStyle(style)?.mode == EffectPlayMode.PlayLoop) StopEffect(effectName);
    }

    public Effect? StopEffect(string name)
    {
        if (!effectPlays.TryGetValue(name, out var effect)) return null;
        if (effect.effectPlayMode == EffectPlayMode.PlayLoop) effect.Stop();
        return effect;
    }

    /// <summary>Plays an animation by name; the callback runs at its point in real time, or at once when there is none.</summary>
    public InfoAnim? UseAnim(string animName, Action? onExec)
    {
        if (infoModel?.infoAnimList.Get(animName) is not { } info)
        {
            onExec?.Invoke();
            return null;
        }
        if (info.isSpriteAnim) PlayFrames(info);
        else Move(info, on: true);
        Later(info.execTimePoint, onExec);
        return info;
    }

    public void UseAnimStop(string animName)
    {
        if (infoModel?.infoAnimList.Get(animName) is not { type: AnimType.Loop } info) return;
        if (info.isSpriteAnim) StopFrames(info);
        else Move(info, on: false);
    }

    private void PlayFrames(InfoAnim info) =>
        Array.Find(spriteAnims, anim => anim.animName == info.name).Living()?.PlayAnim(info.type == AnimType.OneTime ? 1 : -1);

    private void StopFrames(InfoAnim info)
    {
        foreach (var anim in spriteAnims)
            if (anim.animName == info.name) anim.StopAnim();
    }

    /// <summary>Tells the animators on the objects that a record names, or the first one when it names none.</summary>
    private void Move(InfoAnim info, bool on)
    {
        foreach (var each in animators)
        {
            var isMeant = info.animator == "" ? each == animator : each.name == info.animator;
            if (!isMeant) continue;
            if (info.type == AnimType.OneTime) each.SetTrigger(info.parameter);
            else each.SetBool(info.parameter, on);
        }
    }

    private void Later(float seconds, Action? action)
    {
        if (action is null) return;
        if (seconds > 0) Tweens.Call(seconds, action).Unscaled().Id(this);
        else action();
    }

    /// <summary>Plays several effects and animations together.</summary>
    public void UseCombin(string combinName, Action? onExec)
    {
        if (infoModel?.infoUseCombinList.Get(combinName) is not { } combin)
        {
            onExec?.Invoke();
            return;
        }
        // Without a time of its own, the first item tells when to call back.
        var first = combin.execTimePoint > 0 ? null : onExec;
        if (first is null) Later(combin.execTimePoint, onExec);
        foreach (var item in combin.items)
        {
            if (item.type == InfoUseCombinItem.Type_Effect) UseEffect(item.name, "", first);
            else if (item.type == InfoUseCombinItem.Type_Anim) UseAnim(item.name, first);
            first = null;
        }
    }

    public void UseCombinStop(string combinName)
    {
        foreach (var item in infoModel?.infoUseCombinList.Get(combinName)?.items ?? [])
        {
            if (item.type == InfoUseCombinItem.Type_Effect) UseEffectStop(item.name);
            else if (item.type == InfoUseCombinItem.Type_Anim) UseAnimStop(item.name);
        }
    }

    /// <summary>Shows or hides the effects that are always on.</summary>
    public void EnableEffect(bool enable)
    {
        foreach (var effect in effectOnChildren ?? [])
            if (effect != null) effect.sceneObject.SetActive(enable);
        foreach (var effect in fixEffects) effect.SetActive(enable);
        foreach (var model in childModels) model.EnableEffect(enable);
    }

    public void PlaySpriteAnim()
    {
        if (spriteAnims.Length > 0) spriteAnims[0].PlayAnim(1);
    }

    public bool IsSpriteAnimPlaying() => spriteAnims.Length > 0 && spriteAnims[0].IsPlay();

    private void MergeEffects(string skinName, InfoEffectList? effectList)
    {
        infoEffectList = [];
        infoEffectList.Merge(infoModel?.infoEffectList);
        if (skinName != "" && infoModel?.infoSkinList.Get(skinName) is { } skin)
        {
            infoEffectList.Merge(skin.infoEffectList);
            sceneObject.Broadcast("MC_ChangeSkin", skin.slot);
        }
        infoEffectList.Merge(effectList);
    }

    /// <summary>Makes the effects that stay on the model; the others are made when they are needed.</summary>
    private void PrepareEffects()
    {
        foreach (var (name, info) in infoEffectList)
        {
            var mode = info.GetEffectStyle(style)?.mode;
            var isPlayed = mode is EffectPlayMode.PlayLoop or EffectPlayMode.PlayOneTime;
            if (mode == EffectPlayMode.Always) effectOnChildren!.Add(CreateEffect(info));
            else if (isPlayed && CreateEffect(info) is { } effect) effectPlays[name] = effect;
        }
    }

    /// <summary>Resets its effects before it is used again.</summary>
    public void Init()
    {
        for (var i = 0; i < effectOnChildren?.Count; i++)
            if (effectOnChildren[i].Living() is { } effect) effect.Reset();
    }

    public void PositionReset()
    {
        for (var i = 0; i < effectOnChildren?.Count; i++)
            if (effectOnChildren[i].Living() is { } effect) effect.PositionReset();
    }
}
