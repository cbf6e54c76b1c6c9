/*
 * Turns what can be done with a unit's pilots into purchases. The public overloads differ in how
 * they are paid: an AccountChange, mostly joined with blueprints by Price, or an IAmountChange
 * that brings its own AS_Cost. Both forms become one payment delegate and meet in UnlockSlot,
 * Hire, Retrain or Dismiss, which name the event and the change to units. These end in Buy, which
 * queues payment and change as one step.
 */
using static Game.QXWorldData;

namespace Game;

/// <content>The pilots of generic units. Most of this is paid either with money and blueprints of the unit, or with any amounts.</content>
public static partial class DataAPI
{
    /// <summary>
    /// Goes to Buy directly, as a level up has no second form of payment here.
    /// </summary>
    public static KestRequest? GenericUnits_DriverLevelUp(string name, DataDriver driver, int levelAdd, IAmountChange amountChange) =>
        Buy("genericUnits.driverLevelUp", amountChange.AS_Cost, body => units.AS_DriverLevelUp(name, driver, levelAdd, body));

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
    /// Price is not used here: dismissing a pilot this way costs no blueprints, only what
    /// accountCost holds.
    /// </summary>
    public static KestRequest? GenericUnits_DriverUninstallAndRemove(string name, int slotId, DataDriver driver,
        AccountChange accountCost) =>
        Dismiss(name, slotId, driver, body => account.AS_Cost(accountCost, body));

    public static KestRequest? GenericUnits_DriverUninstallAndRemove(string name, int slotId, DataDriver driver, IAmountChange amount) =>
        Dismiss(name, slotId, driver, amount.AS_Cost);

    private static KestRequest? UnlockSlot(string name, int slotId, Func<Json, bool> pay) =>
        Buy("genericUnits.driverSlotUnlock", pay, body => units.AS_DriverSlotUnlock(name, slotId, body));

    private static KestRequest? Hire(string name, int slotId, DataDriver driver, Func<Json, bool> pay) =>
        Buy("genericUnits.driverAddAndInstall", pay, body => units.AS_DriverAddAndInstall(name, slotId, driver, body));

    private static KestRequest? Retrain(string name, DataDriver driver, Func<Json, bool> pay) =>
        Buy("genericUnits.driverRecreate", pay, body => units.AS_DriverRecreate(name, driver, body));

    private static KestRequest? Dismiss(string name, int slotId, DataDriver driver, Func<Json, bool> pay) =>
        Buy("genericUnits.driverUninstallAndRemove", pay, body => units.AS_DriverUnstallAndRemove(name, slotId, driver, body));

    /// <summary>
    /// Nothing is charged when this is called; it returns a delegate that charges once it is run
    /// with the body. The account pays first, and if it gives false the blueprints of the unit are
    /// not touched.
    /// </summary>
    private static Func<Json, bool> Price(AccountChange accountCost, string unitName, int blueprintCost) =>
        body => account.AS_Cost(accountCost, body) && units.AS_BlueprintCost(unitName, blueprintCost, body);

    /// <summary>
    /// The order is the rule for everything above: change runs only after pay has given true, so a
    /// pilot or slot is not altered when the cost cannot be met. Both write into the same body, so
    /// the server gets cost and change together.
    /// </summary>
    private static KestRequest? Buy(string eventName, Func<Json, bool> pay, Func<Json, bool> change) =>
        Queue(eventName, body => pay(body) && change(body), Refusal.NoRequest);
}
