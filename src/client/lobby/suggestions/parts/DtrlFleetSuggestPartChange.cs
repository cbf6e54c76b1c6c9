namespace Game;

/// <summary>Parts that have been installed and raised, which become one request.</summary>
public class DtrlFleetSuggestPartChange
{
    public List<DataPartList.PartUserFlagSet> partUserFlagSets { get; set; } = [];
    public List<DataPartList.PartLevelUp> partLevelUps { get; set; } = [];
    public List<DataCustomUnit> customUnits { get; set; } = [];
    public int moneyCost { get; set; }
    public int powerCost { get; set; }

    public void AddUnit(DataCustomUnit unit)
    {
        if (!customUnits.Exists(listed => listed.id == unit.id)) customUnits.Add(unit);
    }

    /// <summary>The part is new no longer; its levels are bought only if they take less than half of the player's money.</summary>
    public void AddPartInstallAndLevelUp(DataPart part, int levelAdd, int partMoneyCost, int partPowerCost)
    {
        if (part.isNew && !partUserFlagSets.Exists(set => set.part.id == part.id))
            partUserFlagSets.Add(new(part, part.CalcUserFlag_New_Unset()));
        powerCost += partPowerCost;
        if (levelAdd < 1 || QXWorldData.account.money <= 2L * partMoneyCost || partLevelUps.Exists(step => step.part.id == part.id)) return;
        moneyCost += partMoneyCost;
        partLevelUps.Add(new(part, levelAdd, partMoneyCost));
    }

    public KestRequest Commit(bool autoClear)
    {
        var price = new AccountChange(AccountType.Money, moneyCost);
        var request = DataAPI.FleetSuggest_PartChange(partUserFlagSets, partLevelUps, customUnits, price)!;
        if (autoClear) Clear();
        return request;
    }

    public void Clear()
    {
        partUserFlagSets.Clear();
        partLevelUps.Clear();
        customUnits.Clear();
        moneyCost = powerCost = 0;
    }
}
