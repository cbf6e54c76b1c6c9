/*
 * Turns the game's state into a set of text lines such as "path = value", so that two states can
 * be compared line by line. Lines starts at each list and Describe walks down through fields,
 * dictionaries and lists by reflection, extending the path at each step. FieldsOf supplies the
 * fields of a type and leaves out those that NotStored matches.
 */
using System.Collections;
using System.Reflection;
using System.Text.RegularExpressions;
using static Game.QXWorldData;

namespace ClientTests;

/// <summary>All that the game holds of its player, read from the fields of the lists and not from their records.</summary>
internal static partial class Mirror
{
    /// <summary>
    /// DeclaredOnly limits a lookup to one class. Private fields of a base class are not returned
    /// for a derived type, so FieldsOf climbs the hierarchy itself.
    /// </summary>
    private const BindingFlags ownFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Keeps the filtered fields of each type, so that reflection and the pattern run once for a
    /// type and not for each object.
    /// </summary>
    private static readonly Dictionary<Type, (string name, FieldInfo field)[]> fieldsByType = [];

    /// <summary>One line for each value.</summary>
    internal static HashSet<string> Lines()
    {
        object[] lists =
        [
            account, playerBase, playerInfo, units, parts, inventories, customUnits, fleetInUse, items, collections, states, permissions,
            renowns, topUp, fund, passState, missionPass, missionCounters, talentTech, userState, cruiseFleets, p5v5Fleets,
        ];
        var lines = new HashSet<string>();
        foreach (var list in lists) Describe(list, list.GetType().Name, lines);
        // The enemies are fetched by id, which counts from 1 up to and including FleetCount.
        for (var id = 1; id <= ConfigCruise._.FleetCount; id++) Describe(cruiseEnemies.Get(id), $"enemy{id}", lines);
        return lines;
    }

    /// <summary>
    /// Visited objects are not remembered. A field that leads back to an object further up would
    /// recurse without end, so such fields must be matched by NotStored.
    /// </summary>
    private static void Describe(object? value, string path, HashSet<string> lines)
    {
        // The order of the cases matters: DateTime is a ValueType too and has to come first to be
        // written as a timestamp. Null adds no line, so a missing value shows up as a missing
        // line.
        switch (value)
        {
            case null: break;
            case DateTime time: lines.Add($"{path} = {time.ToTimestamp()}"); break;
            case string or ValueType or Json: lines.Add($"{path} = {value}"); break;
            // A set has no dependable order, so its entries are written by name and not by place.
            case HashSet<string> names: lines.UnionWith(names.Select(name => $"{path} has {name}")); break;
            case IDictionary entries:
                foreach (DictionaryEntry entry in entries) Describe(entry.Value, $"{path}[{entry.Key}]", lines);
                break;
            case IList entries:
                for (var place = 0; place < entries.Count; place++) Describe(entries[place], $"{path}[{place}]", lines);
                break;
            default:
                foreach (var (name, field) in FieldsOf(value.GetType())) Describe(field.GetValue(value), $"{path}.{name}", lines);
                break;
        }
    }

    private static (string name, FieldInfo field)[] FieldsOf(Type? type)
    {
        if (type is null) return [];
        if (fieldsByType.TryGetValue(type, out var known)) return known;
        // The field behind an automatic property is called "<level>k__BackingField"; trimming and
        // splitting leaves "level". An ordinary field name passes unchanged.
        var own = type.GetFields(ownFields).Select(field => (name: field.Name.TrimStart('<').Split('>')[0], field));
        // Fields of the base types come first, and the result is stored in the cache as it is
        // returned.
        return fieldsByType[type] = [.. FieldsOf(type.BaseType), .. own.Where(entry => !NotStored().IsMatch(entry.name))];
    }

    // What is derived after a login, what the game only notes for itself, and the ways from one list to another.
    [GeneratedRegex("^(dirty.*|score.*|installOn|techPointLeft|normal|hard|crazy|init|isMainPlayer|mentions|removeTempKeep|cdTimer"
        + "|lastRefresh20Id|lockRefreshEnemy|inPrepare|tutorialMainFinish|data|parts|.*Rewards|dict|driverList|_dictString)$")]
    private static partial Regex NotStored();
}
