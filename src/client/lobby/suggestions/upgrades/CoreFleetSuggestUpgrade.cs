/*
 * Plans and buys level-ups for the members of the fleet in use: custom units part by part, then
 * the units, the skill and the turret by name. CanUpgrade only asks; Do fills the plan, and Commit
 * turns it into a request and brings the models up to date, so Do has to come first. One plan goes
 * through all members, and its costs so far reduce what later parts can spend. The limits met on
 * the way decide the texts and whether the upgrade is complete. The cost methods use no plan and
 * ignore the player's money.
 */
using System.Text;
using CustomUnits = Game.CoreFleetSuggestUpgradeCustomUnit;
using PartLimit = Game.CorePartOper.LevelUpLimitType;
using UnitLimit = Game.CoreGenericUnitOper.LevelUpLimitType;

namespace Game;

/// <summary>Plans to raise the whole fleet in use to the level of the base; custom units have the first claim on the money.</summary>
public class CoreFleetSuggestUpgrade
{
    private static readonly UpgradeTexts texts = new("FleetUpgradeAll");

    public readonly DtrlFleetSuggestUpgrade dtrlFleetSuggetUpgrade = new();

    private static List<int> customUnitIds => QXWorldData.fleetInUse.GetCustomUnitIds();

    /// <summary>
    /// Evaluated at each use, so a change of the fleet in use counts from the next call on. Plans
    /// take the members in this order.
    /// </summary>
    private static IEnumerable<string> unitNames =>
        QXWorldData.fleetInUse.units.Append(QXWorldData.fleetInUse.skill).Append(QXWorldData.fleetInUse.turret).Where(name => name != "");

    /// <summary>Whether some member can gain a level now.</summary>
    /// <param name="limitByLevel">None can because all are as high as they may be.</param>
    public bool CanUpgrade(out string msg, out bool limitByLevel)
    {
        var (partLimits, unitLimits) = (PartLimit.None, UnitLimit.None);
        // The search stops at the first member that can rise, which may leave the limits
        // incomplete; both results below ignore them in that case.
        var can = customUnitIds.Exists(id => CustomUnits.CanUpgrade(id, ref partLimits))
            || unitNames.Any(name => CoreFleetSuggestUpgradeGenericUnit.CanUpgrade(name, ref unitLimits));
        var limits = Join(partLimits, unitLimits);
        msg = can ? "" : texts.WhyNot(limits);
        limitByLevel = !can && limits == PartLimit.None;
        return can;
    }

    /// <summary>Makes the plan; nothing changes before <see cref="Commit"/>.</summary>
    public bool Do(out bool upgradeComplete, out string msgResult, out string msgConfirm)
    {
        var steps = new StringBuilder();
        var rises = Plan(steps, out var limits);
        // A reported rise with an empty plan is a contradiction. It is logged with what became of
        // each member, and the method goes on.
        if (rises && dtrlFleetSuggetUpgrade.isEmpty)
            KestLog.Warning($"CoreFleetSuggestUpgrade.Do Error Info:\n{dtrlFleetSuggetUpgrade.summary}{steps}");
        // A rise alone isn't enough: a part that wants 3 levels and has money for 2 does rise, but
        // it leaves ByMoney behind, so this is false.
        upgradeComplete = rises && limits == PartLimit.None;
        (msgResult, msgConfirm) = texts.Of(rises, limits, dtrlFleetSuggetUpgrade.moneyCost);
        return rises;
    }

    public KestRequest Commit()
    {
        var plan = dtrlFleetSuggetUpgrade;
        // The commit comes first because ApplyLevels takes the levels from the player's data. The
        // plan is kept until the loops below have read which models to update, and is cleared
        // after them.
        var request = plan.Commit(autoClear: false);
        foreach (var step in plan.unitLevelUps) QXWorldData.player.sourceMainPlayerList!.GetGenericUnit(step.name)?.ApplyLevel();
        foreach (var design in plan.customUnits)
            if (CustomUnits.Find(design.id) is { } unit) CustomUnits.ApplyLevels(unit);
        plan.Clear();
        return request;
    }

    /// <param name="steps">Takes what became of each member, for the log.</param>
    private bool Plan(StringBuilder steps, out PartLimit limits)
    {
        // Do may run again and again without a commit, as when only the price is wanted; costs of
        // an earlier plan would count against the money once more.
        dtrlFleetSuggetUpgrade.Clear();
        var (partLimits, unitLimits) = (PartLimit.None, UnitLimit.None);
        var anyRises = false;
        foreach (var id in customUnitIds)
        {
            var rises = CustomUnits.Do(dtrlFleetSuggetUpgrade, id, ref partLimits);
            // The number after the result is the limits gathered so far, not those of this unit
            // alone.
            steps.Append($"c{id}={rises} ,l={(int)partLimits}");
            // Each member is planned in its own statement before the results are joined, so one
            // rise doesn't keep the later members from being planned.
            anyRises |= rises;
        }
        foreach (var name in unitNames)
        {
            var rises = CoreFleetSuggestUpgradeGenericUnit.Do(dtrlFleetSuggetUpgrade, name, ref unitLimits);
            steps.Append($"{name}={rises} ,l={(int)unitLimits}\n");
            anyRises |= rises;
        }
        limits = Join(partLimits, unitLimits);
        return anyRises;
    }

    /// <summary>
    /// Whatever limits a unit counts as money: ByPower from the parts (4) and some limit from the
    /// units give 4 | 2 = 6, and without a limit from the parts the result is 2.
    /// </summary>
    private static PartLimit Join(PartLimit ofParts, UnitLimit ofUnits) =>
        ofUnits == UnitLimit.None ? ofParts : ofParts | PartLimit.ByMoney;

    /// <summary>
    /// Names and ids without data add nothing, and -1 sets no limit on the levels per member.
    /// </summary>
    public static int CalcUpgradeAllCost()
    {
        var cost = 0;
        foreach (var name in unitNames)
            if (QXWorldData.units.Get(name) is { } unit) CalcUnitLevelUpCost(unit, ref cost, -1);
        foreach (var id in customUnitIds)
            foreach (var part in CoreFleetSuggestUpgradeCustomUnit.PartsOf(QXWorldData.customUnits.Get(id, true)))
                CalcPartLevelUpCost(part, ref cost, -1);
        return cost;
    }

    /// <summary>Adds the money to a sum and returns the number of levels.</summary>
    public static int CalcUnitLevelUpCost(DataGenericUnitEx unit, ref int cost, int maxLevelAdd)
    {
        // With the base at level 10, a higher maximum and the unit at 8, this is 2, and the prices
        // for levels 8 and 9 are added; a unit at or above the base gets 0.
        var levels = LevelsAhead.Of(unit, maxLevelAdd);
        cost += Enumerable.Range(unit.level, levels).Sum(level => CoreGenericUnitOper.PriceOf(unit, level));
        return levels;
    }

    /// <summary>
    /// The price is added to what the caller passes in, so the sum has to start at 0 for the price
    /// of one part alone.
    /// </summary>
    public static int CalcPartLevelUpCost(DataPart dataPart, ref int moneyCost, int maxLevelAdd)
    {
        var levels = LevelsAhead.Of(dataPart, maxLevelAdd);
        moneyCost += Enumerable.Range(dataPart.level, levels).Sum(dataPart.GetLevelUpMoneyCost);
        return levels;
    }

    /// <summary>What power the part needs then doesn't count.</summary>
    public static int CalcPartLevelUpCost(
        CustomUnit unit, DataPart dataPart, ref int moneyCost, ref int powerCost, ref bool limitByPower, int maxLevelAdd) =>
        CalcPartLevelUpCost(dataPart, ref moneyCost, maxLevelAdd);
}
