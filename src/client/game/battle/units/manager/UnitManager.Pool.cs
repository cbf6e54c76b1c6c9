namespace Game;

/// <content>Keeps freed units for their next life.</content>
public partial class UnitManager
{
    /// <summary>Seconds that a freed unit waits, so that late callbacks find it parked and not in a new life.</summary>
    private const float recycleDelay = 3;

    /// <summary>Units that another one made keep their creator, so that bought ones never come from their pool.</summary>
    private readonly record struct PoolKey(UnitClass clazz, string name, int playerId, bool hasCreator);

    private static readonly Dictionary<PoolKey, Queue<Unit>> pools = [];
    private static readonly Queue<Unit> freed = [];

    protected override void OnStep()
    {
        while (freed.TryPeek(out var unit) && (unit == null || unit.freeTime + recycleDelay < Time.now))
        {
            freed.Dequeue();
            if (unit != null) Pool(unit);
        }
    }

    /// <summary>Sets a dying unit aside.</summary>
    public static void Die(Unit unit)
    {
        if (dieNode != null) unit.sceneObject.SetParent(dieNode);
        Unregister(unit);
    }

    public static void Free(Unit unit)
    {
        if (Park(unit)) freed.Enqueue(unit);
    }

    public static void ForceFree(Unit unit)
    {
        if (Park(unit)) Pool(unit);
    }

    /// <summary>Takes a unit out of the battle; false when it isn't kept.</summary>
    private static bool Park(Unit unit)
    {
        Unregister(unit);
        if (unit.unmanager || manager == null)
        {
            Destroy(unit.sceneObject);
            return false;
        }
        unit.sceneObject.SetActive(false);
        unit.sceneObject.SetParent(recycleNode, keepWorld: false);
        unit.sceneObject.localPosition = Const.FAR_AWAY;
        return true;
    }

    private static void Pool(Unit unit)
    {
        if (unit.unitClass is not (UnitClass.Simple or UnitClass.Prefab))
        {
            Destroy(unit.sceneObject);
            return;
        }
        var name = unit is PrefabUnit prefab ? prefab.prefabUnitName : unit.unitName;
        var key = new PoolKey(unit.unitClass, name, unit.playerId, unit is SimpleUnit { hasCreator: true });
        if (!pools.TryGetValue(key, out var pool)) pools.Add(key, pool = []);
        pool.Enqueue(unit);
    }

    /// <summary>The unit that has been in the pool longest.</summary>
    private static Unit? TakeFromPool(PoolKey key)
    {
        if (!pools.TryGetValue(key, out var pool)) return null;
        while (pool.TryDequeue(out var unit))
        {
            if (unit == null) continue;
            unit.sceneObject.SetParent(unitNode, keepWorld: false);
            unit.sceneObject.SetActive(true);
            return unit;
        }
        return null;
    }
}
