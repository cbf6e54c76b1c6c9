using static Game.CorePartOper;

namespace Game;

/// <summary>Plans to raise the parts of a custom unit to the level of the base, the hull first, as far as money and power go.</summary>
public class CoreFleetSuggestUpgradeCustomUnit(CustomUnit unit)
{
    private static readonly UpgradeTexts texts = new("CustomUnitUpgradeAll");

    public CustomUnit unit = unit;
    public readonly DtrlFleetSuggestUpgrade dtrlFleetSuggetUpgrade = new();

    /// <summary>What has stopped its plans since the last <see cref="Reset"/>.</summary>
    public LevelUpLimitType totalLimitType;

    /// <param name="unit">Null keeps the one that it has.</param>
    public void Reset(CustomUnit? unit)
    {
        if (unit != null) this.unit = unit;
        dtrlFleetSuggetUpgrade.Clear();
        totalLimitType = LevelUpLimitType.None;
    }

    /// <summary>Whether some part can gain a level now.</summary>
    /// <param name="limitByLevel">None can because all are as high as they may be.</param>
    public bool CanUpgrade(out string msg, out bool limitByLevel)
    {
        var limits = LevelUpLimitType.None;
        var can = CanUpgrade(unit, ref limits);
        msg = can ? "" : texts.WhyNot(limits);
        limitByLevel = !can && limits == LevelUpLimitType.None;
        return can;
    }

    /// <summary>Makes the plan; nothing changes before <see cref="Commit"/>.</summary>
    public bool Do(out bool upgradeComplete, out string msgResult, out string msgConfirm)
    {
        dtrlFleetSuggetUpgrade.Clear();
        var rises = Do(dtrlFleetSuggetUpgrade, unit, ref totalLimitType);
        upgradeComplete = rises && totalLimitType == LevelUpLimitType.None;
        (msgResult, msgConfirm) = texts.Of(rises, totalLimitType, dtrlFleetSuggetUpgrade.moneyCost);
        return rises;
    }

    public KestRequest Commit()
    {
        var request = dtrlFleetSuggetUpgrade.Commit(autoClear: true);
        ApplyLevels(unit);
        return request;
    }

    public static bool CanUpgrade(int id, ref LevelUpLimitType totalLimitType) =>
        Find(id) is { } unit && CanUpgrade(unit, ref totalLimitType);

    /// <param name="totalLimitType">Ends up with the reasons of this unit alone.</param>
    public static bool CanUpgrade(CustomUnit unit, ref LevelUpLimitType totalLimitType)
    {
        totalLimitType = LevelUpLimitType.None;
        foreach (var part in PartsOf(unit.dataCustomUnit))
            if (_CanPartLevelUp(unit, part, ref totalLimitType)) return true;
        return false;
    }

    public static bool Do(DtrlFleetSuggestUpgrade dtrl, int id, ref LevelUpLimitType totalLimitType) =>
        Find(id) is { } unit && Do(dtrl, unit, ref totalLimitType);

    public static bool Do(DtrlFleetSuggestUpgrade dtrl, CustomUnit unit, ref LevelUpLimitType totalLimitType)
    {
        var rises = false;
        foreach (var part in PartsOf(unit.dataCustomUnit)) rises |= _PartLevelUp(dtrl, unit, part, ref totalLimitType);
        return rises;
    }

    public static bool _CanPartLevelUp(CustomUnit unit, DataPart dataPart, ref LevelUpLimitType totalLimitType)
    {
        var rises = CalcLevelUp(unit, dataPart, 1, 0, 0, out _, out _, out _, out var limit, onlyLevelUpWithoutLock: true);
        totalLimitType |= limit;
        return rises;
    }

    public static bool _PartLevelUp(DtrlFleetSuggestUpgrade dtrl, CustomUnit unit, DataPart dataPart, ref LevelUpLimitType totalLimitType)
    {
        var rises = CalcLevelUp(unit, dataPart, -1, dtrl.moneyCost, dtrl.powerCost,
            out var levelAdd, out var moneyCost, out var powerCostAdd, out var limit, onlyLevelUpWithoutLock: true);
        totalLimitType |= limit;
        if (rises) dtrl.Add(unit.dataCustomUnit!, dataPart, levelAdd, moneyCost, powerCostAdd);
        return rises;
    }

    /// <summary>The model of one of the player's designs; null when it can't be built.</summary>
    internal static CustomUnit? Find(int id) => QXWorldData.player.sourceList!.GetCustomUnit(id) is { isError: false } unit ? unit : null;

    /// <summary>The hull, then what is in its slots.</summary>
    internal static IEnumerable<DataPart> PartsOf(DataCustomUnit? design) => design is null
        ? []
        : design.slots.Select(slot => slot.id).Prepend(design.rootId).Select(QXWorldData.parts.all.GetValueOrDefault).OfType<DataPart>();

    /// <summary>Brings a model to the levels that the player's data has now.</summary>
    internal static void ApplyLevels(CustomUnit unit)
    {
        foreach (var part in unit.allParts)
            if (part.dataPart is { } data) part.SetLevel(data.level);
        unit.Recalc();
    }
}
