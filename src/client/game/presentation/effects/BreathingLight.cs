namespace Game;

/// <summary>Base of the small lights on hulls, whose strength rises and falls without end, each in its own rhythm.</summary>
public abstract class BreathingLight : Effect
{
    private static int counter;

    /// <summary>Seconds in which it rises.</summary>
    private float duration;

    private float m_Timer;

    /// <summary>For every second light, so that neighbours differ, and for those between.</summary>
    protected abstract ((float, float) slow, (float, float) quick) rhythms { get; }

    protected override void OnCreate()
    {
        var (shortest, longest) = counter++ % 2 == 1 ? rhythms.slow : rhythms.quick;
        duration = EngineRandom.Range(shortest, longest);
    }

    public override void Init(Color color, Model? model)
    {
        mainColor = color;
        Play("");
    }

    public override void Play(string playKey)
    {
        m_Timer = 0;
        Shine(0);
    }

    protected override void OnStep()
    {
        if (KestGlobal.pause) return;
        m_Timer = (m_Timer + Time.step) % (2 * duration);
        Shine(1 - MathF.Abs(m_Timer / duration - 1));
    }

    /// <summary>Shows a strength from 0 to 1.</summary>
    protected abstract void Shine(float strength);

    protected static float Mix(float from, float to, float part) => from + (to - from) * part;
}
