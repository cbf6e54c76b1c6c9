/*
 * Checks how long effects last, how they look and whether they return to their pool. Load
 * registers a template called Test for the human style, and Show then asks EffectManager for it,
 * so Load has to come first. The cases are short template texts, and the tests step the engine to
 * a chosen moment before they read isFree, colour or scale. The shield and frame tests do without
 * the manager and drive their components directly. AssertSwings samples a sprite's alpha to find
 * the range it moves in.
 */
namespace ClientTests;

public class EffectTests
{
    /// <summary>
    /// Begins with arguments, so it must follow a component's name directly; &amp;Core and
    /// &amp;Glow point to the children declared after it.
    /// </summary>
    private const string twoSprites = "core=&Core glow=&Glow\n Core | SpriteRenderer\n Glow | SpriteRenderer";
    /// <summary>
    /// Lights up and goes out within 0.02 seconds, so the length of the effect that uses it is not
    /// set by the glow.
    /// </summary>
    private const string glowing = "| SpriteRenderer | SpriteGlowOneTime onAlpha=1 onDuration=0.01 offDuration=0.01";
    /// <summary>
    /// Three particles at once that live 0.3 seconds. It ends among the arguments of
    /// ParticleSystem, so a case can append one, as loop does below.
    /// </summary>
    private const string burst = "| ParticleSystem loop=false duration=0.05 rate=0 bursts=0:3 life=0.3";

    private static void Load(string components) => Looks.Load(
        ("Data/Define/EffectStyle/basic_human.xml", """<Style><Test value="Effect/Test"/></Style>"""),
        ("Model/Effect/Test.template", $"Test {components}"));

    private static Effect Show(Color color) => EffectManager.CreateEffect("Test", "", Style.Human, default, null, color, null)!;

    /// <summary>
    /// An effect with several players lasts as long as the slowest: in the glide case A is done at
    /// 0.2 and B at 0.2 + 0.3 = 0.5. The last column tells whether the effect stands still while
    /// the game is paused.
    /// </summary>
    [Theory]
    [InlineData("| SpriteRenderer | HitEffect", 0.5f, true)]
    [InlineData($"| HitEffect2 {twoSprites}", 0.5f, true)]
    [InlineData($"| HitEffectNE {twoSprites}", 0.5f, true)]
    [InlineData($"| Hit2Effect core=&Core glow=&Glow\n Core {glowing}\n Glow {glowing}", 0.1f, true)]
    [InlineData("| SpriteRenderer | ExplodeEffect effectDuration=0.4", 0.4f, false)]
    [InlineData("| GlideEffect\n A | SpriteRenderer | GlidePlayer type=Scale value=2 time=0.2\n" +
        " B | SpriteRenderer | GlidePlayer type=Alpha time=0.3 delay=0.2", 0.5f, false)]
    [InlineData($"{burst} | HitPS2EffectOneOff", 0.4f, false)]
    [InlineData($"{burst} | OneTimePS2Effect", 0.4f, false)]
    [InlineData($"{burst} loop | OneTimePSEffect", 0.33f, false)]
    public void AnEffectThatIsShownOnceGoesBackToThePoolEachTime(string components, float seconds, bool waitsInPause)
    {
        Load(components);
        var effect = Show(Looks.side);
        // Looks 0.1 seconds before the expected end and again 0.1 after it, which pins the length
        // from both sides.
        Looks.Run(seconds - 0.1f);
        Assert.False(effect.isFree);
        Looks.Run(0.2f);
        Assert.True(effect.isFree);

        // Getting the same object back proves that it came from the pool and was not made anew.
        Assert.Same(effect, Show(Looks.side));
        KestGlobal.pause = true;
        // One second is longer than the effects in the table last, so one that is still in use has
        // really waited.
        Looks.Run(1);
        Assert.Equal(waitsInPause, !effect.isFree);
    }

    [Fact]
    public void AFlashFromThePoolLooksLikeANewOne()
    {
        Load("scale=2 | SpriteRenderer | HitEffect sprites=[GUI/CommonIcon/None]");
        // The first round sees a new flash, the second the same one from the pool. Were scale or
        // colour not reset, the second would begin small and faint.
        for (var use = 0; use < 2; use++)
        {
            var flash = Show(Looks.side).sceneObject;
            var sprite = flash.Get<SpriteRenderer>()!;
            Assert.Equal((2, Looks.side), (flash.localScale.x, sprite.color));
            // Half of the flash's 0.5 seconds; the 0.4 that follow take it past its end and back
            // to the pool.
            Looks.Run(0.25f);
            Assert.NotNull(sprite.sprite);
            Assert.Equal(1.2f, flash.localScale.x, 0.1f);
            Assert.Equal(0.6f, sprite.color.a, 0.05f);
            Looks.Run(0.4f);
        }
    }

    /// <summary>
    /// The number is the green and blue that remain: 0 is the pure colour of the side, 1 leaves the
    /// particles white, and a whiteLerp of 0.5 lands halfway.
    /// </summary>
    [Theory]
    [InlineData("| PSEffect", 0)]
    [InlineData("| PSOneTimeEffect", 1)]
    [InlineData("| OneTimePSEffect useTeamColor=false", 1)]
    [InlineData("| PSColor | OneTimePS2Effect useFactionColor=false", 1)]
    [InlineData("| PSColor whiteLerpWhenUseFactionColor=0.5 | PS2EffectLoop", 0.5f)]
    public void ParticlesTakeTheColourOfTheSideAndKeepTheirAlpha(string components, float white)
    {
        Load($"| ParticleSystem startColor=#FFFFFF33 {components}");
        // The alpha comes from the template and not from the side: hex 33 is 51 of 255, or 0.2.
        Assert.Equal(new Color(1, white, white, 0.2f), Show(Looks.side).sceneObject.Get<ParticleSystem>()!.startColor.min);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(3, 1)]
    public void OnlyLargeExplosionsShakeTheCamera(int level, int shakes)
    {
        Load($"{burst} | ExplodePS2Effect shakeLevel={level}");
        // The camera must exist before the explosion is shown, since its list is where the shake
        // is counted.
        var camera = new SceneObject("camera").Add<BattleCamera>();
        Show(default);
        Assert.Equal(shakes, camera.shakes.Count);
    }

    [Theory]
    [InlineData("| SpriteRenderer | HitLinkEffect", 0.8f, 1)]
    [InlineData("| SpriteRenderer | SpriteGlowOnOff onAlpha=0.5 onDuration=0.2 | HitImpulseEffect", 0.5f, 0.5f)]
    [InlineData("| SpriteRenderer | SpriteGlowOnOffLoop onAlpha=0.5 loopAlphaMax=0.9 onDuration=0.2 loopDuration=0.3 | HitLance2Effect",
        0.5f, 0.9f)]
    public void TheLightOfABeamStaysWithItAndShinesWhileItStrikes(string components, float least, float most)
    {
        Load(components);
        var effect = Show(Looks.side);
        var sprite = effect.sceneObject.Get<SpriteRenderer>()!;
        // Being shown is not enough for a beam's light: it stays dark until Play.
        Assert.False(sprite.enabled);
        effect.Play("");
        // Passes the 0.2 seconds of lighting up, so that the samples hold only the steady light.
        Looks.Run(0.4f);
        AssertSwings(sprite, least, most);
        effect.Stop();
        Looks.Run(0.3f);
        // Stop darkens the light but doesn't free the effect, as it belongs to a beam that may
        // strike again.
        Assert.Equal((false, false), (sprite.enabled, effect.isFree));
    }

    [Theory]
    [InlineData($"| LightEffect {twoSprites}", 0.225f, 0.75f)]
    [InlineData("| SpriteRenderer | LightBlinkEffect", 0.2f, 1)]
    [InlineData($"| LightShineEffect shine=&Shine {twoSprites}\n Shine | SpriteRenderer", 0.3f, 0.75f)]
    [InlineData("| Light2Effect\n Core | SpriteRenderer | SpriteLightShine", 0.25f, 0.75f)]
    [InlineData("| Light2Effect\n Core | SpriteRenderer | SpriteGlowLoop startAlpha=0.1 endAlpha=0.6 duration=1", 0.1f, 0.6f)]
    [InlineData("| SpriteRenderer color=#FFFFFF66 | HaloEffect", 0.4f, 0.4f)]
    public void LightsBreatheInTheColourOfTheirSide(string components, float least, float most)
    {
        Load(components);
        var sprite = Show(Looks.side).sceneObject.GetInChildren<SpriteRenderer>()!;
        AssertSwings(sprite, least, most);
        // An untinted sprite would have a green of 1, so a low one shows that the side's colour
        // was applied.
        Assert.InRange(sprite.color.g, 0, 0.5f);
    }

    [Fact]
    public void AShieldBreathesAndFlashesWhereItIsHit()
    {
        Looks.Load();
        var surface = Looks.Make<ShieldOnEffect>("Surface | SpriteRenderer | ShieldOnEffect");
        // The surface breathes between half of this scale and all of it, 0.33 to 0.66.
        surface.alphaScale = 0.66f;
        surface.SetColor(Looks.side);
        AssertSwings(surface.sceneObject.Get<SpriteRenderer>()!, 0.33f, 0.66f);

        var shine = Looks.Make<ShieldShineEffect>("Shine | SpriteRenderer | ShieldShineEffect");
        var flash = shine.sceneObject.Get<SpriteRenderer>()!;
        shine.SetColor(Looks.side);
        // The argument is the angle at which the shield was hit; the flash turns there and starts
        // in full colour.
        shine.Play(60);
        Assert.Equal((Looks.side, 60), (flash.color, shine.sceneObject.localAngle));
        Looks.Run(0.4f);
        Assert.Equal(0.5f, flash.color.a, 0.07f);
        Looks.Run(0.5f);
        Assert.False(flash.enabled);
    }

    /// <summary>
    /// Each character is one look every half second, and a dash means no sprite. Two loops show 0 1
    /// twice and then nothing, showLast holds the final frame, a pause leaves a gap after each
    /// loop, and 0 loops go on without end.
    /// </summary>
    [Theory]
    [InlineData(2, false, 0, "0 1 0 1 - - -")]
    [InlineData(1, true, 0, "0 1 1 1 1 1 1")]
    [InlineData(2, false, 0.5f, "0 1 - 0 1 - -")]
    [InlineData(0, false, 0, "0 1 0 1 0 1 0")]
    public void FramesFollowEachOther(int loops, bool showLast, float pause, string seen)
    {
        Looks.Load();
        var sprite = new SceneObject("frames").Add<SpriteRenderer>();
        var (frames, player) = (Assets.LoadWithParts<Sprite>("Misc/Image/number")[..2], new AnimPlayer());
        player.Add("Other", [frames[1]], 1, TransparentRamp.None);
        player.Add("Test", [.. frames], 1, TransparentRamp.None);
        // Something is already playing, without end, so Test has to take its place rather than
        // wait for it.
        player.Play("Other", 0, false, 0);
        player.Play("Test", loops, showLast, pause);
        var shown = new List<string>();
        for (var i = 0; i < 56; i++)
        {
            // A sixteenth of a second is exact in binary, so 56 steps add up to 3.5 seconds
            // without drift.
            Engine.Frame(0.0625f);
            player.OnUpdate(sprite);
            // Takes the fourth of every eight steps, the middle of each half second, well away
            // from the changes of frame.
            if (i % 8 == 3) shown.Add(sprite.sprite == null ? "-" : $"{frames.IndexOf(sprite.sprite)}");
        }
        Assert.Equal((seen, loops > 0), (string.Join(' ', shown), player.NothingPlaying()));
    }

    private static void AssertSwings(SpriteRenderer sprite, float least, float most)
    {
        var seen = new List<float>();
        // 600 steps of 0.005 make 3 seconds, which must hold a full swing, or the extremes would
        // be missed.
        for (var i = 0; i < 600; i++)
        {
            Engine.Frame(0.005f);
            seen.Add(sprite.color.a);
        }
        // A disabled sprite has an alpha too, so the range counts only if the sprite can be seen.
        Assert.True(sprite.enabled);
        Assert.Equal(least, seen.Min(), 0.03f);
        Assert.Equal(most, seen.Max(), 0.03f);
    }
}
