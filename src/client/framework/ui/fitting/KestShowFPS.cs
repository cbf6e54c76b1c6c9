/*
 * Counts its own steps over half-second periods of unscaled time, so that pausing or slowing the
 * game doesn't distort the rate.
 */
namespace Game;

/// <summary>Shows how many frames were drawn in a second.</summary>
public class KestShowFPS : Component
{
    private const float fpsMeasurePeriod = 0.5f;

    [Authored] public Text? text;

    private int m_FpsAccumulator;
    private float m_FpsNextPeriod;
    private int m_CurrentFps;

    protected override void OnStart() => m_FpsNextPeriod = Time.unscaledNow + fpsMeasurePeriod;

    protected override void OnStep()
    {
        m_FpsAccumulator++;
        if (Time.unscaledNow <= m_FpsNextPeriod) return;
        // 31 steps in a period give 31 / 0.5 = 62.
        m_CurrentFps = Numbers.Truncate(m_FpsAccumulator / fpsMeasurePeriod);
        m_FpsAccumulator = 0;
        // Counting on from the planned end keeps late frames from shifting later periods.
        m_FpsNextPeriod += fpsMeasurePeriod;
        if (text != null) text.text = TextOf(m_CurrentFps);
    }

    protected virtual string TextOf(int fps) => $"FPS: {fps}";
}
