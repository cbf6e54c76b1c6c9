/*
 * Hands out the units of a battle, keeps the registered ones in lists by player, searches these
 * lists by distance, and reuses simple and prefab units. A Create method asks TakeFromPool first,
 * builds a unit only when none fits, and then registers it. Die takes a unit out of the lists,
 * while Free and ForceFree also park its object. Free leaves it in a waiting queue that OnStep
 * empties into the pools, and ForceFree skips that wait. The state is static, so Init has to run
 * before units are made, because it creates the scene nodes that hold them.
 */
using System.Runtime.InteropServices;
using System.Text;

namespace Game;

/// <summary>Makes, registers, finds and reuses the units of a battle.</summary>
public class UnitManager : Component
{
    /// <summary>Ids go on from 0 after this many.</summary>
    private const int ID_RANGE = 10_000_000;

    /// <summary>Seconds that a freed unit waits, so that late callbacks find it parked and not in a new life.</summary>
    private const float recycleDelay = 3;

    /// <summary>The units that were found last, and how far away they are.</summary>
    private static readonly List<Unit> found = [];
    /// <summary>
    /// Squared distances, where entry i belongs to entry i of found. Both lists are filled in pairs
    /// and sorted together.
    /// </summary>
    private static readonly List<float> distances = [];

    /// <summary>
    /// One queue for each key. Pool and the Create methods must build equal keys for the same kind
    /// of unit, or a pooled unit is never found again.
    /// </summary>
    private static readonly Dictionary<PoolKey, Queue<Unit>> pools = [];

    /// <summary>Units that are free, but not in their pool yet.</summary>
    private static readonly Queue<Unit> freed = [];

    /// <summary>
    /// Parent of new units and of those taken back from a pool.
    /// </summary>
    private static SceneObject unitNode = null!;
    /// <summary>
    /// Parent of units between Die and Free.
    /// </summary>
    private static SceneObject dieNode = null!;
    /// <summary>
    /// Parent of parked units, both those that still wait and those in a pool.
    /// </summary>
    private static SceneObject recycleNode = null!;
    /// <summary>
    /// The drawing slot of the next simple unit, from 0 to 9,999.
    /// </summary>
    private static int unitCounter;
    /// <summary>
    /// The id that the next new unit gets. A unit from the pool keeps its old one.
    /// </summary>
    private static int unitIdCounter;

    /// <summary>
    /// Static fields outlive the scene, so an engine reset has to empty them too.
    /// </summary>
    static UnitManager() => Engine.OnReset(ForgetAll);

    /// <summary>
    /// Set from Init until Clear or a reset. While it is null, Park destroys units instead of
    /// keeping them.
    /// </summary>
    public static UnitManager? manager { get; private set; }

    /// <summary>Every registered unit in use, in the order of registration.</summary>
    public static KestLinkedList<Unit> allUnits { get; } = new();

    /// <summary>
    /// The units of allUnits, split by playerId. Unregister finds the list through the unit's
    /// playerId, so that must not change while the unit is registered.
    /// </summary>
    public static Dictionary<int, KestLinkedList<Unit>> playerUnits { get; } = [];

    /// <summary>Begins anew with an empty manager in the active scene.</summary>
    public static void Init()
    {
        // The old object must go before ForgetAll, which drops the only reference used here to
        // reach it.
        if (manager != null) DestroyNow(manager.sceneObject);
        // This sets manager to null, so it has to come before the new manager is assigned.
        ForgetAll();
        manager = new SceneObject(nameof(UnitManager)).Add<UnitManager>();
        unitNode = new SceneObject("Units", manager.sceneObject);
        recycleNode = new SceneObject("UnitsRecycle", manager.sceneObject);
        dieNode = new SceneObject("UnitsDie", manager.sceneObject);
    }

    /// <summary>
    /// Drops references only and destroys no scene object; Init and Clear do that themselves
    /// beforehand. Ids begin at 1 again.
    /// </summary>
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
        // Makes a second call, or one before Init, do nothing.
        if (manager == null) return;
        // The units are gathered in a list of their own first, since freeing moves objects to
        // another parent while the loop runs.
        using var all = Scratch<Unit>.Rent();
        manager.sceneObject.GetAllInChildren(all.list);
        // Freeing comes while the manager and its nodes still exist; ForgetAll is last, as it
        // clears the field that Destroy reads.
        foreach (var unit in all.list) unit.ForceFree();
        Destroy(manager.sceneObject);
        ForgetAll();
    }

    /// <summary>Scripts may call it; units are freed one by one, or all by <see cref="Clear"/>.</summary>
    public static void FreeAll() { }

    /// <summary>
    /// Gives the live list and not null: an unknown id gets an empty list that stays in
    /// playerUnits, so even a mere question can add an entry.
    /// </summary>
    public static KestLinkedList<Unit> GetUnits(int playerId)
    {
        if (!playerUnits.TryGetValue(playerId, out var units)) playerUnits.Add(playerId, units = new KestLinkedList<Unit>());
        return units;
    }

    /// <summary>
    /// Takes two nodes from the unit, one for each list, because a linked list node can sit in one
    /// list only. Returns the unit so that callers can end with it.
    /// </summary>
    private static T Register<T>(T unit) where T : Unit
    {
        allUnits.AddLast(unit.listNodes.Take());
        GetUnits(unit.playerId).AddLast(unit.listNodes.Take());
        return unit;
    }

    /// <summary>
    /// Also runs for units that are in neither list, such as one that went through Die before it is
    /// freed, so Remove has to bear that.
    /// </summary>
    private static void Unregister(Unit unit)
    {
        allUnits.Remove(unit);
        GetUnits(unit.playerId).Remove(unit);
    }

    /// <summary>
    /// Looks only among pooled units without a creator. A new unit gets its values from Init, a
    /// reused one from Renew.
    /// </summary>
    public static SimpleUnit CreateSimpleUnit(PlayerData player, string name, int level, int star, bool useAttackDistance2)
    {
        if (TakeFromPool(new PoolKey(UnitClass.Simple, name, player.playerId, hasCreator: false)) is not SimpleUnit unit)
        {
            unit = NewSimple(player, name);
            unit.Init(player, name, level, star, useAttackDistance2, UnitHideFlag.Normal, null, false);
            return Register(unit);
        }
        // A pooled unit with level 5 and star 1 that is asked for as level 6 and star 1 counts as
        // different and is recalculated.
        var isOtherLevel = level != unit.part.levelBase || star != unit.part.star;
        Renew(unit, isOtherLevel, level, star, useAttackDistance2);
        return Register(unit);
    }

    /// <summary>A unit that another one made, and that gets what this one gives to its creations.</summary>
    public static SimpleUnit CreateSimpleUnitByCreator(
        PlayerData player, string name, int level, int star, Unit? creator, bool additionalUseCreatorDriver)
    {
        // With a null creator the key equals that of CreateSimpleUnit, so both then share one
        // pool.
        if (TakeFromPool(new PoolKey(UnitClass.Simple, name, player.playerId, creator != null)) is not SimpleUnit unit)
        {
            unit = NewSimple(player, name);
            // A new unit takes over its creator's choice of attack distance; without a creator it
            // is false.
            var useAttackDistance2 = creator != null && creator.useAttackDistance2;
            unit.Init(player, name, level, star, useAttackDistance2, UnitHideFlag.Normal, creator, additionalUseCreatorDriver);
            return Register(unit);
        }
        // The level is set before Reinit, which runs in either case and starts the next life.
        if (level != unit.part.levelBase || star != unit.part.star) unit.SetLevel(level, star, true);
        unit.Reinit();
        return Register(unit);
    }

    /// <summary>
    /// Goes through the creator's path with the summoner as creator and with
    /// additionalUseCreatorDriver switched on.
    /// </summary>
    public static SimpleUnit CreateSimpleUnitSummoned(PlayerData player, string name, int level, int star, Unit summoner) =>
        CreateSimpleUnitByCreator(player, name, level, star, summoner, true);

    /// <summary>For bases, editors and previews.</summary>
    public static SimpleUnit CreateSimpleUnitNoReg(PlayerData player, string name, int level, int star, UnitHideFlag unitHideFlag)
    {
        // Neither the pool nor the lists are touched, so the searches can't find this unit.
        var unit = NewSimple(player, name);
        unit.Init(player, name, level, star, false, unitHideFlag, null, false);
        // Makes Park destroy the unit when it is freed, instead of keeping it for a battle.
        unit.unmanager = true;
        return unit;
    }

    /// <summary>
    /// The name given here must equal the prefabUnitName that Pool puts in its key, or nothing is
    /// reused.
    /// </summary>
    public static PrefabUnit CreatePrefabUnit(PlayerData player, string name, int level, int star, bool useAttackDistance2)
    {
        if (TakeFromPool(new PoolKey(UnitClass.Prefab, name, player.playerId, hasCreator: false)) is not PrefabUnit unit)
        {
            unit = NewAssembled<PrefabUnit>(name);
            unit.Init(player, name, level, star, useAttackDistance2, UnitHideFlag.Normal);
            return Register(unit);
        }
        // A unit without a root part counts as different. The null check stands first because the
        // other two read the root part.
        var isOtherLevel = unit.rootPart == null || level != unit.rootPart.level || star != unit.rootPart.star;
        Renew(unit, isOtherLevel, level, star, useAttackDistance2);
        return Register(unit);
    }

    /// <summary>
    /// Built anew on each call and left out of both lists, so the searches don't see it.
    /// </summary>
    public static PrefabUnit CreatePrefabUnitNoReg(PlayerData player, string name, int level, int star, UnitHideFlag unitHideFlag)
    {
        var unit = NewAssembled<PrefabUnit>(name);
        unit.Init(player, name, level, star, false, unitHideFlag);
        return unit;
    }

    /// <summary>
    /// Asks no pool, because Pool destroys custom units instead of storing them.
    /// </summary>
    public static CustomUnit CreateCustomUnit(PlayerData player, int id, bool useAttackDistance2)
    {
        var unit = NewAssembled<CustomUnit>($"{id}");
        unit.Init(player, id, useAttackDistance2, UnitHideFlag.Normal);
        return Register(unit);
    }

    /// <summary>
    /// Like CreateCustomUnit, but unregistered and with the short attack choice fixed to false.
    /// </summary>
    public static CustomUnit CreateCustomUnitNoReg(PlayerData player, int id, UnitHideFlag unitHideFlag)
    {
        var unit = NewAssembled<CustomUnit>($"{id}");
        unit.Init(player, id, false, unitHideFlag);
        return unit;
    }

    /// <summary>The unit that was just made, or none when its records are damaged; what there is of it is destroyed then.</summary>
    internal static T? IfSound<T>(T unit) where T : Unit
    {
        if (!unit.isError) return unit;
        // Has to be set before ForceFree: Park then destroys the damaged unit, which would
        // otherwise be offered for reuse.
        unit.unmanager = true;
        unit.ForceFree();
        return null;
    }

    /// <summary>Brings a unit from the pool to what is asked for; it is recalculated only when it differs.</summary>
    private static void Renew(Unit unit, bool isOtherLevel, int level, int star, bool useAttackDistance2)
    {
        if (isOtherLevel)
        {
            // Passes false because SetLevel on the next line recalculates anyway; so two changes
            // cost one recalculation.
            unit.SetUseAttackDistance2(useAttackDistance2, false);
            unit.SetLevel(level, star, true);
        }
        else if (useAttackDistance2 != unit.useAttackDistance2)
        {
            unit.SetUseAttackDistance2(useAttackDistance2, true);
        }
        // Comes after the attack distance is set, since Reinit of an assembled unit keeps the
        // value it finds.
        unit.Reinit();
    }

    /// <summary>
    /// Gives only an object under unitNode and an id; the caller must still call Init on the unit.
    /// </summary>
    private static T NewAssembled<T>(string name) where T : AssembleUnit
    {
        var unit = new SceneObject("Loading_" + name, unitNode).Add<T>();
        unit.id = NextId();
        return unit;
    }

    /// <summary>
    /// Returns the counter and then moves it on: after 9,999,999 comes 0, so an id is unique only
    /// within one round.
    /// </summary>
    private static int NextId()
    {
        var id = unitIdCounter;
        unitIdCounter = (unitIdCounter + 1) % ID_RANGE;
        return id;
    }

    private static SimpleUnit NewSimple(PlayerData player, string name)
    {
        SimpleUnitDefine.GetModelRef(name, out var modelName, out var scale, out var color);
        // An empty model name means that the model is called like the unit.
        if (modelName == "") modelName = name;
        // A name without a model record of its own is taken from the SimpleUnit folder: "abc"
        // becomes "SimpleUnit/abc".
        if (InfoModel.GetIfHas(modelName) is null) modelName = "SimpleUnit/" + modelName;
        var model = Model.CreateModel(modelName, player.faction, color, scale, "");
        model.NewforSimpleUnit();
        model.sceneObject.SetParent(unitNode, keepWorld: false);
        PutOnTop(model);
        var unit = model.sceneObject.GetOrAdd<SimpleUnit>();
        unit.New(model);
        unit.id = NextId();
        return unit;
    }

    /// <summary>Later units are drawn over earlier ones.</summary>
    private static void PutOnTop(Model model)
    {
        // Every renderer of the unit is shifted by the same amount, so their order within the unit
        // stays. In slot 3, an order of 2 becomes 2 + 3 * sortLayerUnitRange. Inactive renderers
        // are included, as they may be shown later.
        using var renderers = Scratch<Renderer>.Rent();
        model.sceneObject.GetAllInChildren(renderers.list, inactive: true);
        foreach (var renderer in renderers.list)
            if (renderer.sortingLayer == SortingLayer.Unit) renderer.sortingOrder += unitCounter * QXConst.sortLayerUnitRange;
        // Starts over after 10,000 units to keep the orders bounded; from then on a new unit can
        // lie under an older one.
        unitCounter = (unitCounter + 1) % 10_000;
    }

    /// <summary>The living units of a player near another one, the nearest first; the list is good until the next such question.</summary>
    public static List<Unit> GetNearestUnits(Unit from, int playerId, float radius, bool checkChannel, Func<Unit, bool>? unitCheckFunc) =>
        Collect(from.position, from, playerId, radius, checkChannel, from.channel, unitCheckFunc);

    /// <summary>
    /// Searches around a point: no unit is left out as the asker, and the lane comes from the
    /// caller. It refills the same shared list.
    /// </summary>
    public static List<Unit> GetNearestUnits(
        Vector3 pos, int playerId, float radius, bool checkChannel, int channel, Func<Unit, bool>? unitCheckFunc) =>
        Collect(pos, null, playerId, radius, checkChannel, channel, unitCheckFunc);

    /// <summary>
    /// Leaves the shared list alone, so a result of GetNearestUnits stays good after this call.
    /// </summary>
    public static Unit? GetNearestUnit(Unit from, int playerId, float radius, bool checkChannel, Func<Unit, bool>? unitCheckFunc) =>
        Nearest(from.position, from, playerId, radius, checkChannel, from.channel, unitCheckFunc);

    /// <summary>
    /// Counts from a point, so a unit standing right on it can be the answer.
    /// </summary>
    public static Unit? GetNearestUnit(
        Vector3 position, int playerId, float radius, bool checkChannel, int channel, Func<Unit, bool>? unitCheckFunc) =>
        Nearest(position, null, playerId, radius, checkChannel, channel, unitCheckFunc);

    /// <summary>
    /// The result is the static list itself. unitCheckFunc must therefore not call GetNearestUnits,
    /// which would empty the list in the middle of this loop.
    /// </summary>
    private static List<Unit> Collect(
        Vector3 pos, Unit? except, int playerId, float radius, bool checkChannel, int channel, Func<Unit, bool>? unitCheckFunc)
    {
        found.Clear();
        distances.Clear();
        for (var node = GetUnits(playerId).First; node is not null; node = node.Next)
        {
            var distance = Distance(node.Value, pos, except, checkChannel, channel);
            // With radius 5 the limit is 25, and a unit at exactly 5 is out. An infinite distance
            // fails even against an infinite radius. A null check function lets a unit pass.
            if (!(distance < radius * radius) || unitCheckFunc?.Invoke(node.Value) == false) continue;
            found.Add(node.Value);
            distances.Add(distance);
        }
        // Sorts by distance and moves the units along with their keys. Units at equal distance
        // come in no fixed order.
        CollectionsMarshal.AsSpan(distances).Sort(CollectionsMarshal.AsSpan(found));
        return found;
    }

    private static Unit? Nearest(
        Vector3 pos, Unit? except, int playerId, float radius, bool checkChannel, int channel, Func<Unit, bool>? unitCheckFunc)
    {
        Unit? nearest = null;
        // Starting at the squared radius makes the range check and the search for the minimum one
        // comparison.
        var best = radius * radius;
        for (var node = GetUnits(playerId).First; node is not null; node = node.Next)
        {
            var distance = Distance(node.Value, pos, except, checkChannel, channel);
            // With radius 10, best is 100; a unit at 6 lowers it to 36, and one at 8 then fails
            // with 64 before its check function is called. On a tie the earlier registered unit
            // stays.
            if (distance < best && unitCheckFunc?.Invoke(node.Value) != false) (nearest, best) = (node.Value, distance);
        }
        return nearest;
    }

    /// <summary>The square of a unit's distance; infinite for one that doesn't count.</summary>
    private static float Distance(Unit unit, Vector3 pos, Unit? except, bool checkChannel, int channel)
    {
        // Infinity fails every "less than" test of the callers, so they need no filter of their
        // own.
        if (unit == null || ReferenceEquals(unit, except) || !unit.isAlive) return float.PositiveInfinity;
        return checkChannel && unit.channel != channel ? float.PositiveInfinity : KestDir2D.DistanceSqr(unit.position, pos);
    }

    protected override void OnStep()
    {
        // The queue is in order of freeing, so the loop may stop at the first unit that still has
        // to wait. One freed at second 10 leaves after second 13. Destroyed units are dropped
        // without a wait.
        while (freed.TryPeek(out var unit) && (unit == null || unit.freeTime + recycleDelay < Time.now))
        {
            freed.Dequeue();
            if (unit != null) Pool(unit);
        }
    }

    /// <summary>Sets a dying unit aside.</summary>
    public static void Die(Unit unit)
    {
        // The object stays in the scene for its death, but the unit leaves the lists at once, so
        // the searches no longer meet it.
        if (dieNode != null) unit.sceneObject.SetParent(dieNode);
        Unregister(unit);
    }

    /// <summary>
    /// A unit that Park destroyed is not queued.
    /// </summary>
    public static void Free(Unit unit)
    {
        if (Park(unit)) freed.Enqueue(unit);
    }

    /// <summary>
    /// Skips the delay, so the unit can be handed out again by the very next Create call.
    /// </summary>
    public static void ForceFree(Unit unit)
    {
        if (Park(unit)) Pool(unit);
    }

    /// <summary>Takes a unit out of the battle; false when it isn't kept.</summary>
    private static bool Park(Unit unit)
    {
        Unregister(unit);
        // Without a manager there is no node to keep the unit under.
        if (unit.unmanager || manager == null)
        {
            Destroy(unit.sceneObject);
            return false;
        }
        unit.sceneObject.SetActive(false);
        unit.sceneObject.SetParent(recycleNode, keepWorld: false);
        // Set after the change of parent, because a local position counts from the new parent.
        unit.sceneObject.localPosition = Const.FAR_AWAY;
        return true;
    }

    private static void Pool(Unit unit)
    {
        // Only these two classes are looked up in the pools; a custom unit would lie there unused.
        if (unit.unitClass is not (UnitClass.Simple or UnitClass.Prefab))
        {
            Destroy(unit.sceneObject);
            return;
        }
        // LoadInfos sets a prefab's unitName from its main frame's record, so the key needs the
        // name that CreatePrefabUnit was asked for.
        var name = unit is PrefabUnit prefab ? prefab.prefabUnitName : unit.unitName;
        // A prefab unit gets false here, which matches the key in CreatePrefabUnit.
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
            // A unit may have been destroyed while it waited in the pool; such entries are thrown
            // away and the next one is tried.
            if (unit == null) continue;
            // Undoes the parent and the inactive state from Park, but not the far position.
            unit.sceneObject.SetParent(unitNode, keepWorld: false);
            unit.sceneObject.SetActive(true);
            return unit;
        }
        return null;
    }

    /// <summary>
    /// Accepts null, and reads the AI through Living, so a unit without one gives empty fields.
    /// </summary>
    public static string DebugMsg(Unit? unit)
    {
        if (unit == null) return "[unit is null]";
        var ai = unit.sceneObject.Get<QXUnitAI>();
        var place = unit.sceneObject;
        return $"{place.name}:pl={unit.playerId}:id={unit.id}:cl={unit.channel}:st={unit.state}:tp={place.position}:ps={unit.position}" +
            $":cm={ai.Living()?.PeekCmd()}:ac={ai.Living()?.channel}:tl={unit.inTelport}:hp={unit.curHp}" +
            $":tw=t={(Tweens.IsPlaying(place) ? "yes" : "no")}" +
            $":fa={Numbers.Text(unit.rotateZ)}:up={place.up}:sc={Numbers.Text(place.localScale.x)}";
    }

    public static string Debug()
    {
        var text = new StringBuilder();
        // Reads playerUnits directly, since GetUnits would add empty lists just by looking.
        for (var player = 0; player < 2; player++) List(text, $"playerUnits{player}", playerUnits.GetValueOrDefault(player));
        List(text, "allUnits", allUnits);
        Waiting(text, "~~m_RecycleDelay=", freed);
        text.Append("~~m_Recycle\n");
        // Shows the first letter of the class, such as S for Simple. Whether the pool is for units
        // with a creator isn't printed, so two lines can look alike.
        foreach (var (key, pool) in pools) Waiting(text, $"~~m_Recycle: [{key.clazz.ToString()[0]}.{key.name}.{key.playerId}]=", pool);
        text.Append("\n==================================\n");
        // Without a manager there are no nodes to list.
        if (manager == null) return text.ToString();
        Children(text, "~~m_UnitNode=", unitNode);
        Children(text, "~~m_DieNode=", dieNode);
        Children(text, "~~m_RecycleNode=", recycleNode);
        return text.ToString();
    }

    /// <summary>
    /// Tells a player without a list ("null") from one whose list is empty ("0").
    /// </summary>
    private static void List(StringBuilder text, string name, KestLinkedList<Unit>? units)
    {
        text.Append("~~").Append(name).Append('=').Append(units is null ? "null" : $"{units.Count}").Append('\n');
        if (units is null) return;
        foreach (var unit in units) text.Append($"{unit.id}:{unit.unitName}, ");
        text.Append('\n');
    }

    /// <summary>
    /// The count includes destroyed units, which are then left out of the names.
    /// </summary>
    private static void Waiting(StringBuilder text, string name, Queue<Unit> units)
    {
        text.Append(name).Append(units.Count).Append('\n');
        foreach (var unit in units)
            if (unit != null) text.Append($"{unit.id}:{unit.name}:time={Numbers.Text(unit.freeTime)}, ");
        text.Append('\n');
    }

    /// <summary>
    /// A child without a unit still gets its line, through the null case of DebugMsg.
    /// </summary>
    private static void Children(StringBuilder text, string name, SceneObject node)
    {
        text.Append(name).Append(node.children.Count).Append('\n');
        foreach (var child in node.children) text.Append(DebugMsg(child.Get<Unit>())).Append('\n');
    }

    /// <summary>Units that another one made keep their creator, so that bought ones never come from their pool.</summary>
    private readonly record struct PoolKey(UnitClass clazz, string name, int playerId, bool hasCreator);
}
