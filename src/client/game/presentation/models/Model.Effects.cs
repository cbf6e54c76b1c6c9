namespace Game;

/// <content>The effects that stay on a model through its lives.</content>
public partial class Model
{
    public readonly Dictionary<string, Effect> effectPlays = [];

    /// <summary>The effects that are always on.</summary>
    public List<Effect?>? effectOnChildren;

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
