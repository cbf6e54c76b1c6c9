/*
 * Plays the clips of a small gun template frame by frame and checks where its barrel stands, how
 * opaque it is and which clip is playing. The constructor makes a fresh copy for each case, and
 * Run moves the engine's clock on.
 */
namespace EngineTests;

public class AnimatorTests
{
    /// <summary>
    /// Key times are shares of the clip: Glow lasts 2 seconds, so its alpha reaches 0 after 1
    /// second. Recoil gives no length and is expected to last 1 second.
    /// </summary>
    private const string gun = """
        Gun | Animator idle=Glow clips=[
            {name=Glow seconds=2 loop tracks=[{target=&Barrel alpha=0:1,0.5:0,1:1}]}
            {name=Recoil tracks=[{target=&Barrel y=0:0,0.5:-10,1:0}]}]
            Barrel at=3,0 | SpriteRenderer
        """;

    private readonly Animator animator;
    private readonly SceneObject barrel;

    public AnimatorTests()
    {
        Engine.Restart();
        Assets.Open(new TextSource(("Gun.template", gun)));
        animator = SceneObject.Instantiate(Assets.Load<SceneObject>("Gun")!).Get<Animator>()!;
        barrel = animator.sceneObject.Find("Barrel")!;
    }

    private static void Run(float seconds)
    {
        // A sixteenth is exact in binary, so the steps add up without rounding and positions can
        // be compared exactly; half a second is 8 frames.
        for (var i = 0; i < seconds * 16; i++) Engine.Frame(1 / 16f);
    }

    [Fact]
    public void ATriggerPlaysOnceOnTheCopyAndThenItIdles()
    {
        animator.SetTrigger("Recoil");
        // A name without a clip must neither throw nor disturb the running Recoil.
        animator.SetTrigger("Unknown");
        Run(0.5f);
        Assert.Equal(new Vector3(3, -10), barrel.localPosition);
        // Recoil's second half takes 0.5 seconds, and the remaining second brings Glow to its
        // middle, alpha 0.
        Run(1.5f);
        Assert.Equal((new Vector3(3, 0), "Glow", 0), (barrel.localPosition, animator.playing, barrel.Get<SpriteRenderer>()!.color.a));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AHeldOneGoesRoundUntilItIsLetGoOrSwitchedOff(bool switchOff)
    {
        animator.SetBool("Recoil", true);
        // Two full rounds and a half, which is the lowest point again.
        Run(2.5f);
        Assert.Equal(-10, barrel.localPosition.y);
        if (switchOff) animator.sceneObject.SetActive(false);
        else animator.SetBool("Recoil", false);
        animator.sceneObject.SetActive(true);
        // No frame has run since, so the barrel must return at once. After switching off, the held
        // state must be forgotten too, as nobody cleared it.
        Assert.Equal((0, "Glow"), (barrel.localPosition.y, animator.playing));
    }

    [Theory]
    [InlineData(0.5f, 1, false, -10)]
    [InlineData(0, 1, false, -5)]
    [InlineData(1, 0, false, -5)]
    [InlineData(0.5f, 0, true, -10)]
    public void ItKeepsItsOwnPace(float speed, float timeScale, bool unscaled, float y)
    {
        animator.speed = speed;
        Time.scale = timeScale;
        animator.unscaled = unscaled;
        // Starts at -5. Half a second at speed 0.5 adds 0.25 and reaches -10; with no speed or no
        // scaled time it stays at -5.
        animator.Play("Recoil", from: 0.25f);
        Run(0.5f);
        Assert.Equal(y, barrel.localPosition.y);
    }
}
