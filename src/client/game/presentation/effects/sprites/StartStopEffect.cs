/*
 * Runs a small state machine over three rows of frames: Stopped, Starting, Doing, Stoping and back
 * to Stopped. StartEffect and StopEffect ask for a change, and OnStep moves on when a lead-in or
 * lead-out has played to its end.
 */
namespace Game;

/// <summary>Frames that lead in, repeat for as long as they are wanted, and lead out.</summary>
public class StartStopEffect : Component
{
    private const string start = "start", doing = "doing", stop = "stop";

    [Authored] public bool autoPlay;
    [Authored] public float startDurationTime = 0.5f, durationTime = 0.5f, stopDurationTime = 0.5f;
    [Authored] public List<Sprite> startSprites = [], sprites = [], stopSprites = [];

    private readonly AnimPlayer m_Player = new();
    private SpriteRenderer m_Renderer = null!;

    /// <summary>Which of its rows of frames it shows.</summary>
    public enum State { Starting, Stoping, Doing, Stopped }

    public State m_State { get; private set; } = State.Stopped;

    protected override void OnCreate()
    {
        m_Player.Add(start, [.. startSprites], startDurationTime, TransparentRamp.None);
        m_Player.Add(doing, [.. sprites], durationTime, TransparentRamp.None);
        m_Player.Add(stop, [.. stopSprites], stopDurationTime, TransparentRamp.None);
        m_Renderer = sceneObject.Get<SpriteRenderer>()!;
        // Has to come last, since starting plays a row that must have been added before.
        if (autoPlay) StartEffect();
    }

    public virtual void StartEffect()
    {
        // A start during the lead-out goes straight back to the loop without a new lead-in; while
        // Starting or Doing it changes nothing.
        if (m_State == State.Stopped) Enter(State.Starting, start);
        else if (m_State == State.Stoping) Enter(State.Doing, doing);
    }

    public virtual void StopEffect()
    {
        if (m_State == State.Doing) Enter(State.Stoping, stop);
        // A stop during the lead-in ends at once, without a lead-out. After the line above the
        // state is Stoping, so that case returns here.
        if (m_State != State.Starting) return;
        m_Player.StopAll();
        m_State = State.Stopped;
    }

    private void Enter(State state, string anim)
    {
        m_State = state;
        m_Player.Play(anim, state == State.Doing ? -1 : 1, showLast: false, loopInterval: 0);
    }

    protected override void OnStep()
    {
        if (m_State == State.Stoping && !m_Player.isPlaying(stop)) m_State = State.Stopped;
        // Done before the update, so the loop takes over in the same step in which the lead-in is
        // found to be over.
        if (m_State == State.Starting && !m_Player.isPlaying(start)) Enter(State.Doing, doing);
        m_Player.OnUpdate(m_Renderer);
    }
}
