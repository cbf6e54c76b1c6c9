namespace Game;

/// <summary>Arrows that fade in one after another; then all but the first fade out, and it begins again.</summary>
public sealed class ArrowAnim : Component
{
    [Authored] public Image[] imageArrows = [];
    [Authored] public float loopDuration = 1;

    /// <summary>The round runs on real time; the fades never do.</summary>
    [Authored] public bool isTimeIgnore;

    private float timer;
    private bool hasLooped;

    protected override void OnCreate()
    {
        foreach (var arrow in imageArrows) arrow.color = Color.white.WithAlpha(0);
    }

    protected override void OnStep()
    {
        timer += isTimeIgnore ? Time.unscaledStep : Time.step;
        if (timer > loopDuration)
        {
            timer = 0;
            hasLooped = true;
        }
        var slot = loopDuration / imageArrows.Length;
        var current = (int)(timer / slot);
        for (var i = 0; i < imageArrows.Length; i++)
            if (i == current) Brighten(imageArrows[i], Time.step / slot);
            else if (current == 0 && hasLooped) Brighten(imageArrows[i], -Time.step / slot);
    }

    private static void Brighten(Image arrow, float by) => arrow.color = Color.white.WithAlpha(Math.Clamp(arrow.color.a + by, 0, 1));
}
