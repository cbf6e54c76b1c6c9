namespace Game;

/// <summary>One bar, whose length glides to the share that is left of a value.</summary>
public sealed class HpGauge(SpriteRenderer bar)
{
    private readonly float fullScale = bar.sceneObject.localScale.x;
    private readonly KestGradientNumber shown = new(1, 0.75f, 0.5f);
    private float last = 1;

    /// <summary>How much longer it is than its template.</summary>
    public float stretch = 1;

    public SceneObject sceneObject => bar.sceneObject;

    /// <summary>Returns by how much the share has changed since the last frame.</summary>
    public float Show(float share, Color color)
    {
        shown.Set(share, -1);
        SetLength(shown.curValue);
        shown.Update(Time.step);
        Tint(bar, color);
        var change = MathF.Abs(share - last);
        last = share;
        return change;
    }

    public void Empty() => SetLength(0);

    public void Reset()
    {
        last = 1;
        shown.Init(last);
    }

    private void SetLength(float share) => sceneObject.localScale = new Vector3(share * fullScale * stretch, sceneObject.localScale.y, 1);

    /// <summary>Keeps the alpha, with which the whole bar comes and goes.</summary>
    public static void Tint(SpriteRenderer? renderer, Color color)
    {
        if (renderer != null) renderer.color = color.WithAlpha(renderer.color.a);
    }
}
