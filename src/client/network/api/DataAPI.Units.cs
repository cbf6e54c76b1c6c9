/*
 * Turns each player action on units, custom units, parts, items and the fleet into one request. A
 * public method wraps its steps in a lambda that is run at once against a fresh body, where the
 * AS_ and DP_ calls change the local data and record the change. Most methods reach Queue
 * directly; the driver methods go through Buy, and resolving a part goes through Resolve, which
 * skips the login guard. Steps joined by && run left to right and stop at the first false, so
 * costs stand before gains, and a body with a refused step is not sent.
 */
using static Game.QXWorldData;

namespace Game;

/// <content>Ships, turrets and base skills with their pilots, designs, parts, and the fleet that they make up.</content>
public static partial class DataAPI
{
    /// <summary>
    /// Handed to parts.AS_Cost as its last argument, so that the one method which takes parts away
    /// can tell the two reasons apart.
    /// </summary>
    private const string selling = "Sell", resolving = "Resolve";

    /// <summary>
    /// The cost comes first because a refused cost then ends the chain before a level is added. The
    /// caller gets null in that case, but a failed request when the guard refuses.
    /// </summary>
    public static KestRequest? GenericUnits_LevelUp(string name, int levelAdd, AccountChange accountCost) =>
        Queue("genericUnits.levelUp", body => account.AS_Cost(accountCost, body) && units.AS_LevelUp(name, levelAdd, body),
            Refusal.NoRequest);

    /// <summary>
    /// Shares its event name with the single-unit form, so only what AS_LevelUp writes tells them
    /// apart. The cost is charged once and has to cover the whole list.
    /// </summary>
    public static KestRequest? GenericUnits_LevelUp(List<DataGenericUnitList.UnitLevelUp> unitLevelUps, AccountChange accountCost) =>
        Queue("genericUnits.levelUp", body => account.AS_Cost(accountCost, body) && units.AS_LevelUp(unitLevelUps, body),
            Refusal.NoRequest);

    /// <summary>
    /// Paid in blueprints of the unit itself; the account is not touched.
    /// </summary>
    public static KestRequest? GenericUnits_Unlock(string name, int blueprintCost) =>
        Queue("genericUnits.unlock", body => units.AS_BlueprintCost(name, blueprintCost, body) && units.AS_Unlock(name, body),
            Refusal.NoRequest);

    /// <summary>
    /// Uses the Queue overload that takes an Action, so a result of the step would be ignored, the
    /// request is sent regardless and the return value is not null.
    /// </summary>
    public static KestRequest GenericUnits_TutorialSet(string name) =>
        Queue("genericUnits.tutorialSet", body => units.AS_TutorialSet(name, body));

    /// <param name="unitName">The template that it was made from.</param>
    public static KestRequest CustomUnits_Add(string unitName, DataCustomUnit unit, List<DataPart> partDataList) =>
        Queue("customUnits.add", body =>
        {
            // The unit, its parts and the state kept under the template's name travel in one body,
            // so the server gets them together.
            customUnits.AS_Add(unit, body);
            parts.AS_Add(partDataList, markNew: false, body);
            firstCustomUnit.AS_SetState(unitName, body);
        });

    /// <summary>
    /// The outcome of AS_Cost is not looked at here, and an empty list still sends a request.
    /// </summary>
    public static KestRequest CustomUnits_Remove(List<DataCustomUnit> removed) =>
        Queue("customUnits.remove", body => customUnits.AS_Cost(removed, body));

    /// <summary>
    /// Each unit adds its own record to the same body; with an empty list only the envelope is
    /// sent.
    /// </summary>
    public static KestRequest CustomUnits_PushSub(List<DataCustomUnit> changed) =>
        Queue("customUnits.pushSub", body => changed.ForEach(unit => unit.DP_SaveSub(body)));

    public static KestRequest CustomUnits_PushScore(List<DataCustomUnit> changed) => Queue("customUnits.pushScore", body =>
    {
        // Added ahead of the loop, so the array is already in the body when the units write their
        // scores, and is sent empty when no unit changed.
        body.Add("customUnitScores", Json.Array());
        changed.ForEach(unit => unit.DP_SaveScore(body));
    });

    /// <param name="amount">Null when it is free.</param>
    public static KestRequest? CustomUnits_ResetSPAdd(DataCustomUnit unit, IAmountChange? amount) =>
        Queue("customUnits.resetSPAdd", body =>
        {
            // Comparing with false lets the free case through: for a null amount the left side is
            // null, and null == false is false, so the reset goes on. Only a cost that returns
            // false stops it.
            if (amount?.AS_Cost(body) == false) return false;
            unit.AS_ResetSPAdd(body);
            return true;
        }, Refusal.ErrorRequest);

    /// <summary>
    /// Writes the fleet as it stands at this moment, so change fleetInUse before calling.
    /// </summary>
    public static KestRequest FleetInUse_Push() => Queue("fleetInUse.push", body => fleetInUse.DP_Save(body));

    /// <summary>
    /// One charge covers both lists, and it is made even if both are null or empty. Such a list
    /// counts as done and its AS_LevelUp is not called, so a call with parts alone passes the unit
    /// step untouched.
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
            // Written before the cost is tried, but a refusal below drops the whole body, and
            // these records with it.
            changed.ForEach(unit => unit.DP_SaveSub(body));
            // The chain's value is the lambda's result: false if the cost, a flag or a level-up is
            // refused. Null or empty lists are skipped as successes.
            return account.AS_Cost(accountCost, body)
                && (partUserFlagSets is null or [] || parts.AS_UserFlagSet(partUserFlagSets, body))
                && (partLevelUps is null or [] || parts.AS_LevelUp(partLevelUps, body));
        }, Refusal.ErrorRequest);

    /// <summary>
    /// The method group amountChange.AS_Cost serves as the payment step. Null does not stand for
    /// free here, unlike in CustomUnits_ResetSPAdd.
    /// </summary>
    public static KestRequest? GenericUnits_DriverLevelUp(string name, DataDriver driver, int levelAdd, IAmountChange amountChange) =>
        Buy("genericUnits.driverLevelUp", amountChange.AS_Cost, body => units.AS_DriverLevelUp(name, driver, levelAdd, body));

    /// <summary>
    /// This form is paid from the account and in blueprints, the next one with a single amount.
    /// Both meet in UnlockSlot, so the event and the change are the same however it is paid; the
    /// other driver actions are paired likewise.
    /// </summary>
    public static KestRequest? GenericUnits_DriverSlotUnlock(string name, int slotId, int blueprintCost, AccountChange accountCost) =>
        UnlockSlot(name, slotId, Price(accountCost, name, blueprintCost));

    public static KestRequest? GenericUnits_DriverSlotUnlock(string name, int slotId, IAmountChange amount) =>
        UnlockSlot(name, slotId, amount.AS_Cost);

    public static KestRequest? GenericUnits_DriverAddAndInstall(
        string name, int slotId, DataDriver driver, int blueprintCost, AccountChange accountCost) =>
        Hire(name, slotId, driver, Price(accountCost, name, blueprintCost));

    public static KestRequest? GenericUnits_DriverAddAndInstall(string name, int slotId, DataDriver driver, IAmountChange amount) =>
        Hire(name, slotId, driver, amount.AS_Cost);

    public static KestRequest? GenericUnits_DriverRecreate(string name, DataDriver driver, int blueprintCost, AccountChange accountCost) =>
        Retrain(name, driver, Price(accountCost, name, blueprintCost));

    public static KestRequest? GenericUnits_DriverRecreate(string name, DataDriver driver, IAmountChange amount) =>
        Retrain(name, driver, amount.AS_Cost);

    /// <summary>
    /// Costs no blueprints, so it passes a plain account charge instead of using Price.
    /// </summary>
    public static KestRequest? GenericUnits_DriverUninstallAndRemove(string name, int slotId, DataDriver driver,
        AccountChange accountCost) =>
        Dismiss(name, slotId, driver, body => account.AS_Cost(accountCost, body));

    public static KestRequest? GenericUnits_DriverUninstallAndRemove(string name, int slotId, DataDriver driver, IAmountChange amount) =>
        Dismiss(name, slotId, driver, amount.AS_Cost);

    private static KestRequest? UnlockSlot(string name, int slotId, Func<Json, bool> pay) =>
        Buy("genericUnits.driverSlotUnlock", pay, body => units.AS_DriverSlotUnlock(name, slotId, body));

    /// <summary>
    /// The driver is created and put into the slot by one call, so there is no separate install
    /// request to send afterwards.
    /// </summary>
    private static KestRequest? Hire(string name, int slotId, DataDriver driver, Func<Json, bool> pay) =>
        Buy("genericUnits.driverAddAndInstall", pay, body => units.AS_DriverAddAndInstall(name, slotId, driver, body));

    private static KestRequest? Retrain(string name, DataDriver driver, Func<Json, bool> pay) =>
        Buy("genericUnits.driverRecreate", pay, body => units.AS_DriverRecreate(name, driver, body));

    private static KestRequest? Dismiss(string name, int slotId, DataDriver driver, Func<Json, bool> pay) =>
        Buy("genericUnits.driverUninstallAndRemove", pay, body => units.AS_DriverUnstallAndRemove(name, slotId, driver, body));

    /// <summary>
    /// Only builds the payment; nothing is charged until Buy runs it with the body. The account is
    /// tried first, so its refusal leaves the blueprints untouched.
    /// </summary>
    private static Func<Json, bool> Price(AccountChange accountCost, string unitName, int blueprintCost) =>
        body => account.AS_Cost(accountCost, body) && units.AS_BlueprintCost(unitName, blueprintCost, body);

    /// <summary>
    /// Common path of the driver actions: payment, then change, in one body. A caller can get three
    /// results: a queued request, a failed request from the guard, or null when either step returns
    /// false.
    /// </summary>
    private static KestRequest? Buy(string eventName, Func<Json, bool> pay, Func<Json, bool> change) =>
        Queue(eventName, body => pay(body) && change(body), Refusal.NoRequest);

    public static KestRequest? Parts_LevelUp(DataPart part, int levelAdd, AccountChange accountCost) =>
        Queue("parts.levelUp", body => account.AS_Cost(accountCost, body) && parts.AS_LevelUp(part, levelAdd, body), Refusal.NoRequest);

    public static KestRequest? Parts_LevelUp(List<DataPartList.PartLevelUp> partLevelUps, AccountChange accountCost) =>
        Queue("parts.levelUp", body => account.AS_Cost(accountCost, body) && parts.AS_LevelUp(partLevelUps, body), Refusal.NoRequest);

    /// <summary>
    /// The part is taken before the account gains, so a refused part earns nothing. A refusal here
    /// returns a failed request, while the list form below returns null; callers must handle both.
    /// </summary>
    public static KestRequest? Parts_Sell(DataPart part, AccountChange accountAdd) =>
        Queue("parts.sell", body => parts.AS_Cost(part, body, selling) && Earn(accountAdd, body), Refusal.ErrorRequest);

    public static KestRequest? Parts_Sell(List<DataPart> sold, AccountChange accountAdd) =>
        Queue("parts.sell", body => parts.AS_Cost(sold, body, selling) && Earn(accountAdd, body), Refusal.NoRequest);

    /// <summary>
    /// Runs through Resolve, so it changes data and queues its request even while isAllowed is
    /// false. Rewards follow only if the part could be taken.
    /// </summary>
    public static KestRequest? Parts_Resolve(DataPart part, List<IReward> rewards) =>
        Resolve("parts.resolve", body => parts.AS_Cost(part, body, resolving) && Grant(rewards, body));

    public static KestRequest? Parts_Resolve(List<DataPart> resolved, List<IReward> rewards) =>
        Resolve("parts.resolve", body => parts.AS_Cost(resolved, body, resolving) && Grant(rewards, body));

    /// <summary>For a part with stars whose quality was rolled.</summary>
    public static KestRequest? Parts_ResolveStarUpRQ(DataPart part, AccountChange accountCost, IReward? reward) =>
        Resolve("parts.resolveStarUpRQ", body =>
            parts.AS_Cost(part, body, resolving) && account.AS_Cost(accountCost, body) && Grant(reward is null ? [] : [reward], body));

    /// <summary>For a special part with stars; its reward is the server's to grant.</summary>
    public static KestRequest? Parts_ResolveStarUpSQ(DataPart part, AccountChange accountCost, IReward? reward) =>
        Resolve("parts.resolveStarUpSQ", body => parts.AS_Cost(part, body, resolving) && account.AS_Cost(accountCost, body));

    /// <summary>
    /// Adds one star per call. Pay stops at the first consume that is refused, and an empty list
    /// passes as paid.
    /// </summary>
    public static KestRequest? Parts_StarUp(DataPart part, ConsumeList consumes) =>
        Queue("parts.starUp", body => Pay(consumes, "StarUpConsume", body) && parts.AS_StarUp(part, 1, body), Refusal.ErrorRequest);

    public static KestRequest? Parts_UserFlagSet(DataPart part, string userFlag) =>
        Queue("parts.userFlagSet", body => parts.AS_UserFlagSet(part, userFlag, body), Refusal.NoRequest);

    public static KestRequest? Inventoris_UserFlagSet(DataInventory item, string userFlag) =>
        Queue("inventories.userFlagSet", body => inventories.AS_UserFlagSet(item, userFlag, body), Refusal.NoRequest);

    /// <param name="recast">The part's record of its new affixes.</param>
    public static KestRequest? ForgeImmortality_Q10Recast(Json recast, bool isUp, List<IReward> rewards, List<IConsume> consumes)
    {
        // Serves both as the event's name and as the cost type given to each consume, so changing
        // it alters both.
        const string eventName = "parts.q10Recast";
        // Does its own check in place of Guard, because the failed request returned here is of
        // another class.
        if (!isAllowed) return new KestRequestGameClientLuaError();
        var body = GameClient.GenReqJson();
        // The recast is only passed on to the server; this method does not apply it to the part in
        // the local data.
        body.Add("partAffixRecast", recast);
        body.Add("isUp", isUp);
        if (!Pay(consumes, eventName, body)) return Refuse(Refusal.ErrorRequest);
        Grant(rewards, body);
        // With two requests waiting, this one becomes the third in the queue; with none waiting,
        // LineUp returns null and it is sent in parallel at once.
        return LineUp(eventName, body) ?? SendParallel(eventName, body);
    }

    // Parts are resolved whatever state the client is in.
    private static KestRequest? Resolve(string eventName, Func<Json, bool> steps) => QueueUnguarded(eventName, steps, Refusal.ErrorRequest);

    public static KestRequest? Forge_Create(string formula, List<IConsume> costs, List<IReward> rewards) => Queue("forge.create", body =>
    {
        // The formula is only sent. What is paid and gained locally comes from costs and rewards,
        // so the caller must pass lists that match it.
        body.Add("formula", formula);
        return Pay(costs, "Forge", body) && Grant(rewards, body);
    }, Refusal.NoRequest);
}
