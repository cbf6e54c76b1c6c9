/*
 * Turns an inventory item into text or JSON and back. The text forms end in the constructor that
 * takes an id and the other fields, and the JSON forms likewise share one. Names and descriptions
 * fall back to a text for unknown items when the item is not valid.
 */
namespace Game;

/// <summary>One item of the player's inventory.</summary>
public class DataInventory : DataStock
{
    private const string unknown = "UnknownInventoryName";

    public DataInventory() { }
    public DataInventory(Json record) : this(record.Int("id"), record) { }

    public DataInventory(int id, Json record)
    {
        this.id = id;
        name = record.Text(PartField.name);
        state = KestJSONObjectReader.ReadStr(record, PartField.state);
        userFlag = KestJSONObjectReader.ReadStr(record, PartField.marks);
    }

    /// <summary>Reads "id|name|state|marks"; the marks may be missing.</summary>
    public DataInventory(string simpleString) : this(Number(simpleString.Split('|')[0]), simpleString.Split('|', 2)[^1]) { }

    /// <summary>Reads "name|state|marks".</summary>
    public DataInventory(int id, string simpleString)
    {
        // For "7|ore|x|L" the constructor above passes 7 and "ore|x|L", which gives the name
        // "ore", the state "x" and the marks "L".
        var fields = simpleString.Split('|');
        // A name and a state are required, so a text without any separator is refused.
        if (fields.Length < 2) throw new FormatException($"\"{simpleString}\" is no inventory item");
        this.id = id;
        name = fields[0];
        state = fields[1];
        userFlag = fields.ElementAtOrDefault(2) ?? "";
    }

    public string nameText => isValid ? KestLocalization.GetCore("Inventory", name) : KestLocalization.Get(unknown);
    public string descText => isValid ? KestLocalization.GetEmptyIfNull(KestLocalization.Core, "InventoryDesc", name) : nameText;
    public bool isLock => _CheckUserFlag(UserFlag_Lock) == set;

    public string CalcUserFlag_Lock_Set() => CalcUserFlag(UserFlag_Lock, set);

    public override Json ToJsonObject() =>
        new() { { "id", id }, { PartField.name, name }, { PartField.state, state }, { PartField.marks, userFlag } };

    /// <summary>
    /// With the id it suits the constructor that takes one string, without it the one that takes
    /// the id separately.
    /// </summary>
    public string ToSimpleString(bool containId) => (containId ? $"{id}|" : "") + $"{name}|{state}|{userFlag}";

    /// <summary>An item of the same kind that is in no list.</summary>
    public DataInventory Clone() => new() { name = name };
}
