/*
 * Checks the life of scene objects and their components: when hooks run, how look-ups, copies,
 * messages and destruction behave, and how places follow parents. Probe adds its name and the hook
 * to the static list calls; a test acts, often runs a Frame, and compares what Take returns. Take
 * also empties the list, so each comparison covers only what happened since the one before. The
 * constructor clears it too, because it outlives the test instances.
 */
namespace EngineTests;

public class ObjectLifeTests
{
    private static readonly List<string> calls = [];

    public ObjectLifeTests()
    {
        Engine.Restart();
        calls.Clear();
    }

    private sealed class Probe : Component
    {
        /// <summary>
        /// Goes into the text of the create hook, which shows whether a copy has its authored
        /// values before that hook runs.
        /// </summary>
        [Authored] public string mark = "";
        [Authored] public SceneObject? friend;
        public Action? onStep;
        public Action? onDisable;

        private void Note(string hook) => calls.Add($"{name}.{hook}");
        protected override void OnCreate() => Note("create" + mark);
        protected override void OnEnable() => Note("enable");
        protected override void OnStart() => Note("start");
        protected override void OnStep()
        {
            Note("step");
            onStep?.Invoke();
        }
        protected override void OnLateStep() => Note("late");
        protected override void OnDisable()
        {
            Note("disable");
            onDisable?.Invoke();
        }
        protected override void OnDestroy() => Note("destroy");
        /// <summary>
        /// The three overloads differ only in their argument, so the log tells which one a message
        /// has picked.
        /// </summary>
        private void MC_Show(object other) => Note($"other{other}");
        private void MC_Show(int number) => Note($"int{number}");
        private void MC_Show(string text) => Note($"text{text}");
        private void MC_Speed(float speed) => Note($"speed{speed}");
    }

    private static Probe Make(string name, SceneObject? parent = null) => new SceneObject(name, parent).Add<Probe>();

    private static string Take()
    {
        var text = string.Join(" ", calls);
        calls.Clear();
        return text;
    }

    private static void Frame() => Engine.Frame(0.02f);

    [Fact]
    public void HooksRunInTheirOrder()
    {
        var a = Make("a");
        Assert.Equal("a.create a.enable", Take());
        a.onStep = () => { if (calls.Count < 4) Make("b"); };
        Frame();
        // An object made during a step gets create and enable at once, but its start and first
        // step wait for the next frame.
        Assert.Equal("a.start a.step b.create b.enable a.late", Take());
        a.onStep = null;
        Frame();
        Assert.Equal("b.start a.step b.step a.late b.late", Take());
        a.sceneObject.SetActive(false);
        Frame();
        Assert.Equal("a.disable b.step b.late", Take());
        a.sceneObject.SetActive(true);
        Frame();
        // Switching back on brings no second start, and a now comes after b, as enabling puts it
        // at the end of the order.
        Assert.Equal("a.enable b.step a.step b.late a.late", Take());
    }

    [Fact]
    public void LookUpsGoDepthFirstAndOnlySomeSeeWhatIsOff()
    {
        var top = Make("top").sceneObject;
        var off = Make("off", top).sceneObject;
        var hidden = Make("leaf", off).sceneObject;
        var on = Make("on", top).sceneObject;
        var leaf = Make("leaf", on).sceneObject;
        Make("last", top);
        hidden.tag = leaf.tag = "Leaf";
        off.SetActive(false);

        Assert.Equal(["top", "on", "leaf", "last"], top.GetAllInChildren<Component>().Select(found => found.name));
        Assert.Equal(["top", "off", "leaf", "on", "leaf", "last"], top.GetAllInChildren<Probe>(inactive: true).Select(found => found.name));
        Assert.Equal("on", new SceneObject("bare", on).GetInParents<Probe>()!.name);
        // Find follows a path from the direct children and sees what is off, so a bare "leaf"
        // finds nothing. FindDeep searches all levels and meets the hidden leaf first, because off
        // comes before on.
        Assert.Equal((hidden, hidden, null), (top.Find("off/leaf"), top.FindDeep("leaf"), top.Find("leaf")));
        // FindActive passes over the hidden leaf. Its path need not begin at the root: on/leaf is
        // found although on lies below top.
        Assert.Equal((leaf, leaf, null),
            (SceneObject.FindActive("leaf"), SceneObject.FindActive("on/leaf"), SceneObject.FindActive("off/leaf")));
        var tagged = new List<SceneObject>();
        SceneObject.FindByTag("Leaf", tagged);
        Assert.Same(leaf, Assert.Single(tagged));
    }

    [Fact]
    public void AnInactiveTreeWaitsForItsActivation()
    {
        var parent = new SceneObject("p");
        parent.SetActive(false);
        Make("a", parent);
        Make("b", parent);
        Assert.Equal("", Take());
        // Wake runs the create hooks of a tree that is still off; the later activation then adds
        // only the enable hooks.
        SceneObject.Wake(parent);
        Assert.Equal("a.create b.create", Take());
        parent.SetActive(true);
        Assert.Equal("a.enable b.enable", Take());
    }

    [Fact]
    public void ADestroyedObjectIsGoneAtOnceAndEndsWithTheFrame()
    {
        var parent = new SceneObject("p");
        var a = Make("a", parent);
        Frame();
        Take();
        EngineObject.Destroy(parent);
        // The variable still holds the component, and the overloaded == reports it as null once it
        // is destroyed. As a plain object that operator would only compare references, so Alive
        // has to find out by itself.
        Assert.True(a == null && parent == null && !Alive((object)a!));
        Assert.Null(SceneObject.FindActive("p"));
        Assert.Equal("", Take());
        Frame();
        // Destroy puts the hooks off until the frame runs, while DestroyNow below calls them at
        // once and leaves nothing for the next frame.
        Assert.Equal("a.disable a.destroy", Take());
        var b = Make("b");
        Take();
        EngineObject.DestroyNow(b);
        Assert.Equal("b.disable b.destroy", Take());
        Frame();
        Assert.Equal("", Take());
    }

    [Fact]
    public void ATreeThatIsSwitchedOffIsGoneBeforeItsHooksRun()
    {
        var parent = Make("p");
        var ship = Make("s", parent.sceneObject);
        ship.sceneObject.Add<CircleCollider>();
        Frame();
        Take();
        var found = new Hit[4];
        parent.onDisable = () =>
        {
            // The whole tree is off before the first hook runs: the child's collider is not found
            // and the child is inactive, though its own hook is still to come. If this assertion
            // throws, the activation below is skipped and the expected enable entries are missing.
            Assert.Equal((0, false), (Contacts.Point(default, Contacts.allLayers, found), ship.isActiveAndEnabled));
            parent.sceneObject.SetActive(true);
        };
        parent.sceneObject.SetActive(false);
        // The parent is enabled again inside its own disable hook, before the child has heard of
        // anything. The child still gets both hooks as a pair, in the right order.
        Assert.Equal("p.disable p.enable s.disable s.enable", Take());
        Assert.Equal(1, Contacts.Point(default, Contacts.allLayers, found));
        Frame();
        Assert.Equal("p.step s.step p.late s.late", Take());
    }

    [Fact]
    public void ADestroyedObjectTakesNoNewPart()
    {
        var parent = new SceneObject("p");
        var gone = new SceneObject("gone", parent);
        EngineObject.Destroy(gone);
        // Adding to a destroyed object yields something equal to null, and the calls below have no
        // effect: it returns neither to its parent nor to the persistent scene.
        Assert.True(gone.Add<Probe>() == null);
        gone.SetFirstSibling();
        gone.KeepAcrossScenes();
        gone.SetParent(parent);
        Assert.Empty(parent.children);
        Assert.Empty(Scenes.persistent.roots);
        Frame();
        Frame();
        Assert.Equal("", Take());
    }

    [Fact]
    public void ACopyTakesAuthoredValuesAndPointsIntoItself()
    {
        var template = SceneObject.NewTemplate("t");
        var child = new SceneObject("c", template);
        var probe = child.Add<Probe>();
        probe.mark = "!";
        // Points to the root of the template itself. In the copy this reference must lead to the
        // root of the copy, or changes there would reach the template.
        probe.friend = template;
        // Parts of a template run no hooks; they begin with the copy.
        Assert.Equal("", Take());
        var copy = SceneObject.Instantiate(template);
        Assert.Equal("c.create! c.enable", Take());
        Assert.Same(copy, copy.GetInChildren<Probe>()!.friend);
    }

    [Fact]
    public void AMessageFindsTheMethodForItsArgument()
    {
        var a = Make("a");
        Make("b", a.sceneObject);
        Take();
        a.sceneObject.Broadcast("MC_Show", 3);
        a.sceneObject.Send("MC_Show", "x");
        a.sceneObject.Send("MC_Speed", 2);
        a.sceneObject.Send("MC_Show", 2.5f);
        a.sceneObject.Send("MC_Nothing");
        // Broadcast reaches the child too, Send only the object itself. The int 2 is widened for
        // MC_Speed, 2.5 falls to the object overload for want of one with a float, and a message
        // without a receiver is ignored.
        Assert.Equal("a.int3 b.int3 a.textx a.speed2 a.other2.5", Take());
    }

    private sealed class Mover : Component
    {
        private void MC_Go() => sceneObject.SetParent(null);
    }

    [Fact]
    public void ThoseWhoGetAMessageAreChosenBeforeTheFirstAnswers()
    {
        var top = new SceneObject("top");
        var middle = new SceneObject("middle", top);
        middle.Add<Mover>();
        top.Add<Mover>();
        // Gives top a parent to lose, so that the last assertion shows whether its Mover was
        // reached.
        top.SetParent(new SceneObject("above"));
        // The first Mover cuts middle off from top. If the next receiver were looked up only then,
        // top would get no message and keep its parent.
        middle.SendUpwards("MC_Go");
        Assert.Null(middle.parent);
        Assert.Null(top.parent);
    }

    [Fact]
    public void AnErrorInAHookStopsNothingElse()
    {
        var errors = 0;
        // A listener that throws must neither keep the next one from hearing nor count as another
        // error, hence exactly 1 below.
        EngineLog.received += (_, _, _) => throw new IOException("disk full");
        EngineLog.received += (_, _, type) => errors += type == LogType.Exception ? 1 : 0;
        Make("a").onStep = () => throw new InvalidOperationException("broken");
        Make("b");
        Frame();
        Assert.Equal(1, errors);
        Assert.Contains("b.step", calls);
    }

    [Fact]
    public void PlacesFollowTheirParents()
    {
        var parent = new SceneObject("p") { localPosition = new Vector3(10, 0, 5), localAngle = 90, localScale = new Vector3(2, 2, 1) };
        var child = new SceneObject("c", parent) { localPosition = new Vector3(0, 3) };
        // The offset (0, 3) is scaled by 2 to (0, 6), turned by 90 degrees to (-6, 0) and added to
        // (10, 0, 5), which gives (4, 0, 5).
        Assert.True(Vector3.Distance(new Vector3(4, 0, 5), child.position) < 1e-4f);
        Assert.True(Vector3.Distance(new Vector3(-1, 0), child.up) < 1e-5f);
        // Leaving the parent keeps the place in the world, so the child takes over the angle of 90
        // and the scale of 2 as its own.
        child.SetParent(null);
        Assert.True(Vector3.Distance(new Vector3(4, 0, 5), child.position) < 1e-4f);
        Assert.Equal(90, child.angle, 3);
        Assert.Equal(2, child.localScale.x, 4);
        child.SetParent(parent);
        parent.localAngles = new Vector3(30, 40, 50);
        var point = child.ToWorld(new Vector3(1, 2, 3));
        Assert.True(Vector3.Distance(new Vector3(1, 2, 3), child.ToLocal(point)) < 1e-3f);
        // World angles are read back from a turn about three axes; setting them on a free object
        // has to give the same direction.
        var turned = new SceneObject("t") { localAngles = child.angles };
        Assert.True(Vector3.Distance(turned.up, child.up) < 1e-3f);
    }

    private sealed class Farewell : Component
    {
        protected override void OnDestroy() => calls.Add($"{sceneObject.path} at {sceneObject.position}");
    }

    [Fact]
    public void TheLastHooksFindTheirObjectWhereItWas()
    {
        var parent = new SceneObject("p") { position = new Vector3(10, 0) };
        var child = new SceneObject("c", parent) { localPosition = new Vector3(1, 0) };
        child.Add<Farewell>();
        EngineObject.Destroy(child);
        Assert.Empty(parent.children);
        Frame();
        // The child has left its parent's list at once, yet its last hook still sees the path p/c
        // and the place 10 + 1 = 11.
        Assert.Equal("p/c at (11, 0, 0)", Take());
    }

    [Fact]
    public void WhatIsKeptAcrossScenesStaysInPlace()
    {
        var parent = new SceneObject("p") { position = new Vector3(10, 0) };
        var child = new SceneObject("c", parent) { localPosition = new Vector3(1, 0) };
        var below = new SceneObject("b", child);
        child.KeepAcrossScenes();
        // The child leaves its parent for the persistent scene and takes its own children along;
        // below has no offset, so it stands at 11 as before.
        Assert.Equal((new Vector3(11, 0), Scenes.persistent, Scenes.persistent), (below.position, child.scene, below.scene));
        // An object belongs to the scene of its parent, so this brings it back to the active one.
        below.SetParent(parent);
        Assert.Same(Scenes.active, below.scene);
    }
}
