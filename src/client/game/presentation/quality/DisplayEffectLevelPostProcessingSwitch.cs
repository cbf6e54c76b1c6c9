namespace Game;

/// <summary>Lets the camera on its object work over its picture only at the highest display level.</summary>
public sealed class DisplayEffectLevelPostProcessingSwitch : DisplayEffectLevelSwitch
{
    public override void OnLevelChange(DisplayEffectLevel level)
    {
        var isHigh = level == DisplayEffectLevel.High;
        if (sceneObject.Get<Camera>() is { } camera) camera.bloom = isHigh;
        if (sceneObject.Get<EffectPostProcessingBehaviour>() is { } pass)
            pass.enabled = isHigh && EffectPostProcessingBehaviour.enableEffectPPOnly;
    }
}
