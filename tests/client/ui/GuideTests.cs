/*
 * Plays short guides, written here as XML, over a screen with two buttons, and checks which taps
 * get through and when a step ends. Show builds the stage and starts the guide; the tests then
 * drive it with Finger and read the list of what happened, where a pressed button leaves its name
 * and the finished guide leaves "done". The order of that list is part of what is asserted.
 */
namespace ClientTests;

public class GuideTests
{
    private const string screen = """
        Screen | Canvas
            Wanted at=0,300 size=300,100 | Image | Button
            Other at=0,-100 size=300,100 | Image | Button
        """;

    private const string tapWanted = """
        <Mask mode="Focus" inputAction="Click" textKey="Drag"/><Pointer name="Click"/><Focus target="Screen/Wanted"/>
        <LeaveCondition condition="InputAction"/>
        """;

    /// <summary>
    /// Lua_Broken raises an error as soon as it is asked whether to leave. Lua_Slow notes the
    /// unscaled time when it is shown and lets go after more than one second, so a paused game
    /// doesn't hold it up.
    /// </summary>
    private const string scripts = """
        local function New(class) return setmetatable({}, { __index = class }) end
        UIGuideFunction_Broken = { New = New, LeaveCondition = function() error("broken") end }
        UIGuideFunction_Slow = { New = New, Show = function(self) self.since = Orrery.Time.unscaledNow end }
        function UIGuideFunction_Slow:LeaveCondition() return Orrery.Time.unscaledNow - self.since > 1 end
        """;

    private readonly List<string> happened = [];

    private static KestUIGuide guide => KestUIGuide.instance!;

    private void Show(string items)
    {
        Stage.Begin();
        // Both Lua files get the same text, so whichever is loaded defines both functions.
        BuiltInResources.Open(
            Content.Written(("Stages.xml", $"<UIGuide><Stage name='Test'>{items}</Stage></UIGuide>"), ("Screen.template", screen),
            ("cfg/dbx/UIGuide/UIGuideFunction_Slow.lua", scripts), ("cfg/dbx/UIGuide/UIGuideFunction_Broken.lua", scripts)));
        KestUIGuideInfo.instance!.Add("Test", KestResourceLoad.LoadXmlData<KestUIGuideInfo>("Stages")!["Test"]);
        // The listeners are added before the guide is shown, so they sit on the two buttons of the
        // screen and not on those of the guide.
        foreach (var button in Stage.Show("Screen").GetAllInChildren<Button>()) button.clicked.Add(() => happened.Add(button.name));
        Stage.Show("GUI/Guide/Guide");
        KestUIGuide.Show("Test", () => happened.Add("done"));
        Finger.Run(0.1f);
    }

    private static void Tap(string path) => Finger.Click(Finger.Find(path));

    [Fact]
    public void OnlyTheFocusedButtonCanBePressedAndEndsTheStep()
    {
        Show($"<Item pause='true'>{tapWanted}</Item>");
        // Only 0.1 s have passed since the guide was started, and a tap this early is not taken,
        // not even on the right button. The same tap counts after a further 0.6 s.
        Tap("Wanted");
        Assert.Empty(happened);
        Assert.Equal((0, true), (Time.scale, KestGlobal.pause));
        // The focus is expected at 0.8 of the button's size: 300 by 100 becomes 240 by 80.
        Assert.Equal(new Vector2(240, 80), guide.itemExcutor.focus[0].size);
        Assert.Equal(Finger.On(Finger.Find("Wanted")), Finger.On(guide.itemExcutor.pointer!.sceneObject));

        Finger.Run(0.6f);
        Tap("Other");
        Tap("Wanted");
        Finger.Run(0.2f);
        Assert.Equal(["Wanted", "done"], happened);
        Assert.Equal((1, false, false), (Time.scale, KestGlobal.pause, KestUIGuide.isShown));
    }

    [Fact]
    public void ADragThatTheWindowLosesDropsNothingAndCanBeMadeAgain()
    {
        Show("""
            <Item><Mask mode="Focus" inputAction="Drag" textKey="Drag"/><Focus target="Screen/Wanted"/><Focus target="Screen/Other"/>
            <LeaveCondition condition="InputAction"/></Item>
            """);
        Finger.Find("Wanted").Add<Dragged>();
        Finger.Find("Other").Add<Slot>().filled = () => happened.Add("dropped");
        Finger.Run(0.6f);
        var (from, to) = (Finger.On(Finger.Find("Wanted")), Finger.On(Finger.Find("Other")));
        Finger.Down(from);
        Finger.Move(to);
        // The pointer is lost while it is over the slot, so the drag has to end without a drop and
        // the step has to stay open for the second try.
        InputQueue.Add(new InputEvent(InputKind.PointerLost));
        Finger.Run(0.5f);
        Assert.Empty(happened);

        Finger.Down(from);
        Finger.Move(to);
        Finger.Up(to);
        Finger.Run(0.2f);
        Assert.Equal(["dropped", "done"], happened);
    }

    /// <summary>
    /// Its handlers are empty because their presence is enough to make the button something that
    /// can be dragged.
    /// </summary>
    private sealed class Dragged : Component, IBeginDrag, IDrag
    {
        public void OnBeginDrag(PointerEvent e) { }
        public void OnDrag(PointerEvent e) { }
    }

    private sealed class Slot : Component, IDrop
    {
        internal Action? filled;

        public void OnDrop(PointerEvent e) => filled!();
    }

    [Fact]
    public void SkippingDropsTheStepsAndCompletesOnce()
    {
        // Two steps are queued and the first pauses the game, so skipping has to drop both,
        // restore the time scale and still report "done" a single time.
        Show($"<Item pause='true'>{tapWanted}</Item><Item>{tapWanted}</Item>");
        Finger.Click("Skip");
        Finger.Run(1);
        Assert.Equal(["done"], happened);
        Assert.Equal((1, false), (Time.scale, KestUIGuide.isShown));
    }

    [Fact]
    public void AHiddenGuideLetsTapsThroughAndGoesOn()
    {
        Show($"<Item>{tapWanted}</Item>");
        KestUIGuide.Hide(true);
        Tap("Other");
        Assert.Equal(["Other"], happened);
        // Hiding only takes the guide out of the way; it is still at work afterwards.
        Assert.True(KestUIGuide.InWorking());
    }

    [Theory]
    [InlineData("<EnterCondition condition='WaitingTime' value='1.5'/><LeaveCondition condition='WaitingTime' value='1'/>", 2.5f)]
    [InlineData("<Function name='ButtonClickOrTimeOut' button='Screen/Wanted' timeOut='2'/><LeaveCondition condition='Function'/>", 2)]
    [InlineData("<Function name='Lua_Slow'/><LeaveCondition condition='Function'/>", 1)]
    [InlineData("<Function name='Lua_Broken'/><LeaveCondition condition='Function'/>", 0, "broken")]
    [InlineData("<Function name='Nobody'/><LeaveCondition condition='Function'/>", 0, "function not found:Test.1")]
    [InlineData("<Mask mode='All' inputAction='Click'/><LeaveCondition condition='InputAction'/>", 5, "focus is invalid : Test.1")]
    public void NoStepTrapsThePlayer(string item, float seconds, params string[] errors)
    {
        // The step pauses the game, so its waiting has to go by unscaled time.
        Show($"<Item pause='true'>{item}</Item>");
        // The end is bracketed by 0.3 s on either side, less the 0.1 s that Show has already run.
        // For 2.5 s the step is still open at 2.3 s and done by 2.9 s. With 0 it must be done
        // before this line.
        Finger.Run(seconds - 0.3f);
        Assert.Equal(seconds == 0, happened.Contains("done"));
        Finger.Run(0.6f);
        Assert.Equal(["done"], happened);
        TestLog.Expect(errors);
    }

    [Fact]
    public void AStepCountsDownBeforeItTakesAnyTap()
    {
        Show("<Item><Mask mode='AllAndBG' inputAction='TouchAnywhere'/><LeaveCondition condition='InputAction' value='3'/></Item>");
        Finger.Run(1);
        Tap("Other");
        // After 1.1 s of 3 there are 1.9 s left, which reads as "2 s". The tap before this is
        // ignored, or the step would end early.
        Assert.Equal(("2 s", false), (Finger.Read("Countdown"), guide.touchContinueTips.activeSelf));
        Finger.Run(2);
        Assert.Equal((false, true), (guide.inputWaitTips.activeSelf, guide.touchContinueTips.activeSelf));
        Tap("Other");
        Finger.Run(0.2f);
        // The tap on Other ends the step without pressing the button, as its name is missing here.
        Assert.Equal(["done"], happened);
    }
}
