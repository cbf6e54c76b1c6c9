namespace Game;

/// <summary>Gives particles the colour of their owner; a start colour from a gradient stays as it is.</summary>
public sealed class PSColor : Component, ISetColor
{
    /// <summary>How far the colour is moved to white.</summary>
    [Authored] public float whiteLerpWhenUseFactionColor;

    private ParticleSystem? ps;

    protected override void OnCreate() => ps = sceneObject.Get<ParticleSystem>();

    public void SetColor(Color color)
    {
        if (ps == null || ps.startColor is not { gradient: null } old) return;
        ps.startColor = new StartColor(
            FactionTint.Of(color, whiteLerpWhenUseFactionColor, old.min), FactionTint.Of(color, whiteLerpWhenUseFactionColor, old.max));
    }
}
