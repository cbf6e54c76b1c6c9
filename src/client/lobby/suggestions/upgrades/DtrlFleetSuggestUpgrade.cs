namespace Game;

/// <summary>A plan of level-ups, which becomes one request.</summary>
public class DtrlFleetSuggestUpgrade
{
    public List<DataGenericUnitList.UnitLevelUp> unitLevelUps { get; set; } = [];
    public List<DataPartList.PartLevelUp> partLevelUps { get; set; } = [];

    /// <summary>The ships whose parts rise.</summary>
    public List<DataCustomUnit> customUnits { get; set; } = [];

    public int moneyCostUnit { get; set; }
    public int moneyCostPart { get; set; }

    /// <summary>What the parts of all its units will need in addition.</summary>
    public int powerCost { get; set; }

    public int moneyCost => moneyCostUnit + moneyCostPart;

    internal bool isEmpty => partLevelUps.Count == 0 && unitLevelUps.Count == 0;

    /// <summary>For the log.</summary>
    internal string summary =>
        $"partLevelUps.Count={partLevelUps.Count}\nunitLevelUps.Count={unitLevelUps.Count}\n"
        + $"moneyCostPart={moneyCostPart}\nmoneyCostUnit={moneyCostUnit}\nmoney={QXWorldData.account.money}\n";

    /// <summary>A level-up with which the parts would take the player's last coin is left out.</summary>
    public void Add(DataCustomUnit customUnit, DataPart part, int levelAdd, int moneyCost, int powerCostAdd)
    {
        if (levelAdd < 1) return;
        if (!customUnits.Exists(listed => listed.id == customUnit.id)) customUnits.Add(customUnit);
        if (moneyCost + moneyCostPart >= QXWorldData.account.money || partLevelUps.Exists(step => step.part.id == part.id)) return;
        moneyCostPart += moneyCost;
        powerCost += powerCostAdd;
        partLevelUps.Add(new(part, levelAdd, moneyCost, powerCostAdd));
    }

    /// <summary>A level-up with which the units would take the player's last coin is left out.</summary>
    public void Add(string unitName, int levelAdd, int moneyCost)
    {
        if (levelAdd < 1 || moneyCost + moneyCostUnit >= QXWorldData.account.money) return;
        if (unitLevelUps.Exists(step => step.name == unitName)) return;
        moneyCostUnit += moneyCost;
        unitLevelUps.Add(new(unitName, levelAdd, moneyCost));
    }

    public KestRequest Commit(bool autoClear)
    {
        if (isEmpty) KestLog.Warning($"DtrlFleetSuggestUpgrade Error Info:\n{summary}{Environment.StackTrace}");
        var request = DataAPI.FleetSuggest_LevelUpAll(unitLevelUps, partLevelUps, new AccountChange(AccountType.Money, moneyCost))!;
        if (autoClear) Clear();
        return request;
    }

    public void Clear()
    {
        unitLevelUps.Clear();
        partLevelUps.Clear();
        customUnits.Clear();
        moneyCostUnit = moneyCostPart = powerCost = 0;
    }
}
