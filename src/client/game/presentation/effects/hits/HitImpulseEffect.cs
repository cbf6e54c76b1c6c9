namespace Game;

/// <summary>The glow where an impulse beam strikes.</summary>
public class HitImpulseEffect : TintedEffect
{
    private List<SpriteGlowOnOff> glows = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        glows = sceneObject.GetAllInChildren<SpriteGlowOnOff>();
    }

    public void SetTime(float onDuration, float offDuration)
    {
        foreach (var glow in glows) (glow.onDuration, glow.offDuration) = (onDuration, offDuration);
    }

    public override void Play(string playKey)
    {
        foreach (var glow in glows) glow.Play();
    }

    /// <summary>Fades; the beam keeps the effect for its next strike.</summary>
    public override void Stop()
    {
        foreach (var glow in glows) glow.Stop();
    }
}
