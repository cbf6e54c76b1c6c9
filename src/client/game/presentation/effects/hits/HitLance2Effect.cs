namespace Game;

/// <summary>The glow where a lance strikes, which pulses as long as the beam lasts.</summary>
public class HitLance2Effect : HitImpulseEffect
{
    private List<SpriteGlowOnOffLoop> loops = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        loops = sceneObject.GetAllInChildren<SpriteGlowOnOffLoop>();
    }

    public void SetTime(float onDuration, float offDuration, float loopDuration)
    {
        SetTime(onDuration, offDuration);
        foreach (var glow in loops) glow.loopDuration = loopDuration;
    }
}
