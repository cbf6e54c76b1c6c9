/*
 * Supplies the shared stock list with what is particular to inventory items: their count and
 * capacity, how a record becomes an item, and what is announced to Lua after a gain or a cost.
 */
namespace Game;

/// <summary>The items of the player's inventory.</summary>
public class DataInventoryList() : DataStockList<DataInventory>(dataTarget, "inventory")
{
    public const string dataTarget = "inventories";

    /// <summary>The new marks of an item.</summary>
    public record struct InventoryUserFlagSet(DataInventory inventory, string userFlag);

    public override int count => idDict.Count;
    public override int capacity => QXWorldData.totalInventoryCapacity;

    public KestRequestTask TaskPull() => PullTask("inventories.pull");

    public bool AS_UserFlagSet(List<InventoryUserFlagSet> sets, Json body) =>
        MarkAll(sets.ConvertAll(set => (set.inventory, set.userFlag)), body);

    /// <summary>
    /// A refused item stops here, before the list overload gets to see the body.
    /// </summary>
    public override bool AS_Cost(DataInventory item, Json body, string costType) =>
        CanChange(item, nameof(AS_Cost)) && AS_Cost([item], body, costType);

    protected override void OnAdd(DataInventory[] items, Json body) => KestLuaClient.Announce("QuestSystem.OnInventoryAdd", items);
    protected override void OnCost(DataInventory[] items, string costType) => KestLuaClient.Announce("QuestSystem.OnInventoryCost", items);

    /// <summary>
    /// A record is either the short text or an object with fields; in the second case its text is
    /// null.
    /// </summary>
    protected override DataInventory Make(Json record) => record.text is { } simple ? new DataInventory(simple) : new DataInventory(record);
}
