/*
 * Gives access to the shared controller and to a static table of managers by name. Init has to run
 * first; the constructor then fetches the controller through InitFramework. The command and view
 * methods pass on to that controller, while SendMessageCommand first wraps name and body in a
 * message and returns when the receivers have run. Managers made here are components on one object
 * that outlives scene changes. An engine reset empties the table and forgets facade and object.
 */
namespace KestFramework;

/// <summary>The way into the framework: sends messages, and keeps the managers that all scenes share.</summary>
public class KestFacade
{
    private static readonly Dictionary<string, object> m_Managers = [];
    private static KestFacade? _instance;
    private static SceneObject? m_ManagerNode;

    private KestController? _controller;

    static KestFacade() => Engine.OnReset(() =>
    {
        m_Managers.Clear();
        _instance = null;
        m_ManagerNode = null;
    });

    protected KestFacade() => InitFramework();

    /// <summary>The facade; null before the first <see cref="Init"/>.</summary>
    public static KestFacade? instance => _instance;

    public static KestFacade Init() => _instance ??= new KestFacade();

    /// <summary>
    /// Set during construction by InitFramework. An override that leaves out the base call leaves
    /// this null, because the field is private.
    /// </summary>
    public KestController controller => _controller!;

    /// <summary>The object that carries the managers through all scenes.</summary>
    public SceneObject managerNode
    {
        get
        {
            if (m_ManagerNode != null) return m_ManagerNode;
            // An active object of that name is taken over before a new one is made.
            m_ManagerNode = SceneObject.FindActive("FrameworkManager") ?? new SceneObject("FrameworkManager");
            m_ManagerNode.KeepAcrossScenes();
            return m_ManagerNode;
        }
    }

    protected virtual void InitFramework() => _controller ??= KestController.instance;

    public virtual void RegisterCommand(string commandName, Type commandType) => controller.RegisterCommand(commandName, commandType);
    public virtual void RemoveCommand(string commandName) => controller.RemoveCommand(commandName);
    public virtual bool HasCommand(string commandName) => controller.HasCommand(commandName);

    public void RegisterCommand(Type commandType, params string[] commandNames)
    {
        // Goes through the virtual method, so an override of it sees each name.
        foreach (var name in commandNames) RegisterCommand(name, commandType);
    }

    public void RemoveCommand(string[] commandNames)
    {
        foreach (var name in commandNames) RemoveCommand(name);
    }

    public void RegisterViewCommand(IKestView view, string commandName) => controller.RegisterViewCommand(view, [commandName]);
    public void RegisterViewCommand(IKestView view, string[] commandNames) => controller.RegisterViewCommand(view, commandNames);
    public void RemoveViewCommand(IKestView view, string commandName) => controller.RemoveViewCommand(view, [commandName]);
    public void RemoveMultiCommand(IKestView view, string[] commandNames) => controller.RemoveViewCommand(view, commandNames);

    /// <summary>
    /// A JSON object travels with readers for its fields; other bodies, a JSON array among them, go
    /// into a plain KestMessage.
    /// </summary>
    public void SendMessageCommand(string message, object? body = null) =>
        controller.ExecuteCommand(body is Json { kind: JsonKind.Object } json
            ? new KestJSONMessage(message, json)
            : new KestMessage(message, body));

    /// <summary>Registers an object unless the name is taken.</summary>
    public void AddManager(string typeName, object obj) => m_Managers.TryAdd(typeName, obj);

    /// <summary>
    /// The cast throws when the name already belongs to an object of another type.
    /// </summary>
    public T AddManager<T>(string typeName) where T : Component => (T)AddManager(typeName, typeof(T));

    /// <summary>The manager of a name; made on the shared object when there is none.</summary>
    public object AddManager(string typeName, Type type)
    {
        // A known manager comes back whatever its type; the requested type counts only when a new
        // one is made.
        if (m_Managers.TryGetValue(typeName, out var known)) return known;
        return m_Managers[typeName] = managerNode.Add(type);
    }

    public object? GetManager(string typeName) => m_Managers.GetValueOrDefault(typeName);
    /// <summary>
    /// An unknown name gives null, but a manager that is not a T makes the cast throw.
    /// </summary>
    public T? GetManager<T>(string typeName) where T : class => (T?)GetManager(typeName);
    public bool HasManager(string typeName) => m_Managers.ContainsKey(typeName);

    public void RemoveManager(string typeName)
    {
        // A component is destroyed along with its entry; any other object merely leaves the table.
        if (m_Managers.Remove(typeName, out var manager) && manager is Component component) EngineObject.Destroy(component);
    }
}
