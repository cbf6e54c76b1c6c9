using System.Reflection;

namespace Orrery;

/// <summary>One behaviour of a scene object; override the hooks that it needs, the others cost nothing.</summary>
public abstract class Component : EngineObject
{
    private static readonly Dictionary<Type, Hooks> hooksByType = [];
    private static readonly string[] contactHooks = [nameof(OnContactBegin), nameof(OnContactStay), nameof(OnContactEnd)];

    internal int startSlot = -1;
    internal int stepSlot = -1;
    internal int lateSlot = -1;
    internal List<Routine>? routines;
    private Hooks hooks;
    private bool isOn = true;
    private bool isCreated;
    private bool isRunning;

    /// <summary>The component no longer takes part, but the hook that tells it so is still to run.</summary>
    private bool isLeaving;

    [Flags]
    private enum Hooks { None = 0, Start = 1, Step = 2, LateStep = 4, Contact = 8 }

    private enum Hook { Create, Enable, Start, Step, LateStep, Disable, Destroy }

    public SceneObject sceneObject { get; private set; } = null!;

    /// <summary>The name of its object.</summary>
    public override string name
    {
        get => sceneObject.name;
        set => sceneObject.name = value;
    }

    /// <summary>The component's own switch; off, it gets no steps and no contacts, but its routines go on.</summary>
    public bool enabled
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            isOn = value;
            if (isDestroyed || !sceneObject.activeInHierarchy) return;
            if (value) Enable();
            else Disable();
        }
    }

    public bool isActiveAndEnabled => isRunning;

    /// <summary>Runs once, before the call that added it returns, or at the first activation.</summary>
    protected virtual void OnCreate() { }

    /// <summary>Runs each time that it begins to take part in the game.</summary>
    protected virtual void OnEnable() { }

    /// <summary>Runs once, in the frame loop, before its first step.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnStep() { }

    /// <summary>Runs after all steps, routines and tweens of the frame.</summary>
    protected virtual void OnLateStep() { }

    protected virtual void OnDisable() { }
    protected virtual void OnDestroy() { }

    protected virtual void OnContactBegin(Contact contact) { }
    protected virtual void OnContactStay(Contact contact) { }
    protected virtual void OnContactEnd(Contact contact) { }

    protected internal virtual void OnApplicationPause(bool paused) { }
    protected internal virtual void OnApplicationFocus(bool focused) { }
    protected internal virtual void OnApplicationQuit() { }

    internal static Component Make(Type type, SceneObject owner)
    {
        if (!type.IsSubclassOf(typeof(Component)) || type.IsAbstract) throw new ArgumentException($"{type} can't be added to {owner.path}");
        var component = (Component)Activator.CreateInstance(type, nonPublic: true)!;
        component.sceneObject = owner;
        // What is added to a destroyed object never begins to live.
        component.isDestroyed = owner.isDestroyed;
        component.hooks = HooksOf(type);
        component.OnMade();
        return component;
    }

    /// <summary>What the engine's own components prepare on their object before anything is set on them.</summary>
    internal virtual void OnMade() { }

    private static Hooks HooksOf(Type type)
    {
        if (hooksByType.TryGetValue(type, out var known)) return known;
        var found = Hooks.None;
        if (Overrides(type, nameof(OnStart))) found |= Hooks.Start;
        if (Overrides(type, nameof(OnStep))) found |= Hooks.Step;
        if (Overrides(type, nameof(OnLateStep))) found |= Hooks.LateStep;
        foreach (var hook in contactHooks)
            if (Overrides(type, hook)) found |= Hooks.Contact;
        return hooksByType[type] = found;
    }

    private static bool Overrides(Type type, string hook)
    {
        const BindingFlags hidden = BindingFlags.Instance | BindingFlags.NonPublic;
        var takes = Array.ConvertAll(typeof(Component).GetMethod(hook, hidden)!.GetParameters(), parameter => parameter.ParameterType);
        return type.GetMethod(hook, hidden, takes)!.DeclaringType != typeof(Component);
    }

    public Routine StartRoutine(IEnumerator<Wait> body) => Routines.Start(this, body);

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopRoutines() => Routines.StopAll(this);

    /// <summary>What the engine's own components do when they begin to take part, before the hook for it runs.</summary>
    internal virtual void OnTakenIn() { }

    /// <summary>What the engine's own components do when they stop taking part, before the hook for it runs.</summary>
    internal virtual void OnTakenOut() { }

    internal void CopySwitch(Component from) => isOn = from.isOn;

    internal void Enter()
    {
        if (!sceneObject.activeInHierarchy) return;
        Create();
        if (isOn) Enable();
    }

    /// <summary>Begins the life of a whole tree: every created hook runs before the first enabled hook.</summary>
    internal static void Start(List<Component> components)
    {
        foreach (var component in components) component.Create();
        foreach (var component in components)
            if (component.isOn) component.Enable();
    }

    internal void Create()
    {
        if (isCreated || isDestroyed) return;
        isCreated = true;
        Run(Hook.Create);
    }

    private void Enable()
    {
        // Another's last hook may have switched it on again before its own had run.
        if (!isDestroyed) FinishDisable();
        if (isRunning || isDestroyed || !isCreated || !isOn || !sceneObject.activeInHierarchy) return;
        isRunning = true;
        if ((hooks & Hooks.Start) != 0) Steps.starts.Add(this);
        if ((hooks & Hooks.Step) != 0) Steps.steps.Add(this);
        if ((hooks & Hooks.LateStep) != 0) Steps.lateSteps.Add(this);
        OnTakenIn();
        Run(Hook.Enable);
    }

    private void Disable()
    {
        TakeOut();
        FinishDisable();
    }

    /// <summary>Ends the part that a whole tree takes, its routines for good, before any of its hooks can look around.</summary>
    internal static void Stop(List<Component> components)
    {
        foreach (var component in components) component.Leave();
        foreach (var component in components) component.FinishDisable();
    }

    private void Leave()
    {
        Routines.StopAll(this);
        TakeOut();
    }

    private void TakeOut()
    {
        if (!isRunning) return;
        isRunning = false;
        isLeaving = true;
        Steps.starts.Remove(this);
        Steps.steps.Remove(this);
        Steps.lateSteps.Remove(this);
        OnTakenOut();
    }

    internal override void BeginDestroy()
    {
        if (isDestroyed) return;
        MarkDestroyed();
        sceneObject.Remove(this);
        Destroys.Add(this);
    }

    internal void MarkDestroyed()
    {
        isDestroyed = true;
        Leave();
    }

    internal override void EndDestroy()
    {
        FinishDisable();
        FinishDestroy();
    }

    internal void FinishDisable()
    {
        if (!isLeaving) return;
        isLeaving = false;
        Run(Hook.Disable);
    }

    internal void FinishDestroy()
    {
        if (!isCreated) return;
        isCreated = false;
        Run(Hook.Destroy);
    }

    internal void RunStart()
    {
        hooks &= ~Hooks.Start;
        Run(Hook.Start);
    }

    internal bool hearsContacts => (hooks & Hooks.Contact) != 0;

    internal void RunContact(ContactPhase.Stage stage, Contact contact)
    {
        try
        {
            if (stage == ContactPhase.Stage.Begin) OnContactBegin(contact);
            else if (stage == ContactPhase.Stage.Stay) OnContactStay(contact);
            else OnContactEnd(contact);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error, this);
        }
    }

    internal void RunStep() => Run(Hook.Step);

    internal void RunLateStep() => Run(Hook.LateStep);

    private void Run(Hook hook)
    {
        try
        {
            switch (hook)
            {
                case Hook.Create: OnCreate(); break;
                case Hook.Enable: OnEnable(); break;
                case Hook.Start: OnStart(); break;
                case Hook.Step: OnStep(); break;
                case Hook.LateStep: OnLateStep(); break;
                case Hook.Disable: OnDisable(); break;
                case Hook.Destroy: OnDestroy(); break;
            }
        }
        catch (Exception error)
        {
            EngineLog.Exception(error, this);
        }
    }
}
