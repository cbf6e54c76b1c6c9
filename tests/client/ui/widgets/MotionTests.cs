/*
 * Checks widgets that move, fade or animate by running simulated time and reading positions,
 * alphas and active flags at chosen moments. A widget is built from a text description, set going
 * by a call, a click or just by being shown, and followed with Finger.Run. Times add up within a
 * test, since each Run goes on from where the last one stopped. Ranges are used where the exact
 * value depends on how frames fall.
 */
namespace ClientTests;

public class MotionTests
{
    public MotionTests() => Bare.Begin();

    /// <summary>
    /// All three dialog classes must keep the same rule: a Show during a Hide wins, and the end of
    /// the interrupted Hide must not switch the panel off.
    /// </summary>
    [Theory]
    [InlineData("ModalDialogMoveShow")]
    [InlineData("ModalDialogMoveShow2")]
    [InlineData("MessageBoxMoveShow")]
    public void ADialogThatReturnsWhileItSlidesOutEndsInTheMiddle(string dialogClass)
    {
        var dialog = Bare.Show<KestModalDialog>($"Dialog fill | {dialogClass} mainPanel=&Panel\n    Panel fill");
        var panel = dialog.sceneObject.children[0];
        dialog.Hide(0.25f);
        Finger.Run(0.1f);
        // The panel leaves to the right, so a value between 100 and 1000 proves that it is still
        // on its way.
        Assert.InRange(panel.localPosition.x, 100, 1000);
        dialog.Show(0.25f);
        // Show starts from one screen width to the left at once, not from where the panel had got
        // to.
        Assert.Equal(-1080, panel.localPosition.x);
        Finger.Run(0.5f);
        Assert.Equal((0, true), (panel.localPosition.x, panel.activeInHierarchy));
        dialog.Hide(0.25f);
        Finger.Run(0.5f);
        Assert.False(panel.activeInHierarchy);
    }

    [Theory]
    [InlineData(4, 0)]
    [InlineData(6, 1)]
    public void AnAnnouncementCountsAsReadAfterFiveSeconds(float seconds, int reports)
    {
        TestGame.Start();
        // The script stands in for the quest system and counts the reports in a global, which the
        // last line of the test reads back.
        MissionBattle.RunScript("read = 0 QuestSystem = { OnLookingAnnouncement = function() read = read + 1 end }");
        var box = Bare.Show<KestModalDialog>("Box fill | MessageBoxMoveShow mainPanel=&Panel\n    Panel fill");
        box.Show(0.25f);
        Finger.Run(seconds);
        box.Hide(0.25f);
        // Six more seconds after closing would bring the 4 second case past the limit if the timer
        // kept running, and would reveal a second report in the other case.
        Finger.Run(6);
        MissionBattle.RunScript($"assert(read == {reports})");
    }

    [Fact]
    public void AWindowSlidesInOnceAndIsParkedAtOnce()
    {
        var window = Bare.Show<WindowShow>("Window active=false | KestModalDialogBlockExit | WindowShow");
        var exit = window.sceneObject.Get<KestModalDialogBlockExit>()!;
        window.Show(1);
        Finger.Run(0.3f);
        // A second Show in the middle must not start the slide again: the window stands at 0
        // straight after it.
        window.Show(1);
        Assert.Equal((0, false), (window.sceneObject.localPosition.x, exit.enabled));
        // With a duration of 0 the window is parked one width to the right and switched off within
        // the call. The exit blocker, disabled by showing, is enabled again only later, although
        // its object is inactive by then.
        window.Hide(0);
        Assert.Equal((1080, false), (window.sceneObject.localPosition.x, window.sceneObject.activeSelf));
        Finger.Run(1);
        Assert.True(exit.enabled);
    }

    /// <summary>
    /// The times are counted from the start. With a loop of 3 seconds, 4.05 is 1.05 into the second
    /// loop, so one arrow is lit again instead of three.
    /// </summary>
    [Theory]
    [InlineData("ArrowAnim imageArrows=[&A &B &C] loopDuration=3\n    A | Image\n    B | Image\n    C | Image", 2, 2, 4.05f, 1)]
    [InlineData("ArrowLightAnim typeArrowLight1=GUI/Part/Spinner typeArrowLight2=GUI/Part/Spinner typeArrowLight3=GUI/Part/Spinner",
        0.65f, 2, 1.4f, 1)]
    public void ArrowsLightUpInTurnAndBeginAgain(string arrows, float first, int litFirst, float second, int litSecond)
    {
        var images = Bare.Show($"Arrows | {arrows}").GetAllInChildren<Image>();
        int Lit() => images.Count(image => image.enabled && image.color.a > 0.5f);
        Finger.Run(first);
        Assert.Equal(litFirst, Lit());
        // Runs only the rest of the time, as the first part has already passed.
        Finger.Run(second - first);
        Assert.Equal(litSecond, Lit());
    }

    [Fact]
    public void NumberedPicturesAreLoadedAndGoRound()
    {
        // Start and end index are equal, so the round has a single picture, and the name is the
        // prefix followed by the index: Human_Boss1.
        var image = Bare.Show<Image>("""
            Film | Image | UIImageMultiSpriteAnim abName=GUI/UnitIcon spriteNamePrefix=Human_Boss startIndex=1 endIndex=1
            """);
        Finger.Run(1.2f);
        Assert.EndsWith("Human_Boss1", image.sprite!.name);
    }

    [Fact]
    public void APanelRisesAndSinksAtOneSpeed()
    {
        var mover = Bare.Show<PanelMover>("Panel anchor=LowerCenter wide height=300 | PanelMover duration=1");
        var rect = mover.sceneObject.uiRect!;
        Finger.Run(0.1f);
        // The panel starts hidden, one unit further down than its height of 300. Hide returns the
        // time it needs: 0 when already down, and 1, the duration, when the panel is up.
        Assert.Equal((-301, 0), (rect.offsetMin.y, mover.Hide()));
        mover.Show(0.5f);
        Finger.Run(1.7f);
        Assert.Equal((8, 300, 1), (rect.offsetMin.y, rect.offsetMax.y, mover.Hide()));
    }

    [Fact]
    public void ADrawerOpensOnAClickAndAnyTouchClosesIt()
    {
        var drawer = Bare.Show<WindowShowWithEffect>("Drawer use=GUI/Part/Drawer");
        Finger.Click("Handle");
        Finger.Run(1);
        Assert.Equal((true, 2.5f), (drawer.panel.activeSelf, drawer.panelMaterial.GetFloat("_HalftoneFade")));
        // With the drawer open, a touch on the handle closes it instead of opening it anew.
        Finger.Click("Handle");
        Finger.Run(1);
        Assert.False(drawer.panel.activeSelf);
    }

    [Fact]
    public void ASpriteBreathesAsOftenAsItIsTold()
    {
        var sprite = Bare.Show<SpriteRenderer>("Mark | SpriteRenderer | SpriteMotionTimeCount duration_Breath=1 showTime=2");
        Finger.Run(3.5f);
        Assert.InRange(sprite.color.a, 0.4f, 0.6f);
        // The checks fall at 3.5, 6.5 and 7.5 seconds, so the sprite has to vanish between the
        // last two.
        Finger.Run(3);
        Assert.True(sprite.enabled);
        Finger.Run(1);
        Assert.False(sprite.enabled);
    }

    /// <summary>
    /// After 10.1 of 40 seconds the moon has turned about 91 degrees, clockwise or, with
    /// RevolutionRev, the other way. PlantMotion ends on the far side and further out than the 100
    /// it began with. The slack of 13 covers the part of the turn beyond the exact point.
    /// </summary>
    [Theory]
    [InlineData("Image | ImageMotion type=Revolution revolutionOrign=&Sun duration=40", 0, -100)]
    [InlineData("Image | ImageMotion type=RevolutionRev revolutionOrign=&Sun duration=40", 0, 100)]
    [InlineData("PlantMotion RevolutionTarget=&Sun isRandomAngle=false RevolutionSpeed=18", -120, 0)]
    public void ThingsGoRound(string motion, float x, float y)
    {
        var moon = Bare.Show($"Sky\n    Sun\n    Moon at=100,0 | {motion}").Find("Moon")!;
        Finger.Run(10.1f);
        Assert.InRange(Vector2.Distance(moon.localPosition, new Vector2(x, y)), 0, 13);
    }

    [Fact]
    public void ATreeFadesAgainstTheAlphasThatItBeganWith()
    {
        var tree = Bare.Show("""
            Tree | CanvasGroup alpha=0.8
                Lamp | Light intensity=2
                Both | Light | SpriteRenderer
                Mesh | MeshRenderer material=additive
                Blinking | Image | Animator idle=Blink clips=[{name=Blink loop tracks=[{target=&Blinking alpha=0:1,1:1}]}]
            """);
        // The controls must exist before the broadcast, since they are what receives the message.
        RendererColorAnimControl.CreateChildrenRendererColorAnimControl(tree);
        tree.Broadcast("MC_Fade", new RendererColorAnimControl.Param { endValueFloat = 0.5f, duration = 1 });
        var blinking = tree.GetInChildren<Image>()!;
        Finger.Run(0.5f);
        // The animation keeps writing alpha 1, so a value below 0.8 shows that the fade prevails
        // while it runs. Once it is over, the animation's 1 returns.
        Assert.InRange(blinking.color.a, 0.5f, 0.8f);
        Finger.Run(0.6f);
        var mesh = tree.GetInChildren<MeshRenderer>()!;
        // The end value is a factor on the starting alpha: 0.8 * 0.5 = 0.4 for the group. The
        // shared additive material must stay at 1, so the mesh fades on a material of its own.
        Assert.Equal((0.4f, 0.5f, 1), (tree.Get<CanvasGroup>()!.alpha, mesh.material!.color.a, Material.additive.color.a));
        Assert.Equal([1, 1], tree.GetAllInChildren<Light>().Select(light => light.intensity));
        Assert.Equal((0.5f, 1), (tree.GetInChildren<SpriteRenderer>()!.color.a, blinking.color.a));
    }

    [Fact]
    public void ALightBehindAShipPlaysItsAnimationSlowly()
    {
        var light = Bare.Show("""
            Light | QXUnitBGLight | Animator clips=[{name=Begin seconds=4 speedParameter=Speed tracks=[{target=&Light x=0:0,1:1000}]}]
            """);
        Finger.WaitUntil(() => light.localPosition.x > 0);
        var speed = light.Get<Animator>()!.GetFloat("Speed");
        // The clip lasts 4 seconds at speed 1, so 2 / speed seconds play half of it: at speed 0.4
        // that is 5 seconds, and x reaches about 500.
        Finger.Run(2 / speed);
        Assert.InRange(speed, 0.3f, 0.5f);
        Assert.InRange(light.localPosition.x, 480, 520);
    }
}
