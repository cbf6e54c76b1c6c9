using System.Reflection;

namespace Orrery;

/// <summary>One behaviour of a scene object; override the hooks that it needs, the others cost nothing.</summary>
public abstract partial class Component : EngineObject
{
    private static readonly Dictionary<Type, Hooks> hooksByType = [];
    private static readonly string[] contactHooks = [nameof(OnContactBegin), nameof(OnContactStay), nameof(OnContactEnd)];

    internal int startSlot = -1;
    internal int stepSlot = -1;
    internal int lateSlot = -1;
    internal List<Routine>? routines;
    private Hooks hooks;
    private bool isOn = true;

    [Flags]
    private enum Hooks { None = 0, Start = 1, Step = 2, LateStep = 4, Contact = 8 }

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
}
