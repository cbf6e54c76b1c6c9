namespace Game;

/// <summary>Sprite frames in the world.</summary>
public sealed class Anim : FrameAnim<SpriteRenderer>
{
    protected override void Show(SpriteRenderer target, Sprite? sprite) => target.sprite = sprite;
}
