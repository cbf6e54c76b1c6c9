namespace Orrery;

/// <content>How it begins and ends, and how its hooks are called.</content>
public abstract partial class Component
{
    private bool isCreated;
    private bool isRunning;

    /// <summary>The component no longer takes part, but the hook that tells it so is still to run.</summary>
    private bool isLeaving;

    private enum Hook { Create, Enable, Start, Step, LateStep, Disable, Destroy }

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
