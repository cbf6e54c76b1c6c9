namespace Game;

/// <summary>Makes, registers, finds and reuses the units of a battle.</summary>
public partial class UnitManager : Component
{
    private static SceneObject unitNode = null!;
    private static SceneObject dieNode = null!;
    private static SceneObject recycleNode = null!;

    static UnitManager() => Engine.OnReset(ForgetAll);

    public static UnitManager? manager { get; private set; }

    /// <summary>Every registered unit in use, in the order of registration.</summary>
    public static KestLinkedList<Unit> allUnits { get; } = new();

    public static Dictionary<int, KestLinkedList<Unit>> playerUnits { get; } = [];

    /// <summary>Begins anew with an empty manager in the active scene.</summary>
    public static void Init()
    {
        if (manager != null) DestroyNow(manager.sceneObject);
        ForgetAll();
        manager = new SceneObject(nameof(UnitManager)).Add<UnitManager>();
        unitNode = new SceneObject("Units", manager.sceneObject);
        recycleNode = new SceneObject("UnitsRecycle", manager.sceneObject);
        dieNode = new SceneObject("UnitsDie", manager.sceneObject);
    }

    private static void ForgetAll()
    {
        allUnits.Clear();
        playerUnits.Clear();
        pools.Clear();
        freed.Clear();
        manager = null;
        unitCounter = 0;
        unitIdCounter = 1;
    }

    /// <summary>The end of a battle: frees all units and destroys them with their pools.</summary>
    public static void Clear()
    {
        if (manager == null) return;
        using var all = Scratch<Unit>.Rent();
        manager.sceneObject.GetAllInChildren(all.list);
        foreach (var unit in all.list) unit.ForceFree();
        Destroy(manager.sceneObject);
        ForgetAll();
    }

    /// <summary>Scripts may call it; units are freed one by one, or all by <see cref="Clear"/>.</summary>
    public static void FreeAll() { }

    public static KestLinkedList<Unit> GetUnits(int playerId)
    {
        if (!playerUnits.TryGetValue(playerId, out var units)) playerUnits.Add(playerId, units = new KestLinkedList<Unit>());
        return units;
    }

    private static T Register<T>(T unit) where T : Unit
    {
        allUnits.AddLast(unit.listNodes.Take());
        GetUnits(unit.playerId).AddLast(unit.listNodes.Take());
        return unit;
    }

    private static void Unregister(Unit unit)
    {
        allUnits.Remove(unit);
        GetUnits(unit.playerId).Remove(unit);
    }
}
