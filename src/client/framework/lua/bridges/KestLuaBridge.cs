namespace KestLua;

/// <summary>Base of the components that hand what happens to their object on to a script.</summary>
public abstract class KestLuaBridge : KestView, IMessageReceiver
{
    /// <summary>A script file that is run first, if it hasn't been yet.</summary>
    [Authored] public string luaFile = "";

    protected LuaFunction? funcUpdate;
    protected LuaFunction? funcFixedUpdate;
    protected LuaFunction? funcLateUpdate;

    /// <summary>The name of the script's class or module.</summary>
    private protected abstract string boundName { get; }

    /// <summary>Binds the component to a class or module of the scripts.</summary>
    public abstract LuaTable? LuaAwake(string name);

    /// <summary>Whether the script has a function for an event.</summary>
    private protected abstract bool Has(string hook);

    /// <summary>Begins a call of the script's function for an event; without one nothing happens.</summary>
    private protected abstract LuaCall Begin(string hook);

    /// <summary>Begins a call of a function that was looked up before.</summary>
    private protected abstract LuaCall Begin(LuaFunction? function);

    public override void OnMessage(IKestMessage message) => Begin("OnMessage").With(message).Run();

    public virtual void MC_OnMessage(IKestMessage message) => Begin("MC_OnMessage").With(message).Run();

    bool IMessageReceiver.KnowsMessage(string message) => Has(message);

    /// <summary>Hands on the other named messages to the script's function of that name.</summary>
    void IMessageReceiver.ReceiveMessage(string message, bool hasArgument, object? argument)
    {
        if (message == nameof(MC_OnMessage)) return;
        var call = Begin(message);
        if (hasArgument) call.With(argument).Run();
        else call.Run();
    }

    protected override void OnCreate()
    {
        if (luaFile.Length > 0) KestLuaClient.DoFile(luaFile);
        if (boundName.Length > 0) LuaAwake(boundName);
    }

    protected override void OnStart() => Begin("Start").With(this).Run();

    protected override void OnStep()
    {
        // Contacts are found once a frame, just before the steps.
        Begin(funcFixedUpdate).Run();
        Begin(funcUpdate).Run();
    }

    protected override void OnLateStep() => Begin(funcLateUpdate).Run();
    protected override void OnEnable() => Begin("OnEnable").Run();
    protected override void OnDisable() => Begin("OnDisable").Run();
    protected override void OnApplicationQuit() => Begin("OnApplicationQuit").Run();

    protected override void OnDestroy()
    {
        Begin("OnDestroy").Run();
        funcUpdate?.Dispose();
        funcFixedUpdate?.Dispose();
        funcLateUpdate?.Dispose();
    }
}
