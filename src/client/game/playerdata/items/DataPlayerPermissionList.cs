/*
 * Keeps the player's permissions by name and answers whether packages of parts and affixes may be
 * rolled. Read rebuilds the dictionary from a reply, and lookups by id go through
 * InfoPlayerPermission to the name. The indexers warn about a permission that isn't there, while
 * the package checks take it silently as not held.
 */
namespace Game;

/// <summary>What the player has unlocked.</summary>
public class DataPlayerPermissionList() : DataMirror(dataTarget)
{
    public const string dataTarget = "playerPermissions";

    private const string always = "Basic";
    private const string levelPackage = "Part_Level";

    private readonly Dictionary<string, DataPlayerPermission> _dictString = [];

    public int this[string name] => Amount(Get(name), name);
    public int this[int id] => Amount(Get(id), $"{id}");

    public DataPlayerPermission? Get(string name) => _dictString.GetValueOrDefault(name);
    public DataPlayerPermission? Get(int id) => InfoPlayerPermission.Get(id) is { } kind ? Get(kind.name) : null;

    /// <summary>
    /// A missing permission gives 0 like one that is held at 0; only the warning tells them apart.
    /// </summary>
    private static int Amount(DataPlayerPermission? permission, string name)
    {
        if (permission is null) KestLog.Warning($"DataPlayerPermission.Get : {name} not found");
        return permission?.amount ?? 0;
    }

    protected override bool isCounted => false;

    protected override void Read(Json data)
    {
        _dictString.Clear();
        data.Each(record =>
        {
            var id = record.Int("id");
            // An id without a definition has no name to be stored under, so it is skipped.
            if (InfoPlayerPermission.Get(id) is not { } kind)
                KestLog.Warning($"DataPlayerPermissionList.FillData : undefine id found {id}");
            else _dictString.Add(kind.name, new DataPlayerPermission { id = id, name = kind.name, amount = record.Int("a") });
        });
    }

    public void Check()
    {
        // Raises negative amounts to 0 and leaves the others as they are.
        foreach (var permission in _dictString.Values) permission.amount = Math.Max(permission.amount, 0);
    }

    /// <summary>Whether affixes of a package may be rolled.</summary>
    public bool HasAffixPackage(string package) =>
        IsFree(package) || Has(_dictString.ContainsKey(package) ? package : $"Affix_Level{package}");

    /// <summary>Whether parts of a package may be rolled; some need a base level instead of a permission.</summary>
    public bool HasPartPackage(string package)
    {
        if (IsFree(package)) return true;
        if (!package.StartsWith(levelPackage, StringComparison.Ordinal)) return Has($"Part_{package}");
        // The digits behind the prefix count tens of base levels: "Part_Level3" needs level 30,
        // and "Part_Level0" is open to everyone.
        var level = Numbers.ParseInt(package[levelPackage.Length..]) * 10;
        return level < 1 || QXWorldData.playerBase.level >= level;
    }

    private static bool IsFree(string package) => package is "" or always;
    private bool Has(string name) => Get(name)?.amount > 0;
}
