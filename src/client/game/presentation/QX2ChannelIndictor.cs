/*
 * Fades a lane marker in and out. OnCreate stores the authored alpha as the goal for Show, then
 * hides the sprite. Show and Hide act only when the show flag changes, so a second Show for the
 * other side keeps the first colour until Hide has been called.
 */
namespace Game;

/// <summary>Marks a lane in the colour of the side whose base skill acts on it.</summary>
public class QX2ChannelIndictor : Component
{
    private const float fade = 0.5f;

    [Authored] public Color colorPlayer;
    [Authored] public Color colorEnemy;
    public float orignAlpha;
    public bool show;
    private SpriteRenderer sprite = null!;

    protected override void OnCreate()
    {
        sprite = sceneObject.Get<SpriteRenderer>()!;
        orignAlpha = sprite.color.a;
        sprite.color = KestColor.Alpha(sprite.color, 0);
        sprite.enabled = false;
    }

    public void Show(bool isPlayer0)
    {
        if (show) return;
        show = true;
        sprite.enabled = true;
        // Keeping the current alpha lets a Show during a fade-out continue from there without a
        // jump.
        sprite.color = KestColor.Alpha(isPlayer0 ? colorPlayer : colorEnemy, sprite.color.a);
        FadeTo(orignAlpha);
    }

    public void Hide()
    {
        if (!show) return;
        show = false;
        FadeTo(0).OnDone(() => sprite.enabled = false);
    }

    private Tween FadeTo(float alpha)
    {
        // Ends the running fade first, so that two tweens do not write the alpha at once.
        Tweens.Kill(this);
        return Tweens.Value(sprite.color.a, alpha, fade, a => sprite.color = KestColor.Alpha(sprite.color, a)).Id(this);
    }
}
