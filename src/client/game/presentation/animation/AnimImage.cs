namespace Game;

/// <summary>Sprite frames on the user interface, in game time or in real time.</summary>
public sealed class AnimImage(bool unscaleTime) : FrameAnim<Image>
{
    /// <summary>A frame that took longer was a stall, which shall not push the picture on.</summary>
    private const float longestFrame = 0.5f;

    protected override float step => unscaleTime ? realStep : Time.step;

    private static float realStep => Time.unscaledStep < longestFrame ? Time.unscaledStep : 0;
    protected override void Show(Image target, Sprite? sprite) => target.sprite = sprite;
}
