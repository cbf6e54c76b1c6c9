namespace Game;

/// <summary>Sprite frames on the user interface, in game time or in real time.</summary>
public sealed class AnimImage(bool unscaleTime) : FrameAnim<Image>
{
    protected override float step => unscaleTime ? realStep : Time.step;

    private static float realStep => Time.isStall ? 0 : Time.unscaledStep;

    protected override void Show(Image target, Sprite? sprite) => target.sprite = sprite;
}
