namespace Orrery;

public abstract partial class Component
{
    private bool isCreated;
    private bool isRunning;

    private enum Hook { Create, Enable, Start, Step, LateStep, Disable, Destroy }

    /// <summary>What the engine's own components do when they begin to take part, before the hook for it runs.</summary>
    internal virtual void OnTakenIn() { }

    /// <summary>What the engine's own components do when they stop taking part, before the hooks for it have run.</summary>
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
        if (!isRunning) return;
        isRunning = false;
        LeaveSteps();
        OnTakenOut();
        Run(Hook.Disable);
    }

    /// <summary>The object was switched off: the component stops, and its routines end for good.</summary>
    internal void Leave()
    {
        if (sceneObject.activeInHierarchy) return;
        Routines.StopAll(this);
        Disable();
    }

    private void LeaveSteps()
    {
        Steps.starts.Remove(this);
        Steps.steps.Remove(this);
        Steps.lateSteps.Remove(this);
    }

    internal override void BeginDestroy()
    {
        if (isDestroyed) return;
        TakeOut();
        sceneObject.Remove(this);
        Destroys.Add(this);
    }

    internal void TakeOut()
    {
        isDestroyed = true;
        Routines.StopAll(this);
        LeaveSteps();
        OnTakenOut();
    }

    internal override void EndDestroy()
    {
        FinishDisable();
        FinishDestroy();
    }

    internal void FinishDisable()
    {
        if (!isRunning) return;
        isRunning = false;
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
