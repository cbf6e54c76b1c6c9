/*
 * Keeps the battle's units in static collections, one for all and one by player, so the whole
 * program shares a single registry. Units come in through the Create methods and go out through
 * Die, Free and ForceFree, which the unit itself calls once it has changed its own state.
 */
namespace Game;

/// <summary>Makes, registers, finds and reuses the units of a battle.</summary>
public partial class UnitManager : Component
{
    /// <summary>
    /// Can be null, so callers have to check; only this class can set it.
    /// </summary>
    public static UnitManager? manager { get; private set; }

    /// <summary>Every registered unit in use, in the order of registration.</summary>
    public static KestLinkedList<Unit> allUnits { get; private set; } = new();

    /// <summary>
    /// Starts empty, and indexing it with a missing key throws.
    /// </summary>
    public static Dictionary<int, KestLinkedList<Unit>> playerUnits { get; private set; } = [];

    public static void Init() => throw new NotImplementedException();
    public static void Clear() => throw new NotImplementedException();

    public static SimpleUnit CreateSimpleUnit(PlayerData player, string name, int level, int star, bool useAttackDistance2) => throw new NotImplementedException();

    public static SimpleUnit CreateSimpleUnitByCreator(
        PlayerData player, string name, int level, int star, Unit? creator, bool additionalUseCreatorDriver) => throw new NotImplementedException();

    /// <summary>
    /// Insists on a summoner, where the method it calls accepts a null creator, and always turns on
    /// additionalUseCreatorDriver.
    /// </summary>
    public static SimpleUnit CreateSimpleUnitSummoned(PlayerData player, string name, int level, int star, Unit summoner) =>
        CreateSimpleUnitByCreator(player, name, level, star, summoner, true);

    public static SimpleUnit CreateSimpleUnitNoReg(PlayerData player, string name, int level, int star, UnitHideFlag unitHideFlag) => throw new NotImplementedException();
    public static PrefabUnit CreatePrefabUnit(PlayerData player, string name, int level, int star, bool useAttackDistance2) => throw new NotImplementedException();
    public static PrefabUnit CreatePrefabUnitNoReg(PlayerData player, string name, int level, int star, UnitHideFlag unitHideFlag) => throw new NotImplementedException();
    public static CustomUnit CreateCustomUnit(PlayerData player, int id, bool useAttackDistance2) => throw new NotImplementedException();
    public static CustomUnit CreateCustomUnitNoReg(PlayerData player, int id, UnitHideFlag unitHideFlag) => throw new NotImplementedException();

    public static KestLinkedList<Unit> GetUnits(int playerId) => throw new NotImplementedException();

    /// <summary>
    /// Unit.Die calls this when the state is already Dying and curHp is 0, but before the
    /// explosion, the drops and onDie.
    /// </summary>
    public static void Die(Unit unit) => throw new NotImplementedException();
    /// <summary>
    /// Reached from Unit.Free only after LetGo has cleared the buffs, the skills, onDie and the
    /// channel. A direct call would skip that cleanup.
    /// </summary>
    public static void Free(Unit unit) => throw new NotImplementedException();
    /// <summary>
    /// Comes after the same LetGo as Free, which also stops a unit that is already free from being
    /// handed back twice.
    /// </summary>
    public static void ForceFree(Unit unit) => throw new NotImplementedException();
}
