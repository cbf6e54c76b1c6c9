/*
 * Levels and unlocks generic units, adds, saves and removes custom units, and applies suggested
 * changes to the whole fleet. Costs come before the changes that they pay for, joined by && so
 * that a false ends the chain. Methods that only save hand the body to the units in turn and
 * cannot refuse. The two FleetSuggest methods gather several kinds of change under one payment, so
 * that they reach the server as one request.
 */
using static Game.QXWorldData;

namespace Game;

/// <content>Generic units, designs, and the fleet that they make up.</content>
public static partial class DataAPI
{
    public static KestRequest? GenericUnits_LevelUp(string name, int levelAdd, AccountChange accountCost) =>
        Queue("genericUnits.levelUp", body => account.AS_Cost(accountCost, body) && units.AS_LevelUp(name, levelAdd, body),
            Refusal.NoRequest);

    /// <summary>
    /// The accountCost covers the whole list and is charged once, before any unit is raised.
    /// </summary>
    public static KestRequest? GenericUnits_LevelUp(List<DataGenericUnitList.UnitLevelUp> unitLevelUps, AccountChange accountCost) =>
        Queue("genericUnits.levelUp", body => account.AS_Cost(accountCost, body) && units.AS_LevelUp(unitLevelUps, body),
            Refusal.NoRequest);

    /// <summary>
    /// Paid with the unit's own blueprints alone; AS_Unlock runs only when enough could be taken.
    /// </summary>
    public static KestRequest? GenericUnits_Unlock(string name, int blueprintCost) =>
        Queue("genericUnits.unlock", body => units.AS_BlueprintCost(name, blueprintCost, body) && units.AS_Unlock(name, body),
            Refusal.NoRequest);

    public static KestRequest GenericUnits_TutorialSet(string name) =>
        Queue("genericUnits.tutorialSet", body => units.AS_TutorialSet(name, body));

    /// <param name="unitName">The template that it was made from.</param>
    public static KestRequest CustomUnits_Add(string unitName, DataCustomUnit unit, List<DataPart> partDataList) =>
        Queue("customUnits.add", body =>
        {
            customUnits.AS_Add(unit, body);
            // The parts of the new design travel in the same body as the design, and are not
            // marked as new.
            parts.AS_Add(partDataList, markNew: false, body);
            firstCustomUnit.AS_SetState(unitName, body);
        });

    public static KestRequest CustomUnits_Remove(List<DataCustomUnit> removed) =>
        Queue("customUnits.remove", body => customUnits.AS_Cost(removed, body));

    public static KestRequest CustomUnits_PushSub(List<DataCustomUnit> changed) =>
        Queue("customUnits.pushSub", body => changed.ForEach(unit => unit.DP_SaveSub(body)));

    public static KestRequest CustomUnits_PushScore(List<DataCustomUnit> changed) => Queue("customUnits.pushScore", body =>
    {
        // Set up before the loop, so the body holds the array even when no unit is given.
        body.Add("customUnitScores", Json.Array());
        changed.ForEach(unit => unit.DP_SaveScore(body));
    });

    /// <param name="amount">Null when it is free.</param>
    public static KestRequest? CustomUnits_ResetSPAdd(DataCustomUnit unit, IAmountChange? amount) =>
        Queue("customUnits.resetSPAdd", body =>
        {
            // With a null amount the comparison is null == false, which is false, so a free reset
            // goes on. Only an AS_Cost that really gives false stops here.
            if (amount?.AS_Cost(body) == false) return false;
            unit.AS_ResetSPAdd(body);
            return true;
        }, Refusal.ErrorRequest);

    public static KestRequest FleetInUse_Push() => Queue("fleetInUse.push", body => fleetInUse.DP_Save(body));

    /// <summary>
    /// One accountCost pays for units and parts together. A list that is null or empty counts as
    /// done: with no units and two parts, the account pays, the units are skipped and only
    /// parts.AS_LevelUp is called. So neither AS_LevelUp is called with an empty list.
    /// </summary>
    public static KestRequest? FleetSuggest_LevelUpAll(
        List<DataGenericUnitList.UnitLevelUp>? unitLevelUps, List<DataPartList.PartLevelUp>? partLevelUps, AccountChange accountCost) =>
        Queue("fleetSuggest.levelUpAll", body =>
            account.AS_Cost(accountCost, body)
            && (unitLevelUps is null or [] || units.AS_LevelUp(unitLevelUps, body))
            && (partLevelUps is null or [] || parts.AS_LevelUp(partLevelUps, body)),
            Refusal.ErrorRequest);

    public static KestRequest? FleetSuggest_PartChange(
        List<DataPartList.PartUserFlagSet>? partUserFlagSets, List<DataPartList.PartLevelUp>? partLevelUps, List<DataCustomUnit> changed,
        AccountChange accountCost) =>
        Queue("fleetSuggest.partChange", body =>
        {
            // The designs are written before the payment and have no say in the result, which
            // rests on the cost, the flags and the levels below. Flags are set before levels are
            // raised.
            changed.ForEach(unit => unit.DP_SaveSub(body));
            return account.AS_Cost(accountCost, body)
                && (partUserFlagSets is null or [] || parts.AS_UserFlagSet(partUserFlagSets, body))
                && (partLevelUps is null or [] || parts.AS_LevelUp(partLevelUps, body));
        }, Refusal.ErrorRequest);
}
