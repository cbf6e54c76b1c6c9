/*
 * Counts the particles that a system shows after a given time, for rates, bursts, delays, stopping
 * and reuse. SeenAfter runs frames of 1/16 second, so a rate of 16 gives one particle for each
 * frame and the expected counts can be worked out by hand.
 */
namespace EngineTests;

public class ParticleTests
{
    private readonly ParticleSystem sparks;

    public ParticleTests()
    {
        Engine.Restart();
        new SceneObject("Camera").Add<Camera>();
        sparks = Make(null);
    }

    private static ParticleSystem Make(SceneObject? parent)
    {
        var made = new SceneObject("Sparks", parent).Add<ParticleSystem>();
        made.sprite = new Sprite(Texture.white);
        made.rate = 16;
        made.duration = 1;
        // Without speed the particles stay in view, and those out of view would not be counted.
        made.speed = 0;
        return made;
    }

    /// <summary>How many particles are seen after some time.</summary>
    private static int SeenAfter(float seconds)
    {
        // 1/16 has an exact binary form, so the steps add up without error: 2.5 seconds are 40
        // frames.
        for (var i = 0; i < seconds * 16; i++) Engine.Frame(1 / 16f);
        Drawing.BuildFrame();
        return Drawing.lastFrame.vertexCount / 4;
    }

    /// <summary>
    /// At 16 a second, 2.5 seconds give 40; one round without loop gives 16, a delay of 2 leaves 8,
    /// and double pace gives 80. The bursts bring 5 at 0, 1 and 2 and 2 at 0.75 and 1.75, so 19. A
    /// rate of 4000 meets the limit of 1000.
    /// </summary>
    [Theory]
    [InlineData(16, "", true, 0, 1, 40)]
    [InlineData(16, "", false, 0, 1, 16)]
    [InlineData(16, "", true, 2, 1, 8)]
    [InlineData(16, "", true, 0, 2, 80)]
    [InlineData(0, "0:5,0.75:2", true, 0, 1, 19)]
    [InlineData(4000, "", true, 0, 1, 1000)]
    public void TheyComeAsTheTemplateSays(float rate, string bursts, bool loop, float delay, float pace, int count)
    {
        sparks.rate = rate;
        sparks.bursts = bursts;
        sparks.loop = loop;
        sparks.delay = delay;
        sparks.simulationSpeed = pace;
        sparks.life = 100;
        sparks.Play();
        Assert.Equal(count, SeenAfter(2.5f));
    }

    [Fact]
    public void AStoppedTreeLivesUntilItsLastParticleHasGone()
    {
        Make(sparks.sceneObject).life = 3;
        SeenAfter(0.5f);
        sparks.Stop();
        // After 2 seconds only the child's 8 particles with a life of 3 are left, and they keep
        // the parent alive.
        Assert.Equal((8, true), (SeenAfter(2), sparks.isAlive));
        Assert.Equal((0, false), (SeenAfter(1), sparks.isAlive));
    }

    [Fact]
    public void OneFromAPoolBeginsAnew()
    {
        SeenAfter(0.5f);
        sparks.sceneObject.SetActive(false);
        sparks.sceneObject.SetActive(true);
        // Only the 4 of the new quarter second are seen; the 8 from before are gone.
        Assert.Equal(4, SeenAfter(0.25f));
    }
}
