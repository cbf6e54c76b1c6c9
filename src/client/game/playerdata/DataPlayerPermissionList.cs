namespace Game;

/// <summary>What the player has unlocked.</summary>
public partial class DataPlayerPermissionList
{
    private const string always = "Basic";
    private const string levelPackage = "Part_Level";

    private readonly Dictionary<string, DataPlayerPermission> _dictString = [];

    /// <summary>Whether affixes of a package may be rolled.</summary>
    public bool HasAffixPackage(string package) => IsFree(package) || Has(_dictString.ContainsKey(package) ? package : $"Affix_Level{package}");

    /// <summary>Whether parts of a package may be rolled; some need a base level instead of a permission.</summary>
    public bool HasPartPackage(string package)
    {
        if (IsFree(package)) return true;
        if (!package.StartsWith(levelPackage, StringComparison.Ordinal)) return Has($"Part_{package}");
        var level = Numbers.ParseInt(package[levelPackage.Length..]) * 10;
        return level < 1 || QXWorldData.player.playerBase?.level >= level;
    }

    private static bool IsFree(string package) => package is "" or always;
    private bool Has(string name) => _dictString.GetValueOrDefault(name)?.amount > 0;
}

/// <summary>One permission with its value.</summary>
public partial class DataPlayerPermission
{
    public int id, amount;
    public string name = "";
}
