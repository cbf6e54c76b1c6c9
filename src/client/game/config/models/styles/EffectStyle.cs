namespace Game;

/// <summary>What an effect looks like for one art style.</summary>
public sealed class EffectStyle
{
    /// <summary>Null for an effect that shows nothing.</summary>
    public SceneObject? protoType;
    public Color color;

    /// <summary>0 or less for none.</summary>
    public float scale;
    public EffectPlayMode mode;

    /// <summary>Whether the effect keeps its size on scaled models.</summary>
    public bool modelScaleIgnore;
    public int sortOrder = 20;

    /// <summary>Whether the object can be used again after it has played.</summary>
    public bool recyclable => mode is EffectPlayMode.OneOff or EffectPlayMode.OneOffLoop;
}
