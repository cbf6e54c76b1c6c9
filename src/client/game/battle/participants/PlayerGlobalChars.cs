/*
 * Collects the bonuses of one player, sorted by whom they reach: all units, a defence type, a part
 * of a name, one exact name, or all others through c4uAll. PlayerData.CalcGlobal empties it and
 * passes it to the techs and units to be filled. The GetOrCreate methods add a missing entry,
 * while the Find methods only look. Both hand out the stored lists themselves, so adding to a
 * created one changes the bonuses.
 */
using System.Text;

namespace Game;

/// <summary>What a player's techs, pilots and units give to all of his units.</summary>
public sealed class PlayerGlobalChars
{
    /// <summary>
    /// Shared by all players: a characteristic added here would reach every unit name that has no
    /// entry.
    /// </summary>
    private static readonly List<Characteristic> __empty = [];

    public readonly List<Characteristic> commonChars = [];
    /// <summary>
    /// Indexed by the number of the DefenceType, so a type numbered 8 or higher would need another
    /// list.
    /// </summary>
    public readonly List<Characteristic>[] defenceTypeChars = [[], [], [], [], [], [], [], []];

    /// <summary>For units whose name contains one of these; the first that fits counts.</summary>
    public readonly List<UnitNameChar> nameMatchChars = [];

    public readonly Dictionary<string, UnitNameChar> unitChars = [];

    /// <summary>What units give to all others of the player, one entry for each.</summary>
    public readonly List<C4UInfo> c4uAll = [];

    public void Clear()
    {
        commonChars.Clear();
        // The inner lists are emptied but stay in place, unlike the entries by name, whose lists
        // are dropped.
        foreach (var chars in defenceTypeChars) chars.Clear();
        nameMatchChars.Clear();
        unitChars.Clear();
        c4uAll.Clear();
    }

    public List<Characteristic> GetDefenceTypeChars(DefenceType type) => defenceTypeChars[(int)type];

    public List<Characteristic> GetOrCreateNameMatchChars(string name)
    {
        // Compares whole names, unlike FindNameMatchChars.
        if (!nameMatchChars.Exists(entry => entry.name == name)) nameMatchChars.Add(new UnitNameChar(name));
        return nameMatchChars.First(entry => entry.name == name).chars;
    }

    public List<Characteristic> GetOrCreateUnitNameChars(string name)
    {
        if (!unitChars.ContainsKey(name)) unitChars.Add(name, new UnitNameChar(name));
        return unitChars[name].chars;
    }

    /// <summary>For a name without any, the answer is one shared empty list: add nothing to it.</summary>
    public List<Characteristic> FindUnitNameChars(string name) => unitChars.TryGetValue(name, out var found) ? found.chars : __empty;

    public List<Characteristic> FindNameMatchChars(string name)
    {
        // The order of adding decides: with "Boss" entered before "Human_Boss", the unit
        // "Human_Boss_1" gets the list of "Boss". Case matters.
        foreach (var entry in nameMatchChars)
            if (name.Contains(entry.name, StringComparison.Ordinal)) return entry.chars;
        return __empty;
    }

    public void AddC4UAll(C4UInfo info)
    {
        // A unit that gives again replaces its earlier entry, so its gift does not add up.
        var index = c4uAll.FindIndex(known => known.unit == info.unit);
        if (index < 0) c4uAll.Add(info);
        else c4uAll[index] = info;
    }

    public void Debug(PlayerData player)
    {
        var text = new StringBuilder($"PlayerGlobalChars全局特性加成({player.playerId}):\n-- Common通用: \n");
        foreach (var entry in commonChars) text.Append(entry.Debug()).Append('\n');
        text.Append("-- DefenceType按防御类型: \n");
        for (var type = 0; type < defenceTypeChars.Length; type++) Debug(text, $"{(DefenceType)type}", defenceTypeChars[type]);
        text.Append("-- NameMatch按名字匹配: \n");
        foreach (var entry in nameMatchChars) Debug(text, entry.name, entry.chars);
        text.Append("-- unit单位: \n");
        foreach (var entry in unitChars.Values) Debug(text, entry.name, entry.chars);
        KestLog.MDebug("BattleCore-PlayerGlobalChars", text.Append("* 不包含C4U加成").ToString());
    }

    private static void Debug(StringBuilder text, string name, List<Characteristic> chars)
    {
        foreach (var entry in chars) text.Append('[').Append(name).Append("] ").Append(entry.Debug()).Append('\n');
    }
}
