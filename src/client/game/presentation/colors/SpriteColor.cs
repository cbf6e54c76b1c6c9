/*
 * Tints a sprite through FactionTint, which keeps the sprite's present alpha, and leaves the
 * result in _color for subclasses. SetColor changes nothing without a sprite or with
 * useFactionColor off. Hide and Show switch only the renderer, so the colour outlasts them.
 */
namespace Game;

/// <summary>Colours its sprite like the side that it belongs to.</summary>
public class SpriteColor : Component, ISetColor
{
    [Authored] public bool useFactionColor = true;
    [Authored] public float whiteLerpWhenUseFactionColor;

    protected SpriteRenderer? _renderer;
    protected Color _color;

    protected override void OnCreate() => _renderer = sceneObject.Get<SpriteRenderer>();

    public virtual void SetColor(Color color)
    {
        if (!useFactionColor || _renderer == null) return;
        _color = FactionTint.Of(color, whiteLerpWhenUseFactionColor, _renderer.color);
        _renderer.color = _color;
    }

    public virtual void Hide()
    {
        if (_renderer != null) _renderer.enabled = false;
    }

    public virtual void Show()
    {
        if (_renderer != null) _renderer.enabled = true;
    }
}
