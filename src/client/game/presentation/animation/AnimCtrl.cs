/*
 * Plays a list of sprites on the object's own renderer by driving one Anim from the component's
 * steps. OnStart copies the settings into it; before that its duration is zero and PlayAnim has no
 * effect.
 */
namespace Game;

/// <summary>Sprite frames on a bullet or an effect.</summary>
public sealed class AnimCtrl : Component
{
    [Authored] public float durationTime = 0.5f;
    [Authored] public bool autoPlay;
    [Authored] public List<Sprite> sprites = [];
    [Authored] public TransparentRamp transparentRamp;

    private readonly Anim anim = new();
    private SpriteRenderer m_Renderer = null!;

    protected override void OnStart()
    {
        anim.Init([.. sprites], durationTime, transparentRamp);
        m_Renderer = sceneObject.GetOrAdd<SpriteRenderer>();
        // Zero times means without end.
        if (autoPlay) PlayAnim(0);
    }

    protected override void OnStep() => anim.OnUpdate(m_Renderer);

    public void PlayAnim(int loopTimes) => anim.Play(loopTimes, showLast: false, loopInterval: 0);
    public void StopAnim() => anim.Stop();
    public bool IsPlay() => anim.isPlay;
}
