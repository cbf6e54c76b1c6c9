/*
 * Checks effects that pass through phases: starting, running, fading and being gone. The
 * constructor loads the looks; each test then makes its object from a template text, triggers a
 * phase and lets some time run before it reads scale, brightness, alpha or state. Values are often
 * rounded, so that a frame more or less doesn't matter. Objects that end by themselves are
 * destroyed, and the tests see this as a comparison with null.
 */
namespace ClientTests;

/// <summary>Flames, glows, frames and marks that go through states of their own.</summary>
public class FlourishTests
{
    /// <summary>
    /// The same two sprites serve as lead-in, loop and lead-out, so only the state tells the phases
    /// apart.
    /// </summary>
    private const string frames = "[Model/Effect/Sprite/Core Model/Effect/Sprite/Glow]";

    public FlourishTests() => Looks.Load();

    [Fact]
    public void AFlameUnwindsItsThrustBeforeItGoesDark()
    {
        var flame = Looks.Make<FlameGlowShift>("Flame | MeshRenderer material=Material/Flame | FlameGlowShift");
        (float length, float light) After(float seconds)
        {
            // Time runs before the reading, so the calls build on each other and their order
            // counts.
            Looks.Run(seconds);
            var light = flame.sceneObject.Get<MeshRenderer>()!.material!.GetFloat("_BrightnessFlame");
            return (MathF.Round(flame.sceneObject.localScale.y, 1), MathF.Round(light, 1));
        }
        flame.Idle();
        Assert.Equal((1, 0), After(1));
        flame.Thrust();
        Assert.Equal((3, 0.5f), After(2.1f));
        flame.Shutdown();
        // Nearly two seconds after the shutdown the flame is back to length 1 but still bright;
        // only then does the light go out.
        Assert.Equal((1, 1.2f), After(1.95f));
        Assert.Equal((1, 0), After(0.4f));
    }

    [Fact]
    public void FramesThatAreStoppedWhileTheyLeadInDontLeadOut()
    {
        var effect = Looks.Make<StartStopEffect>(
            $"Jet | SpriteRenderer | StartStopEffect autoPlay startSprites={frames} sprites={frames} stopSprites={frames}");
        // autoPlay has only just begun the lead-in, so stopping goes straight to Stopped.
        effect.StopEffect();
        Assert.Equal(StartStopEffect.State.Stopped, effect.m_State);
        effect.StartEffect();
        // 0.7 seconds outlast the lead-in, so this time stopping has to play the lead-out first.
        Looks.Run(0.7f);
        effect.StopEffect();
        Assert.Equal(StartStopEffect.State.Stoping, effect.m_State);
        Looks.Run(0.7f);
        Assert.Equal(StartStopEffect.State.Stopped, effect.m_State);
    }

    /// <summary>
    /// 0.3 seconds are about 12 frames. A duration of 0 must not leave the object standing, so it
    /// goes almost at once.
    /// </summary>
    [Theory]
    [InlineData(0.3f, 12)]
    [InlineData(0, 0)]
    public void FramesThatPlayOnceTakeTheirObjectWithThem(float seconds, int frameCount)
    {
        var effect = Looks.Make<OneTimeEffect>($"Puff | SpriteRenderer | OneTimeEffect durationTime={seconds} sprites={frames}");
        var lived = 0;
        // The limit of 100 ends the loop if the object never goes, and the range below then fails.
        for (; lived < 100 && effect != null; lived++) Engine.Frame(Looks.frame);
        Assert.InRange(lived - frameCount, 0, 2);
    }

    [Fact]
    public void ALaserStopsGrowingAndLeavesFromBehind()
    {
        var laser = Looks.Make<Laser>("Ray | SpriteRenderer sprite=Model/Effect/Sprite/Core | Laser m_EndlessLen=50");
        Looks.Run(2);
        // Growth stops only after the length has passed 50, so the last step may overshoot a
        // little.
        Assert.InRange(laser.sceneObject.localScale.y, 50, 53);
        laser.End();
        Looks.Run(0.25f);
        // The near end has moved forward while the beam grows shorter, so it leaves from the gun's
        // side and not from the tip.
        Assert.True(laser.sceneObject.localPosition.y > 0 && laser.sceneObject.localScale.y < 30);
        Looks.Run(0.5f);
        Assert.True(laser == null);
    }

    [Fact]
    public void AGatheringLightBeginsAnewWithEachShot()
    {
        var light = Looks.Make<FireGuildingEffect>("Gun | FireGuildingEffect curveAlpha=0:0,1:1 curveScale=0:1,1:2 glow=&Glow core=&Core"
            + "\n Glow | SpriteRenderer\n Core | SpriteRenderer");
        (bool isSeen, float size) After(float seconds, bool fires)
        {
            light.isfire = fires;
            Looks.Run(seconds);
            return (light.core.enabled, MathF.Round(light.sceneObject.localScale.x * 2) / 2);
        }
        // The scale climbs from 1 to 2 within a second. Ceasing fire hides the light but leaves
        // the size; half a second into the next shot it is 1.5, which it could not be had it gone
        // on from 2.
        Assert.Equal([(true, 2), (false, 2), (true, 1.5f)], new[] { After(1, true), After(0.1f, false), After(0.5f, true) });
    }

    [Fact]
    public void ABadgeStaysUprightAboveAShipThatTurns()
    {
        Looks.Make<Camera>("View tag=MainCamera | Camera");
        // As a child the badge would turn with the ship, and its offset of 50 would point
        // sideways; it has to stay 50 above and upright.
        var ship = Looks.Make<SpriteRenderer>("Ship | SpriteRenderer\n Badge | CameraBillboardFollow target=&Ship offset=0,50,0");
        (ship.sceneObject.position, ship.sceneObject.angle) = (new Vector3(10, 0), 90);
        Looks.Run(0.1f);
        var badge = ship.sceneObject.Find("Badge")!;
        Assert.InRange(Vector2.Distance(badge.position, new Vector2(10, 50)) + MathF.Abs(badge.up.x), 0, 0.01f);
    }

    [Fact]
    public void AMarkLightsItsFramesFromTheOutsideIn()
    {
        var unit = TestUnit.Make(0, radius: 40);
        var mark = TargetSelectEffect.FindOrCreateSelectEffect(unit);
        // Asking again for the same unit must give the same mark, or marks would pile up on it.
        Assert.Same(mark, TargetSelectEffect.FindOrCreateSelectEffect(unit));
        var mesh = mark.sceneObject.Get<MeshRenderer>()!.mesh!;
        // Five frames of 32 vertices and 72 indices each.
        Assert.Equal((160, 360, 290), (mesh.vertices.Length, mesh.triangles.Length, mesh.bounds.extents.x));
        mark.Show();
        Looks.Run(0.3f);
        // The first vertex of each frame stands for it. The outermost frame comes last in the
        // mesh; the light has reached the outer two and not yet the inner three.
        Assert.Equal([0, 0, 0, 1, 0.5f], mesh.colors.Chunk(32).Select(frame => MathF.Round(frame[0].a * 2) / 2));
    }

    [Fact]
    public void AShipThatDiesWhileItGlowsComesBackAsItWas()
    {
        var glow = Looks.Make<UnitGlow>(
            "Ship | SpriteRenderer | UnitGlow spriteUnit=&Ship spriteGlow=&Glow glowShow=0:1,1:1\n Glow | SpriteRenderer\n Light1");
        glow.GlowStart(0.1f, 5);
        Looks.Run(0.5f);
        // While it glows, the ship is darkened to 0.4 and its lights are off.
        Assert.Equal((0.4f, false), (MathF.Round(glow.spriteUnit.color.r, 2), glow.sceneObject.Find("Light1")!.activeSelf));
        // Deactivating in the middle of the glow stands for the death. Colour and lights must be
        // restored right then, as no further frame runs for an inactive ship.
        glow.sceneObject.SetActive(false);
        Assert.Equal((1, true), (glow.spriteUnit.color.r, glow.sceneObject.Find("Light1")!.activeSelf));
    }

    /// <summary>
    /// Dust asks for Middle and so appears there and at High; bloom is for High alone.
    /// </summary>
    [Theory]
    [InlineData(DisplayEffectLevel.High, true, true)]
    [InlineData(DisplayEffectLevel.Middle, true, false)]
    [InlineData(DisplayEffectLevel.Low, false, false)]
    public void SwitchesFollowTheDisplayLevel(DisplayEffectLevel level, bool showsDust, bool glows)
    {
        var camera = Looks.Make<Camera>("View | Camera | DisplayEffectLevelPostProcessingSwitch"
            + " | DisplayEffectLevelObjectSwitch target=&Dust levelRequire=Middle\n Dust");
        // Both switches sit on the view and share a base type, so one loop tells them the level.
        foreach (var each in camera.sceneObject.GetAllInChildren<DisplayEffectLevelSwitch>()) each.OnLevelChange(level);
        Assert.Equal((showsDust, glows), (camera.sceneObject.Find("Dust")!.activeSelf, camera.bloom));
    }
}
