/*
 * Checks how the facade routes messages to commands and views, how it keeps named managers, and
 * how message types hold their data. The nested command and view write what reaches them to one
 * static list, which a test compares as a whole, so both delivery and order count. xUnit builds a
 * new instance for each test but keeps statics, so the constructor has to clear that list as well
 * as restart the engine.
 */
using System.Runtime.CompilerServices;

namespace ClientTests;

public class FacadeTests
{
    private static readonly List<string> heard = [];

    public FacadeTests()
    {
        Engine.Restart();
        heard.Clear();
    }

    private sealed class Shout : IKestCommand
    {
        public void Execute(IKestMessage message) => heard.Add($"command {message.name} {message.body}");
    }

    /// <summary>
    /// Removes itself from inside the callback, so the facade has to cope with its views changing
    /// while it delivers a message.
    /// </summary>
    private sealed class Ear(string ear, KestFacade facade) : IKestView
    {
        public void OnMessage(IKestMessage message)
        {
            heard.Add($"{ear} {message.name}");
            facade.RemoveViewCommand(this, message.name);
        }
    }

    [Fact]
    public void ACommandTakesAMessageOrElseAllViewsHearIt()
    {
        var facade = KestFacade.Init();
        var (left, right) = (new Ear("left", facade), new Ear("right", facade));
        facade.RegisterViewCommand(left, ["Show", "Hide"]);
        // Registering the same view again must not make it hear twice: the expected list holds one
        // "left Show".
        facade.RegisterViewCommand(left, ["Show", "Hide"]);
        facade.RegisterViewCommand(right, "Show");
        facade.SendMessageCommand("Nobody");
        facade.SendMessageCommand("Show");
        facade.SendMessageCommand("Show");
        // While Hide has a command, the left view does not hear it. Once the command is removed,
        // the next Hide reaches the view.
        facade.RegisterCommand(typeof(Shout), "Hide");
        facade.SendMessageCommand("Hide", "now");
        facade.RemoveCommand("Hide");
        facade.SendMessageCommand("Hide", new Json { { "id", 3 } });
        Assert.Equal(["left Show", "right Show", "command Hide now", "left Hide"], heard);
    }

    [Fact]
    public void ADestroyedViewIsNotKept()
    {
        var lost = RegisterAndDestroy();
        new SceneObject().Add<KestView>().RegisterMessage("Show");
        GC.Collect();
        Assert.False(lost.IsAlive);
    }

    // Its own method, so that no variable of the test holds the view.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference RegisterAndDestroy()
    {
        var view = new SceneObject().Add<KestView>();
        view.RegisterMessage("Show");
        EngineObject.DestroyNow(view.sceneObject);
        return new WeakReference(view);
    }

    [Fact]
    public void ManagersAreMadeOnceAndOutliveTheirScene()
    {
        var facade = KestFacade.Init();
        var manager = facade.AddManager<KestView>("ResourceManager");
        Assert.Same(manager, facade.AddManager<KestView>("ResourceManager"));
        // The name is already taken, so the new object is ignored and the first manager stays.
        facade.AddManager("ResourceManager", new object());
        Assert.Same(manager, facade.GetManager("ResourceManager"));
        Assert.Same(Scenes.persistent, manager.sceneObject.scene);
        Assert.Throws<InvalidCastException>(() => facade.GetManager<string>("ResourceManager"));
        facade.RemoveManager("ResourceManager");
        Assert.False(Alive(manager));
        Assert.False(facade.HasManager("ResourceManager"));
    }

    [Fact]
    public void AMessageTellsItselfAndKeepsAJsonBody()
    {
        var message = new KestJSONMessage("Refresh", new Json { { "id", 3 } });
        // This text is no JSON object, so the body given at construction must survive the
        // assignment.
        message.body = "no object";
        Assert.Equal(3, message.ReadInt("id"));
        Assert.Equal("Notification Name: Refresh\nBody:{\"id\":3}\nType:null", message.ToString());
        Assert.Equal("Notification Name: Show\nBody:null\nType:UI", new KestMessage("Show", null, "UI").ToString());
    }
}
