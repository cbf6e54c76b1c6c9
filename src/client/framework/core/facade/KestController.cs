/*
 * Routes messages by name through two maps: from a command name to a type, and from a view to the
 * names it hears. KestFacade and KestView register here; ExecuteCommand looks up the receivers
 * under m_syncRoot and runs them on the caller's thread. An engine reset drops the instance, so
 * the next use of it starts with empty maps.
 */
namespace KestFramework;

/// <summary>Brings each message to the command of its name, or else to all views that are registered for it.</summary>
public class KestController
{
    private static readonly Lock m_staticSyncRoot = new();
    private static volatile KestController? m_instance;

    private readonly Lock m_syncRoot = new();
    private Dictionary<string, Type> m_commandMap = null!;
    /// <summary>
    /// Ordered, so that views hear a message in the order in which they were added.
    /// </summary>
    private OrderedDictionary<IKestView, List<string>> m_viewCmdMap = null!;

    static KestController() => Engine.OnReset(() => m_instance = null);

    protected KestController() => InitializeController();

    public static KestController instance
    {
        get
        {
            // The ??= tests again inside the lock, so two threads that both find null here still
            // share one controller.
            if (m_instance is { } known) return known;
            lock (m_staticSyncRoot) return m_instance ??= new KestController();
        }
    }

    protected virtual void InitializeController()
    {
        m_commandMap = [];
        m_viewCmdMap = [];
    }

    /// <summary>Runs the receivers after the lock is released, so that they may register, withdraw and send in their turn.</summary>
    public virtual void ExecuteCommand(IKestMessage note)
    {
        Type? command;
        IKestView[] views = [];
        lock (m_syncRoot)
        {
            // The array is a snapshot: a view that an earlier receiver withdraws still gets this
            // message.
            if (!m_commandMap.TryGetValue(note.name, out command))
                views = [.. m_viewCmdMap.Where(entry => entry.Value.Contains(note.name)).Select(entry => entry.Key)];
        }
        // The type needs a public constructor without parameters; one that is no IKestCommand
        // gives null, and nothing runs.
        if (command is not null) (Activator.CreateInstance(command) as IKestCommand)?.Execute(note);
        foreach (var view in views) view.OnMessage(note);
    }

    public virtual void RegisterCommand(string commandName, Type commandType)
    {
        lock (m_syncRoot) m_commandMap[commandName] = commandType;
    }

    public virtual void RegisterViewCommand(IKestView view, IReadOnlyList<string> commandNames)
    {
        lock (m_syncRoot)
        {
            if (m_viewCmdMap.TryGetValue(view, out var names))
            {
                // Only new names are added: A and B joined by B and C become A, B, C.
                names.AddRange(commandNames.Except(names));
                return;
            }
            ForgetDestroyed();
            m_viewCmdMap.Add(view, [.. commandNames]);
        }
    }

    /// <summary>Else each lobby would leave its views behind.</summary>
    private void ForgetDestroyed()
    {
        // The array ends the enumeration before the first removal changes the map. The caller
        // holds m_syncRoot.
        foreach (var view in m_viewCmdMap.Keys.Where(view => !Alive(view)).ToArray()) m_viewCmdMap.Remove(view);
    }

    public virtual bool HasCommand(string commandName)
    {
        lock (m_syncRoot) return m_commandMap.ContainsKey(commandName);
    }

    public virtual void RemoveCommand(string commandName)
    {
        lock (m_syncRoot) m_commandMap.Remove(commandName);
    }

    public virtual void RemoveViewCommand(IKestView view, IReadOnlyList<string> commandNames)
    {
        lock (m_syncRoot)
        {
            if (!m_viewCmdMap.TryGetValue(view, out var names)) return;
            // The view keeps its entry, and so its place in the order, even with no names left.
            foreach (var name in commandNames) names.Remove(name);
        }
    }
}
