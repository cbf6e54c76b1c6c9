namespace Game;

/// <summary>Gives a trail the colour of its owner, and lets it begin anew with each use.</summary>
public sealed class TrailColor : Component, ISetColor
{
    /// <summary>How far the colour is moved to white.</summary>
    [Authored] public float whiteLerpWhenUseFactionColor = 0.3f;

    private TrailRenderer? _renderer;

    protected override void OnCreate() => _renderer = sceneObject.Get<TrailRenderer>();

    protected override void OnEnable()
    {
        if (_renderer != null) _renderer.Clear();
    }

    public void SetColor(Color color)
    {
        if (_renderer == null) return;
        _renderer.enabled = true;
        _renderer.startColor = FactionTint.Of(color, whiteLerpWhenUseFactionColor, _renderer.startColor);
        _renderer.endColor = FactionTint.Of(color, whiteLerpWhenUseFactionColor, _renderer.endColor);
    }
}
