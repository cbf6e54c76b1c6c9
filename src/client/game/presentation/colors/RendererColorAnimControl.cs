/*
 * Fades one component of its object, whatever its kind, by tweening an alpha. OnCreate chooses the
 * target and stores its first colour and alpha, and MC_Fade works from these, so creation must
 * come first. The private color property hides the differences between lights, coloured components
 * and plain renderers, so the tween needs to know only an alpha.
 */
namespace Game;

/// <summary>Fades whatever its object shows against the alpha that it began with, so that scripts can fade a tree by one message.</summary>
public sealed class RendererColorAnimControl : Component
{
    public enum TargetType { Unset = 0, CanvasGroup = 2, Image = 3, Light = 4, Renderer = 6, SpriteRenderer = 7, Text = 10 }

    /// <summary>A fade; its values are fractions of the first alpha.</summary>
    public sealed class Param
    {
        /// <summary>Below 0 it begins at the present alpha.</summary>
        public float startValueFloat = -1;

        public float endValueFloat;
        public float duration;
        public bool timeIgnore;
        public Action? onComplete;
    }

    public Component? target;
    public TargetType targetType;

    /// <summary>Free for scripts.</summary>
    public Tween tween;

    public Color orignColor;

    /// <summary>For a light, its intensity.</summary>
    public float orignAlpha;

    /// <summary>The renderer has no colour that could fade.</summary>
    public bool error;

    private Color color
    {
        // A light's intensity stands in for its alpha here. The setter writes back the intensity
        // alone, so a fade leaves the light's hue as it is.
        get => target switch
        {
            Light light => light.color.WithAlpha(light.intensity),
            IColored colored => colored.color,
            _ => ((Renderer)target!).material!.color,
        };
        set
        {
            if (target is Light light) light.intensity = value.a;
            else if (target is IColored colored) colored.color = value;
            else if (target != null) ((Renderer)target).material!.color = value;
        }
    }

    public static void CreateChildrenRendererColorAnimControl(SceneObject root)
    {
        // "And" binds tighter than "or", so the exclusion of Canvas applies to the Renderer test
        // only. GetOrAdd keeps an object with several matching parts to one control.
        foreach (var part in root.GetAllInChildren<Component>())
            if (part is Renderer and not Canvas or Image or Text or CanvasGroup) part.sceneObject.GetOrAdd<RendererColorAnimControl>();
    }

    protected override void OnCreate()
    {
        (target, targetType) = FindTarget();
        if (target is Renderer renderer && targetType == TargetType.Renderer)
        {
            error = renderer.material is { shader.usesColor: false };
            // The setter changes the material's colour in place, so a plain renderer takes its own
            // material before the first fade.
            if (!error && target is not IColored) renderer.TakeOwnMaterial();
        }
        if (target == null || error) return;
        // The color property would put the intensity into a light's alpha, so its colour is read
        // directly.
        orignColor = target is Light light ? light.color : color;
        orignAlpha = color.a;
    }

    private (Component?, TargetType) FindTarget()
    {
        // The first match wins: an object with a sprite and a light fades the sprite only. Lights
        // are passed over in the renderer search, and get their turn below under their own type.
        if (sceneObject.Get<SpriteRenderer>() is { } sprite) return (sprite, TargetType.SpriteRenderer);
        var other = sceneObject.components.FirstOrDefault(part => part is Renderer and not (Light or Canvas));
        if (other != null) return (other, TargetType.Renderer);
        if (sceneObject.Get<Image>() is { } image) return (image, TargetType.Image);
        if (sceneObject.Get<Text>() is { } text) return (text, TargetType.Text);
        if (sceneObject.Get<Light>() is { } light) return (light, TargetType.Light);
        return sceneObject.Get<CanvasGroup>() is { } group ? (group, TargetType.CanvasGroup) : (null, TargetType.Unset);
    }

    /// <summary>
    /// Both ends are scaled by orignAlpha: with 0.8 at first, an endValueFloat of 0.5 ends at 0.4.
    /// Without a usable target it returns at once and onComplete isn't called.
    /// </summary>
    public void MC_Fade(Param p)
    {
        if (error || target == null) return;
        if (p.startValueFloat >= 0) SetAlpha(this, p.startValueFloat * orignAlpha);
        var animators = sceneObject.components.OfType<Animator>().ToList();
        // An animator that writes the same colour would overrule the tween, so those of this
        // object rest until it is done. They restart before onComplete runs.
        animators.ForEach(animator => animator.Pause());
        var fade = Tweens.To(this, control => control.color.a, SetAlpha, p.endValueFloat * orignAlpha, p.duration);
        fade.Unscaled(p.timeIgnore).OnDone(() =>
        {
            animators.ForEach(animator => animator.Restart());
            p.onComplete?.Invoke();
        });
    }

    private static void SetAlpha(RendererColorAnimControl control, float alpha) => control.color = control.color.WithAlpha(alpha);
}
