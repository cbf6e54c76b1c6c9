/*
 * Checks how queued input becomes calls on scene objects: clicks, drags, drops, hovering, blocked
 * layers, double clicks, hits in the world and keys. Down, Up and Move put events into InputQueue,
 * and nothing happens until the next Engine.Frame takes them. The small components note what
 * reaches them in the static list calls, which Frame returns and empties. Most objects come from
 * Box, whose Image lets the pointer hit them.
 */
namespace EngineTests;

public class PointerTests
{
    private static readonly List<string> calls = [];
    private readonly SceneObject canvas;

    public PointerTests()
    {
        Engine.Restart();
        calls.Clear();
        canvas = new SceneObject("canvas").Add<Canvas>().sceneObject;
    }

    private abstract class Probe : Component
    {
        protected void Note(string what) => calls.Add($"{name}.{what}");
    }

    private sealed class Clicker : Probe, IPointerDown, IPointerUp, IPointerClick
    {
        public void OnPointerDown(PointerEvent e) => Note("down");
        public void OnPointerUp(PointerEvent e) => Note("up");
        public void OnPointerClick(PointerEvent e) => Note("click");
    }

    private sealed class Dragger : Probe, IBeginDrag, IDrag, IEndDrag
    {
        /// <summary>
        /// Lets a test change the tree or cancel the drag in the middle of its first call.
        /// </summary>
        public Action<PointerEvent>? onBegin;
        public void OnBeginDrag(PointerEvent e)
        {
            Note("begin");
            onBegin?.Invoke(e);
        }
        public void OnDrag(PointerEvent e) => Note("drag");
        public void OnEndDrag(PointerEvent e) => Note("end");
    }

    private sealed class Dropper : Probe, IDrop
    {
        public void OnDrop(PointerEvent e) => Note($"drop({e.dragged!.name})");
    }

    private sealed class Hoverer : Probe, IPointerEnter, IPointerExit
    {
        public void OnPointerEnter(PointerEvent e) => Note("enter");
        public void OnPointerExit(PointerEvent e) => Note("exit");
    }

    /// <summary>A square of 100 whose centre is given from the middle of its parent.</summary>
    private static SceneObject Box(string name, SceneObject parent, float x = 0, float y = 0)
    {
        var box = new SceneObject(name, parent) { localPosition = new Vector3(x, y) };
        box.Add<Image>();
        return box;
    }

    /// <summary>
    /// Places on a canvas serve directly as places on the screen; things in the world have to go
    /// through camera.ToScreen.
    /// </summary>
    private static Vector2 At(SceneObject target) => target.position;

    private static void Down(Vector2 place) => InputQueue.Add(new InputEvent(InputKind.PointerDown, place));
    private static void Up(Vector2 place) => InputQueue.Add(new InputEvent(InputKind.PointerUp, place));
    private static void Move(Vector2 place) => InputQueue.Add(new InputEvent(InputKind.PointerMove, place));

    private static string Frame()
    {
        Engine.Frame(0.02f);
        var text = string.Join(" ", calls);
        calls.Clear();
        return text;
    }

    [Fact]
    public void AClickWithinOneFrameArrives()
    {
        var button = Box("a", canvas);
        button.Add<Clicker>();
        var label = Box("label", button);
        Down(At(label));
        Up(At(label));
        // The label has no handler, so the press goes up to its parent.
        Assert.Equal("a.down a.up a.click", Frame());
        // The touch is already over, but its phases are spread over frames, Began now and Ended in
        // the next, so code that looks once a frame misses neither.
        Assert.Equal(TouchPhase.Began, Assert.Single(PointerEvents.touches).phase);
        Frame();
        Assert.Equal(TouchPhase.Ended, Assert.Single(PointerEvents.touches).phase);
        Frame();
        Assert.Empty(PointerEvents.touches);
        Down(At(label));
        Up(At(label) + new Vector2(300, 0));
        // The release is far outside, so the pressed object still hears it but gets no click.
        Assert.Equal("a.down a.up", Frame());
    }

    [Fact]
    public void TheFrontMostHitAnswersOrWhoeverStandsAboveIt()
    {
        var back = Box("back", canvas);
        back.Add<Clicker>();
        var front = Box("front", canvas);
        var names = new List<PointerHit>();
        string Hits()
        {
            names.Clear();
            PointerEvents.HitAll(At(back), names);
            return string.Join(" ", names.Select(h => h.target.name));
        }

        Assert.Equal("front back", Hits());
        Down(At(back));
        Up(At(back));
        // Being hit is enough to block: front has no handler, and the search goes up its own
        // parents, not on to back behind it.
        Assert.Equal("", Frame());

        var group = front.Add<CanvasGroup>();
        group.alpha = 0;
        // Invisible is not untouchable; only blocksPointer, or takesPointer on the image, lets the
        // pointer through.
        Assert.Equal("front back", Hits());
        group.blocksPointer = false;
        Assert.Equal("back", Hits());
        group.blocksPointer = true;
        front.Get<Image>()!.takesPointer = false;
        Assert.Equal("back", Hits());

        var above = new SceneObject("above").Add<Canvas>();
        above.sortingLayer = SortingLayer.Dialog;
        var nested = new SceneObject("nested", back).Add<Canvas>();
        nested.sortingOrder = -1;
        Box("sunk", nested.sceneObject);
        Box("dialog", above.sceneObject);
        // The nested canvas sorts by itself: with order -1 it lies behind back, although it is a
        // child of it.
        Assert.Equal("dialog back sunk", Hits());
        back.Add<Mask>().sceneObject.uiRect!.size = new Vector2(10, 10);
        Assert.Equal("dialog back sunk", Hits());
        back.localPosition = new Vector3(20, 0);
        names.Clear();
        PointerEvents.HitAll(new Vector2(540, 960), names);
        // The mask of 10 by 10 has moved 20 to the right, so the middle of the screen lies outside
        // it and back is no longer hit. The box sunk covers that point and still answers, as the
        // mask does not reach into the nested canvas. A fixed point is needed because Hits follows
        // back.
        Assert.Equal(["dialog", "sunk"], names.Select(h => h.target.name));
    }

    [Fact]
    public void ADragGoesOnOutsideAndDropsBeforeItEnds()
    {
        var item = Box("item", canvas);
        item.Add<Dragger>().onBegin = _ =>
        {
            item.SetParent(canvas.root);
            // The dragged item lies under the pointer, so it has to let it through for the slot to
            // be found. The drag goes on although its object has moved in the tree.
            item.Add<CanvasGroup>().blocksPointer = false;
        };
        item.Add<Clicker>();
        var slot = Box("slot", canvas, 300);
        slot.Add<Dropper>();
        var start = At(item);
        Down(start);
        Move(start + new Vector2(5, 0));
        // Five pixels are too few to begin a drag; the 20 below are enough.
        Assert.Equal("item.down", Frame());
        Move(start + new Vector2(20, 0));
        Move(At(slot));
        Assert.Equal("item.begin item.drag item.drag", Frame());
        Up(At(slot));
        Assert.Equal("item.up slot.drop(item) item.end", Frame());
    }

    [Fact]
    public void APressEndsWhenTheWindowLosesItAndTheNextClickIsWhole()
    {
        var item = Box("item", canvas);
        item.Add<Dragger>();
        item.Add<Clicker>();
        Box("slot", canvas, 300).Add<Dropper>();
        Down(At(item));
        Move(At(item) + new Vector2(300, 0));
        Assert.Equal("item.down item.begin item.drag", Frame());
        InputQueue.Add(new InputEvent(InputKind.PointerLost));
        // A lost pointer ends the press and the drag but drops nothing, though it was over the
        // slot. The real release that follows must then stay silent.
        Assert.Equal("item.up item.end", Frame());
        Move(At(item));
        Up(At(item));
        Assert.Equal("", Frame());

        // The system has missed the release, and so keeps the next press to itself.
        Engine.Focus(true);
        Up(At(item));
        // A release without a press, once the window has its focus back, is taken as a whole
        // click.
        Assert.Equal("item.down item.up item.click", Frame());
        Assert.Equal(TouchPhase.Began, Assert.Single(PointerEvents.touches).phase);
    }

    [Theory]
    [InlineData(0.2f, 0.02f, false)]
    [InlineData(0.4f, 0.02f, true)]
    [InlineData(0, 1, false)] // pressed at an unknown time during a long frame
    public void TheSecondPressOfADoubleClickIsNotForWhatTheFirstOneHasBrought(float pause, float frame, bool isTaken)
    {
        Box("below", canvas).Add<Clicker>();
        var above = Box("above", canvas);
        above.Add<Clicker>();
        var changing = Box("changing", canvas, 300);
        changing.Add<Clicker>();
        void Click(SceneObject target)
        {
            Down(At(target));
            Up(At(target));
        }
        Click(changing);
        Click(above);
        Frame();
        // Uncovers below at the place that was just clicked, so a quick second press would land on
        // something the user has not aimed at.
        above.SetActive(false);
        // Stands for a button that stays but now means something else; it is guarded in the same
        // way.
        DoubleClick.Renew(changing);
        for (var time = 0f; time < pause; time += 0.02f) Frame();
        Click(above);
        Click(changing);
        // Calls the engine directly, as Frame would empty the list before it is compared. In the
        // long frame the press may have come at any moment, so it is refused.
        Engine.Frame(frame);
        Assert.Equal(isTaken ? ["below.down", "below.up", "below.click", "changing.down", "changing.up", "changing.click"] : [], calls);
    }

    [Fact]
    public void APressThatALayerHasSwallowedDoesntCostTheButtonBelowTheNextOneToo()
    {
        var button = Box("button", canvas);
        button.Add<Clicker>();
        var layer = Box("layer", canvas);
        // The layer covers the button only for the second press. The third comes 0.1 seconds after
        // that one and has to count, so two whole clicks are expected.
        foreach (var isBlocked in new[] { false, true, false })
        {
            layer.SetActive(isBlocked);
            Down(At(button));
            Up(At(button));
            Engine.Frame(0.1f);
        }
        Assert.Equal("button.down button.up button.click button.down button.up button.click", Frame());
    }

    [Fact]
    public void ACancelledDragIsSilent()
    {
        var item = Box("item", canvas);
        item.Add<Dragger>().onBegin = e => e.CancelDrag();
        item.Add<Clicker>();
        Down(At(item));
        Move(At(item) + new Vector2(20, 0));
        Move(At(item) + new Vector2(40, 0));
        // The pointer is still on the item, whose half width is 50, so the missing click is due to
        // the begun drag and not to the place.
        Up(At(item));
        Assert.Equal("item.down item.begin item.up", Frame());
    }

    [Fact]
    public void AButtonInADraggedListIsNotClicked()
    {
        var list = Box("list", canvas);
        list.Add<Dragger>();
        var button = Box("button", list);
        button.Add<Clicker>();
        Down(At(button));
        Move(At(button) + new Vector2(0, 20));
        Up(At(button) + new Vector2(0, 20));
        // The drag belongs to the list, the nearest parent that takes it. The button is let go as
        // soon as it begins, before the real release, and so gets no click.
        Assert.Equal("button.down list.begin button.up list.drag list.end", Frame());
    }

    [Fact]
    public void EnterAndExitFollowThePointerAndTheObjects()
    {
        var outer = Box("outer", canvas);
        outer.Add<Hoverer>();
        // The inner box reaches from 30 to 130 and its centre lies outside the outer one, which
        // ends at 50. The outer one is entered all the same, as the parent of what is hit.
        var inner = Box("inner", outer, 80);
        inner.Add<Hoverer>();
        Move(At(inner));
        Assert.Equal("outer.enter inner.enter", Frame());
        Move(At(outer));
        Assert.Equal("inner.exit", Frame());
        // Here the object moves and not the pointer, so hovering has to be checked without any
        // input.
        outer.localPosition = new Vector3(500, 0);
        Assert.Equal("outer.exit", Frame());
    }

    [Fact]
    public void WhatIsParkedBesideTheScreenCantBePressed()
    {
        // A whole screen to the left: the press hits the box by its coordinates but lies off the
        // screen, so it is ignored.
        var parked = Box("parked", canvas, x: -Screen.width);
        parked.Add<Clicker>();
        Down(At(parked));
        Up(At(parked));
        Assert.Equal("", Frame());
    }

    [Fact]
    public void ThingsInTheWorldAnswerWhereNoUIIsInFront()
    {
        var camera = new SceneObject("camera") { localPosition = new Vector3(0, 0, -100) }.Add<Camera>();
        (camera.halfHeight, camera.viewport) = (2150, new Rect(0, 0.125f, 1, 0.875f));
        SceneObject Ship(string name, float z)
        {
            var ship = new SceneObject(name) { localPosition = new Vector3(500, 700, z) };
            ship.Add<CircleCollider>().radius = 50;
            return ship;
        }
        Ship("far", 10).Add<Clicker>();
        Ship("near", 1).Add<Clicker>();
        Ship("deaf", 0);
        var place = (Vector2)camera.ToScreen(new Vector3(520, 700));
        Down(place);
        Up(place);
        // The nearest ship, deaf, has no handler and is passed over, unlike a UI element; of the
        // other two the nearer one answers. The press is 20 from the centre, within the radius of
        // 50.
        Assert.Equal("near.down near.up near.click", Frame());
        var panel = Box("panel", canvas);
        panel.uiRect!.Fill();
        Down(place);
        // The panel has no handler either, but as UI it keeps the press from the world behind it.
        Assert.Equal("", Frame());

        panel.SetActive(false);
        (camera.orthographic, camera.sceneObject.position) = (false, new Vector3(0, 0, -3000));
        // In perspective the ray to this ship crosses z = 0 at 3000/7000 of its offset, about
        // (214, 300), far from the other ships at (500, 700).
        Ship("deep", 4000).Add<Clicker>();
        Down(camera.ToScreen(new Vector3(500, 700, 4000)));
        Assert.Equal("deep.down", Frame());
    }

    [Fact]
    public void AKeyStruckWithinOneFrameIsSeen()
    {
        string Show() => $"{Keys.Pressed(Key.Escape)} {Keys.Held(Key.Escape)} {Keys.Released(Key.Escape)}";
        InputQueue.Add(new InputEvent(InputKind.KeyDown, key: Key.Escape));
        InputQueue.Add(new InputEvent(InputKind.KeyUp, key: Key.Escape));
        Frame();
        // Pressed and released are both kept for the frame, though the key is no longer held at
        // its end.
        Assert.Equal("True False True", Show());
        InputQueue.Add(new InputEvent(InputKind.KeyDown, key: Key.Escape));
        Frame();
        Assert.Equal("True True False", Show());
        InputQueue.Add(new InputEvent(InputKind.KeyDown, key: Key.Escape, repeated: true));
        Frame();
        // A repeat from the keyboard is no new press; the key just stays held.
        Assert.Equal("False True False", Show());
    }

    [Fact]
    public void AnEventCanBePassedOn()
    {
        var mask = Box("mask", canvas);
        var target = Box("target", canvas, 300);
        target.Add<Clicker>();
        var e = new PointerEvent();
        // Pass tells whether the target has a handler of the given kind. No input is queued in
        // this test, so the one click below comes from this call.
        Assert.True(PointerEvents.Pass<IPointerClick>(target, e));
        Assert.False(PointerEvents.Pass<IPointerClick>(mask, e));
        Assert.False(PointerEvents.Pass<IDrop>(target, e));
        Assert.Equal("target.click", Frame());
    }
}
