/*
 * Passes play, stop and duration on to the SpriteAnim of its object, which has to be there because
 * it is used without a check.
 */
namespace Game;

/// <summary>Plays the frames on its object once, as fast as the action needs them.</summary>
public sealed class SpriteAnimEffect : TintedEffect
{
    private SpriteAnim _spriteAnim = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        _spriteAnim = sceneObject.Get<SpriteAnim>()!;
    }

    public override void SetDuration(float referenceDuration, float requireDuration)
    {
        base.SetDuration(referenceDuration, requireDuration);
        if (GetPlayDuration() > 0) _spriteAnim.SetDuration(actionRequireDuration);
    }

    public override void Play(string playKey) => _spriteAnim.PlayAnim(1);
    public override void Stop() => _spriteAnim.StopAnim();
    /// <summary>
    /// The time of the action goes first: 0.4 required and 1 of its own gives 0.4, while 0 required
    /// gives 1.
    /// </summary>
    public override float GetPlayDuration() => actionRequireDuration > 0 ? actionRequireDuration : effectPlayDurationTime;
}
