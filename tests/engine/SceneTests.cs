/*
 * Checks the order in which scenes load, begin and end, and what is left of them afterwards. The
 * scenes are short texts whose objects carry a Witness, which logs its hooks in one static list.
 * Loading only asks for a scene, and the change happens in later frames, so each test runs Frames
 * or Until before it compares the list. The constructor restarts the engine before it registers
 * the class and opens the content.
 */
using System.Runtime.CompilerServices;

namespace EngineTests;

public sealed class Witness : Component
{
    /// <summary>
    /// Static because the engine makes the witnesses from the scene text, out of the tests' reach.
    /// It outlives each test, so the constructor has to clear it.
    /// </summary>
    internal static readonly List<string> seen = [];

    protected override void OnCreate() => seen.Add($"{name} created");
    protected override void OnEnable() => seen.Add($"{name} enabled");
    protected override void OnStart() => seen.Add($"{name} started");
    protected override void OnDestroy() => seen.Add($"{name} destroyed");
}

public class SceneTests
{
    public SceneTests()
    {
        Engine.Restart();
        ComponentClasses.Add(typeof(Witness).Assembly);
        Assets.Open(new TextSource(
            ("Scenes/Lobby.scene", "A | Witness\n    B | Witness\nC | Witness"),
            ("Scenes/Battle.scene", "D use=Unit/Ship | Witness"),
            ("Unit/Ship.template", "Ship")));
        Witness.seen.Clear();
    }

    private static void Frames(int count = 1)
    {
        for (var i = 0; i < count; i++) Engine.Frame(0.02f);
    }

    /// <summary>Runs frames until threads have read what a load needs.</summary>
    private static void Until(Func<bool> condition)
    {
        // Tries up to 1000 times, with a frame and a pause of 1 ms each. The condition is asked
        // first, so one that already holds runs no frame.
        for (var i = 0; i < 1000 && !condition(); i++, Thread.Sleep(1)) Frames();
        Assert.True(condition());
    }

    [Fact]
    public void ASingleLoadEndsTheOldScenesBeforeTheNewOneBegins()
    {
        // The name is found in spite of its small letter, and the scene still bears the name of
        // its file.
        var load = Scenes.Load("lobby")!;
        Assert.Empty(Witness.seen);
        Frames();
        // Each hook runs through the whole tree, parents before children, before the next hook
        // begins.
        Assert.Equal(["A created", "B created", "C created", "A enabled", "B enabled", "C enabled", "A started", "B started", "C started"],
            Witness.seen);
        Assert.Equal("Lobby", Scenes.active.name);
        Assert.Same(load.scene, Scenes.active);

        var kept = new SceneObject("Kept");
        kept.KeepAcrossScenes();
        Witness.seen.Clear();
        Scenes.Load("Battle");
        Frames();
        // Objects end in the reverse of their order in the tree, and all of them before the first
        // new one is created.
        Assert.Equal(["C destroyed", "B destroyed", "A destroyed", "D created", "D enabled", "D started"], Witness.seen);
        Assert.True(Alive(kept));
        Assert.Null(Scenes.Find("Lobby"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoHoldsAnObjectOfAnEndedSceneDoesNotKeepTheRest(bool isDestroyedBefore)
    {
        var (held, rest) = EndSceneAround(isDestroyedBefore);
        GC.Collect();
        Assert.False(rest.IsAlive);
        // This use also keeps the held object reachable during the collection, so a link from B to
        // its parent A would have kept A alive and failed the check above.
        Assert.False(Alive(held));
    }

    // Its own method, so that no variable of the test holds the scene.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static (SceneObject held, WeakReference rest) EndSceneAround(bool isDestroyedBefore)
    {
        Scenes.Load("Lobby");
        Frames();
        var root = SceneObject.FindActive("A")!;
        var held = root.Find("B")!;
        // Covers the other way to end: here B goes with its parent while the scene still runs.
        if (isDestroyedBefore) EngineObject.Destroy(root);
        Frames();
        Scenes.Load("Battle");
        Frames(2);
        return (held, new WeakReference(root));
    }

    private sealed class Owner : Component
    {
        internal SceneObject? other;

        protected override void OnDestroy() => Destroy(other);
    }

    [Fact]
    public void WhatTheLastHooksDestroyEndsWithItsSceneToo()
    {
        var owner = new SceneObject("Owner").Add<Owner>();
        owner.other = new SceneObject("Owned");
        owner.other.Add<Witness>();
        // The owner ends first, so that its hook is the one to destroy the other.
        owner.sceneObject.SetParent(new SceneObject("Last"));
        Witness.seen.Clear();
        Scenes.Load("Battle");
        Frames();
        // Owned is logged once although both the hook and the end of the scene reach it, and it
        // still ends before D is created.
        Assert.Equal(["Owned destroyed", "D created", "D enabled", "D started"], Witness.seen);
    }

    [Fact]
    public void ALoadCanBeHeldBackAndIsDroppedByALaterSingleLoad()
    {
        var held = Scenes.LoadAsync("Lobby")!;
        held.allowActivation = false;
        // A load that may not activate stops at exactly 0.9, however many frames follow.
        Until(() => held.progress == 0.9f);
        Frames(3);
        Assert.Equal((0.9f, false), (held.progress, held.isDone));

        Scenes.Load("Battle");
        Frames();
        // The permission comes too late: the dropped load counts as done but has no scene, and
        // nothing of the lobby was ever created.
        held.allowActivation = true;
        Frames(3);
        Assert.Equal(["D created", "D enabled", "D started"], Witness.seen);
        Assert.True(held.isDone);
        Assert.Null(held.scene);
    }

    [Fact]
    public void AScenesCanStandBesideOthersAndLeaveAlone()
    {
        Scenes.Load("Lobby");
        var battle = Scenes.LoadAdditive("Battle")!;
        Until(() => battle.isDone);
        // An additive load leaves the active scene as it was.
        Assert.Equal("Lobby", Scenes.active.name);
        Assert.Equal("D", Assert.Single(Scenes.Find("Battle")!.roots).name);

        // A page can be opened again while its old scene still ends.
        var leaving = Scenes.Unload("Battle");
        // A scene that is already leaving cannot be unloaded a second time, though its name is
        // free for a new load at once.
        Assert.Throws<ArgumentException>(() => Scenes.Unload("Battle"));
        var again = Scenes.LoadAdditive("Battle")!;
        Until(() => again.isDone);
        Assert.True(leaving.isDone);
        Assert.Same(again.scene, Scenes.Find("Battle"));
        Assert.Equal(1, Witness.seen.Count(entry => entry == "D destroyed"));
        Assert.NotNull(SceneObject.FindActive("A/B"));
    }
}
