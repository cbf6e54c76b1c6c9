/*
 * Watches the chosen difficulty of one chapter and fades the grid's material to the matching pair
 * of colours. OnStep compares it with the one last shown and starts BlendTo, whose tween calls
 * Paint until the fade ends.
 */
namespace Game;

/// <summary>Gives the grid of a chapter the colours of its difficulty.</summary>
public sealed class QXDifficultParticleEffect : Component
{
    private const float changeTime = 1;
    private const string baseColor = "_BaseColor";
    private const string nearColor = "_ProxColor";

    [Authored] public int chapterId = 1;
    [Authored] public Renderer grid = null!;

    /// <summary>The lines, on normal and on hard.</summary>
    [Authored] public Color colorDifficult0, colorDifficult1;

    /// <summary>What lights up on them.</summary>
    [Authored] public Color color1Difficult0, color1Difficult1;

    private Material material = null!;
    /// <summary>
    /// Null until the first fade, so the first step always takes up the chapter's difficulty.
    /// </summary>
    private int? shownDifficulty;
    private bool isRepacing;

    protected override void OnCreate() => material = grid.TakeOwnMaterial();
    /// <summary>
    /// The tween is tagged with this component, and would otherwise go on painting after it is
    /// gone.
    /// </summary>
    protected override void OnDestroy() => Tweens.Kill(this);

    protected override void OnStep()
    {
        var difficulty = QXUtils.GetChosenDifficulty(chapterId);
        // A change made during a fade is not lost: shownDifficulty stays as it was, so the first
        // step after the fade picks it up.
        if (isRepacing || difficulty == shownDifficulty || difficulty is not (0 or 1)) return;
        shownDifficulty = difficulty;
        if (difficulty == 0) BlendTo(colorDifficult0, color1Difficult0);
        else BlendTo(colorDifficult1, color1Difficult1);
    }

    private void BlendTo(Color lines, Color lights)
    {
        // Read once, so that each share is measured from fixed starting colours and not from those
        // just painted.
        var (oldLines, oldLights) = (material.GetColor(baseColor), material.GetColor(nearColor));
        isRepacing = true;
        Tweens.Value(0, 1, changeTime, share => Paint(Color.Lerp(oldLines, lines, share), Color.Lerp(oldLights, lights, share)))
            .Id(this).OnDone(() => isRepacing = false);
    }

    private void Paint(Color lines, Color lights)
    {
        material.SetColor(baseColor, lines);
        material.SetColor(nearColor, lights);
        material.SetColor("_WarpColor", lights);
    }
}
