namespace Game;

/// <summary>A light whose strength swings, each one in a rhythm of its own.</summary>
public class SpriteLightShine : SpriteGlow
{
    private const int framesBetween = 3;

    [Authored] public float startAlpha = 0.75f;
    [Authored] public float endAlpha = 0.25f;
    [Authored] public float duration = 1;

    /// <summary>Part of the lights flicker quickly.</summary>
    [Authored] public bool durationDiff;

    [Authored] public int durationCounterAdd;

    protected float timeDiff;

    protected override void OnCreate()
    {
        base.OnCreate();
        var isQuick = (Time.frame + durationCounterAdd) % 2 != 1;
        if (!durationDiff) duration *= LookRandom.Range(0.8f, 1.2f);
        else if (isQuick) duration *= LookRandom.Range(0.3f, 0.5f);
        else duration *= LookRandom.Range(1, 1.2f);
        timeDiff = durationDiff ? 0 : LookRandom.Range(0, duration);
        if (duration <= 0) SetAlpha(startAlpha);
    }

    protected override void OnEnable() => Shine();

    protected override void OnStep()
    {
        if (Time.frame % framesBetween == 0) Shine();
    }

    public override void SetColor(Color color)
    {
        base.SetColor(color);
        if (duration <= 0) SetAlpha(startAlpha);
    }

    private void Shine()
    {
        if (duration > 0) glow.color = _color.WithAlpha(AlphaAt(Time.now, duration));
    }

    /// <summary>Swings from the start to the end in one duration, and back in the next.</summary>
    protected float AlphaAt(float time, float duration) => float.Lerp(startAlpha, endAlpha, Wave.Triangle(time + timeDiff, duration));
}
