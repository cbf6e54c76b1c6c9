namespace Orrery;

/// <summary>The frame loop, and the way back to a fresh start.</summary>
public static class Engine
{
    private static readonly List<Action> resets = [];

    public static int seed { get; private set; }

    /// <summary>Set when the game has asked to end; the window loop stops after this frame.</summary>
    public static int? exitCode { get; private set; }

    /// <summary>Whether what the player types goes to the game's window.</summary>
    public static bool hasFocus { get; private set; }

    /// <summary>Each static class with state names here how it gets back to its beginning.</summary>
    public static void OnReset(Action reset) => resets.Add(reset);

    /// <summary>Destroys everything and starts over with the given random seed.</summary>
    public static void Restart(int newSeed = 0)
    {
        Scenes.DestroyAll();
        seed = newSeed;
        exitCode = null;
        hasFocus = false;
        // A reset can touch a class for the first time, which then adds its own.
        for (var i = 0; i < resets.Count; i++) resets[i]();
    }

    /// <summary>Runs one frame that lasts the given real time.</summary>
    public static void Frame(float seconds)
    {
        Scenes.ApplyLoads();
        Time.Advance(seconds);
        EngineLog.DeliverFromThreads();
        Steps.BeginFrame();
        PointerEvents.Step();
        Steps.RunStarts();
        ContactPhase.Run();
        Steps.RunSteps();
        Routines.RunAll(endOfFrame: false);
        Tweens.Step();
        SoundDevice.Step();
        Steps.RunLateSteps();
        Layouts.Apply();
        Drawing.DrawFrame();
        Routines.RunAll(endOfFrame: true);
        Destroys.RunAll();
    }

    /// <summary>Tells every component that the application was hidden or shown again.</summary>
    public static void Pause(bool paused) => ForAll(component => component.OnApplicationPause(paused));

    /// <summary>Tells every component that the keyboard has come to the window, or has left it.</summary>
    public static void Focus(bool focused)
    {
        hasFocus = focused;
        ForAll(component => component.OnApplicationFocus(focused));
    }

    /// <summary>Tells every component that the game ends, and ends it.</summary>
    public static void Quit(int code = 0)
    {
        if (exitCode is not null) return;
        exitCode = code;
        ForAll(component => component.OnApplicationQuit());
    }

    private static void ForAll(Action<Component> hook)
    {
        using var all = Scratch<Component>.Rent();
        foreach (var scene in Scenes.loaded)
            foreach (var root in scene.rootList) root.GetAllInChildren(all.list);
        foreach (var component in all.list) Guarded(hook, component);
    }

    private static void Guarded(Action<Component> hook, Component component)
    {
        try
        {
            hook(component);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error, component);
        }
    }
}
