/*
 * Answers which privileges the player has, by combining the loaded Privilege table with the VIP
 * level and the two contracts in QXWorldData.topUp. Questions about the player go through held,
 * which gathers the matching privileges and keeps them until his standing changes; the
 * GetPrivilege methods then search or add them up. The GetVip methods instead read the table for a
 * given level, whatever the player has. All of it needs Init to have set _ first.
 */
using System.Xml.Serialization;

namespace Game;

/// <summary>What contracts and VIP levels grant; asks what of it the signed-in player has.</summary>
[XmlRoot("Privilege")]
public sealed class ConfigPrivilege
{
    public required KestXmlFieldInt VipLevelMaxLevel;
    [Entries("Privilege")] public required InfoPrivilege[] Contract1Privilege, Contract2Privilege;

    /// <summary>What contracts bring each day.</summary>
    [Entries("Reward")]
    public required InfoReward[] Contract1DailyReward, Contract2DailyReward, CashContract1DailyReward, CashContract2DailyReward;

    [XmlArray("VipLevelRewardList"), Entries("VipLevelReward")] public required VipLevelReward[] vipLevelRewards;
    [XmlArray("VipLevelPrivilegeList"), Entries("VipLevelPrivilege")] public required VipLevelPrivilege[] vipLevelPrivileges;

    /// <summary>
    /// Belongs to the table instance and not to the class, so a newly loaded table begins with null
    /// here and can't answer with privileges of the old one.
    /// </summary>
    private ((int, bool, bool) standing, InfoPrivilege[] privileges)? lastHeld;

    public static ConfigPrivilege _ { get; private set; } = null!;

    public static bool disableAds => GetPrivilegeBool(PrivilegeType.DisableAds);
    public static bool freeClaim => GetPrivilegeBool(PrivilegeType.FreeClaim);
    public static bool cruiseNormalModeFastBattle => GetPrivilegeBool(PrivilegeType.CruiseNormalModeFastBattle);
    public static bool cruiseBossModeFastBattle => GetPrivilegeBool(PrivilegeType.CruiseBossModeFastBattle);
    public static bool battlePlaySpeed => GetPrivilegeBool(PrivilegeType.BattlePlaySpeed);
    public static int videoChestLimitAdd => GetPrivilegeInt(PrivilegeType.VideoChestLimitAdd);
    public static int partCapacityAdd => GetPrivilegeInt(PrivilegeType.PartCapacityAdd);
    public static int inventoryCapacityAdd => GetPrivilegeInt(PrivilegeType.InventoryCapacityAdd);
    public static int customUnitCapacityAdd => GetPrivilegeInt(PrivilegeType.CustomUnitCapacityAdd);
    public static int fuelCapacityAdd => GetPrivilegeInt(PrivilegeType.FuelCapacityAdd);
    public static int partShopBatchCountAdd => GetPrivilegeInt(PrivilegeType.PartShopBatchCountAdd);

    public static string contract1PrivilegeDescText => Describe(_.Contract1Privilege);
    public static string contract2PrivilegeDescText => Describe(_.Contract2Privilege);

    /// <summary>The last answer is kept, since the lobby asks for the capacity of fuel in each frame.</summary>
    private static InfoPrivilege[] held
    {
        get
        {
            // The three values are all that the result depends on besides the table. Comparing
            // them on each call means that nobody has to clear the kept answer when a contract
            // begins or ends or the VIP level changes.
            var standing = (QXWorldData.topUp.vipLevel, QXWorldData.topUp.contract1, QXWorldData.topUp.contract2);
            if (_.lastHeld is { } last && last.standing == standing) return last.privileges;
            var privileges = _.Granted(standing.vipLevel, standing.contract1, standing.contract2);
            // The array itself is kept and handed out again, so whoever reads held must not change
            // its elements.
            _.lastHeld = (standing, privileges);
            return privileges;
        }
    }

    /// <summary>
    /// VIP levels add up: at level 2 the entries of levels 1 and 2 both count, so amounts of 5 and
    /// 10 for one type make 15. The table must therefore state what each level adds, not its total.
    /// Contract privileges come on top in the same way.
    /// </summary>
    private InfoPrivilege[] Granted(int vipLevel, bool contract1, bool contract2) =>
    [
        .. vipLevelPrivileges.Where(level => level.vipLevel <= vipLevel).SelectMany(level => level.privileges),
        .. contract1 ? Contract1Privilege : [],
        .. contract2 ? Contract2Privilege : [],
    ];

    public static bool Init() => Tables.Load<ConfigPrivilege>(Tables.config, "Privilege", table => _ = table, "ConfigVipPrivilege");

    /// <summary>
    /// Having an entry of the type is enough; its value is ignored, so even an entry with value 0
    /// counts as granted.
    /// </summary>
    public static bool GetPrivilegeBool(PrivilegeType type) => held.Any(privilege => privilege.type == type);

    /// <summary>
    /// Here the value says which thing is granted, and it must match exactly.
    /// </summary>
    public static bool GetPrivilegeBool(PrivilegeType type, int value)
    {
        foreach (var privilege in held)
            if (privilege.type == type && privilege.value == value) return true;
        return false;
    }

    /// <summary>
    /// Sums the entries of this type from VIP levels and contracts alike, and gives 0 when there
    /// are none, so callers can add the result to a base capacity without a check.
    /// </summary>
    public static int GetPrivilegeInt(PrivilegeType type)
    {
        var sum = 0;
        foreach (var privilege in held)
            if (privilege.type == type) sum += privilege.value;
        return sum;
    }

    /// <summary>
    /// A grant for quality 3 says nothing about quality 2; each quality that is to be covered needs
    /// its own entry.
    /// </summary>
    public static bool GetPartShopAuto(int quality) => GetPrivilegeBool(PrivilegeType.PartShopAuto, quality);
    public static bool GetCruiseFleetUnlock(int fleetId) => GetPrivilegeBool(PrivilegeType.CruiseFleetUnlock, fleetId);

    /// <summary>The first VIP level of the table that grants it; -1 when none does.</summary>
    public static int GetVipLevelWithPrivilege(PrivilegeType type) => FirstLevelWith(privilege => privilege.type == type);

    public static int GetVipLevelWithPrivilege(PrivilegeType type, int value) =>
        FirstLevelWith(privilege => privilege.type == type && privilege.value == value);

    /// <summary>
    /// Takes what this one level adds, without the levels below it, and the first entry if the
    /// table has several for the level. An unknown level gives an empty array, not null.
    /// </summary>
    public static InfoPrivilege[] GetVipPrivilege(int vipLevel) => EntriesOf(vipLevel).FirstOrDefault() ?? [];
    public static InfoReward[] GetVipReward(int vipLevel) =>
        Array.Find(_.vipLevelRewards, level => level.vipLevel == vipLevel)?.rewards ?? [];
    /// <summary>
    /// Unlike GetVipPrivilege this covers every entry of the level. Each entry is described by
    /// itself, so the numbering starts at 1 again with each.
    /// </summary>
    public static string GetVipPrivilegeDescText(int vipLevel) => string.Join('\n', EntriesOf(vipLevel).Select(Describe)).Trim();

    private static IEnumerable<InfoPrivilege[]> EntriesOf(int vipLevel) =>
        _.vipLevelPrivileges.Where(level => level.vipLevel == vipLevel).Select(level => level.privileges);

    /// <summary>
    /// Goes by the order of the table and doesn't compare levels: with entries for level 3 and then
    /// 1 that both match, the answer is 3. The table has to be sorted upwards for the result to be
    /// the lowest level.
    /// </summary>
    private static int FirstLevelWith(Func<InfoPrivilege, bool> wanted) =>
        Array.Find(_.vipLevelPrivileges, level => level.privileges.Any(wanted))?.vipLevel ?? -1;

    /// <summary>A line for each, numbered if there are several.</summary>
    private static string Describe(InfoPrivilege[] privileges)
    {
        // A single privilege returns here without a number. An empty array doesn't match and
        // passes through the join below, which makes an empty text of it.
        if (privileges is [var only]) return only.descText.Trim();
        var lines = privileges.Select((privilege, place) => $"{place + 1}.{privilege.descText}");
        return string.Join('\n', lines).Trim();
    }

    /// <summary>What can be claimed once at a VIP level.</summary>
    public sealed class VipLevelReward
    {
        [XmlAttribute] public int vipLevel;
        [XmlElement("Reward")] public InfoReward[] rewards = [];
    }

    /// <summary>What holds from a VIP level on.</summary>
    public sealed class VipLevelPrivilege
    {
        [XmlAttribute] public int vipLevel;
        [XmlElement("Privilege")] public InfoPrivilege[] privileges = [];
    }
}
