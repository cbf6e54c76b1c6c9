/*
 * Keeps copies of the unit names and custom unit ids of one player, which change only by Recalc,
 * Load or RemoveCustomUnits. Without data both lists are empty.
 */
namespace Game;

/// <summary>A participant's units as the screens list them; for now only their names.</summary>
[OpenToRules("Each participant of a battle has a catalogue of his units")]
public class QX2GenericSourceList
{
    private PlayerData? data;

    public IReadOnlyList<string> unitNames { get; private set; } = [];
    public IReadOnlyList<int> customUnitIds { get; private set; } = [];

    public void Load(PlayerData? data)
    {
        this.data = data;
        Recalc();
    }

    public void Recalc()
    {
        unitNames = [.. data?.units?.allUnitNames ?? []];
        customUnitIds = [.. data?.customUnits?.unitIdList ?? []];
    }

    /// <summary>
    /// Shortens only the list here; Recalc brings back an id that the player's data still holds.
    /// </summary>
    public void RemoveCustomUnits(List<DataCustomUnit> units) => customUnitIds = [.. customUnitIds.Except(units.Select(unit => unit.id))];
    public void ReloadCustomUnits() => Recalc();
    public void Clear() => Load(null);
}
