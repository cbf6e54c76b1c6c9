namespace Game;

/// <summary>Carries out the suggestions for slots that the player accepts.</summary>
public class CoreFleetSuggestPartChange
{
    public readonly DtrlFleetSuggestPartChange dtrlFleetSuggestPartChange = new();

    private DtrlFleetSuggestPartChange batch => dtrlFleetSuggestPartChange;

    /// <summary>Installs the suggested part at once; one that is gone by now, or no longer fits, is passed over.</summary>
    /// <param name="upgrade">Raises it too, as far as money and power go.</param>
    public void Add(CoreCustomUnitPartAnalyticSlotInfo slotPartInfo, bool upgrade)
    {
        var unit = slotPartInfo.unit;
        if (unit == null || slotPartInfo.suggest is not { } data || QXWorldData.parts.all.GetValueOrDefault(data.id) != data) return;
        if (slotPartInfo.obstacle is not null) return;
        // The unit's power counts the new part only after the commit, and its levels must leave room for it.
        var promisedPower = batch.powerCost + Math.Max(0, data.powerCost - slotPartInfo.curPowerCost);
        if (CorePartOper.Install(unit, slotPartInfo.slot, data, saveAndRecalcAtOnce: false) is not { } part) return;
        batch.AddUnit(unit.dataCustomUnit!);
        if (!upgrade)
        {
            batch.AddPartInstallAndLevelUp(data, 0, 0, data.powerCost);
            return;
        }
        CorePartOper.CalcLevelUp(unit, data, -1, batch.moneyCost, promisedPower,
            out var levelAdd, out var moneyCost, out var powerCostAdd, out _, onlyLevelUpWithoutLock: true);
        batch.AddPartInstallAndLevelUp(data, levelAdd, moneyCost, powerCostAdd);
        // The batch leaves out levels that would take too much of the player's money.
        if (batch.partLevelUps.Exists(step => step.part == data)) part.SetLevel(data.level + levelAdd);
    }

    public KestRequest Commit()
    {
        var units = batch.customUnits.Select(design => CoreFleetSuggestUpgradeCustomUnit.Find(design.id)).OfType<CustomUnit>().ToList();
        foreach (var unit in units) unit.SaveSlots();
        var request = batch.Commit(autoClear: true);
        foreach (var unit in units) unit.Recalc();
        return request;
    }

    public void Clear() => batch.Clear();
}
