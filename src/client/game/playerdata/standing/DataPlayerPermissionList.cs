namespace Game;

/// <summary>What the player has unlocked.</summary>
public class DataPlayerPermissionList() : DataStandingList<DataPlayerPermission>(dataTarget, "playerPermission")
{
    public const string dataTarget = "playerPermissions";

    /// <summary>What the value of a permission means to scripts.</summary>
    public const int Lock = 0, Avaliable = 1, WaitingForQuest = 2;

    private const string always = "Basic";
    private const string levelPackage = "Part_Level";

    protected override DataPlayerPermission? Make(int id, Json record)
    {
        if (InfoPlayerPermission.Get(id) is { } kind)
            return new DataPlayerPermission { id = id, name = kind.name, amount = record.Int(CountedField.amount) };
        KestLog.Warning($"DataPlayerPermissionList.FillData : undefine id found {id}");
        return null;
    }

    public void Check()
    {
        foreach (var permission in all) permission.amount = Math.Max(permission.amount, 0);
    }

    /// <summary>Whether affixes of a package may be rolled.</summary>
    public bool HasAffixPackage(string package) =>
        IsFree(package) || Has(Get(package) is not null ? package : $"Affix_Level{package}");

    /// <summary>Whether parts of a package may be rolled; some need a base level instead of a permission.</summary>
    public bool HasPartPackage(string package)
    {
        if (IsFree(package)) return true;
        if (!package.StartsWith(levelPackage, StringComparison.Ordinal)) return Has($"Part_{package}");
        var level = Numbers.ParseInt(package[levelPackage.Length..]) * 10;
        return level < 1 || QXWorldData.playerBase.level >= level;
    }

    private static bool IsFree(string package) => package is "" or always;
    private bool Has(string name) => Get(name)?.amount > 0;
}
