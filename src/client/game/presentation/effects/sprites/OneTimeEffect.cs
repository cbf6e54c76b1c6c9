/*
 * Hands its frames to an Anim for a single run and removes the whole object, not just this
 * component, once the run is over.
 */
namespace Game;

/// <summary>Plays its frames once and then destroys its object.</summary>
public sealed class OneTimeEffect : Component
{
    [Authored] public float durationTime = 0.5f;
    [Authored] public List<Sprite> sprites = [];
    [Authored] public TransparentRamp transparentRamp;

    private readonly Anim anim = new();
    private SpriteRenderer m_Renderer = null!;

    protected override void OnStart()
    {
        m_Renderer = sceneObject.Get<SpriteRenderer>()!;
        // The frames are copied here, so later changes to the list don't reach the running
        // animation.
        anim.Init([.. sprites], durationTime, transparentRamp);
        anim.Play(1, showLast: false, loopInterval: 0);
    }

    protected override void OnStep()
    {
        anim.OnUpdate(m_Renderer);
        if (!anim.isPlay) Destroy(sceneObject);
    }
}
