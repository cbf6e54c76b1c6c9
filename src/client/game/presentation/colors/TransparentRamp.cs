namespace Game;

/// <summary>How sprite frames fade while they play.</summary>
public enum TransparentRamp
{
    None, BecomeOpaque, BecomeTransparent, BecomeTransparentHalf,
}
