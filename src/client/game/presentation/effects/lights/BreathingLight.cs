namespace Game;

/// <summary>Base of the small lights on hulls, whose strength rises and falls without end, each in its own rhythm.</summary>
public abstract class BreathingLight : Effect
{
    /// <summary>Seconds in which it rises.</summary>
    private float duration;

    private float m_Timer;

    protected override void OnCreate() => duration = DrawDuration();

    /// <summary>Some lights are slow and some quick, so that neighbours differ.</summary>
    protected abstract float DrawDuration();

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
        Shine(Wave.Triangle(m_Timer, duration));
    }

    /// <summary>Shows a strength from 0 to 1.</summary>
    protected abstract void Shine(float strength);
}
