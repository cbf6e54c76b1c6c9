namespace Game;

/// <summary>How often a visual effect plays and whether it is made in advance.</summary>
public enum EffectPlayMode
{
    OneOff, OneOffLoop, PlayLoop, PlayOneTime, Always,
}
