/*
 * Turns the gains and costs of a request into changes of the ledger's figures. Enter says for each
 * kind of record which object and field hold its amount, and shared methods note the changes
 * there. The amounts are neither judged nor written here: Ledger.Apply settles the figures once
 * all topics have entered, so a gain can cover a cost of the same request.
 */
namespace Server;

/// <summary>Enters gains and costs of all that is counted: currencies, blueprints, items, collections, permissions and renown.</summary>
public static class AmountRecords
{
    public static void Enter(Ledger ledger)
    {
        EnterGainsAndCosts(ledger, "account", record => Balance(ledger, record.Text("type")));
        EnterGainsAndCosts(ledger, "blueprint", record => ledger[ledger.Named("genericUnits", record), UnitField.blueprints]);
        EnterGainsAndCosts(ledger, "playerItem", record => ledger[ledger.Named("playerItems", record), CountedField.amount]);
        EnterGainsAndCosts(ledger, "playerCollection", record => ledger[Collection(ledger, record), CountedField.amount]);
        foreach (var record in ledger.Records("playerCollectionResets")) Reset(ledger, record);
        EnterStanding(ledger, "playerPermission");
        EnterStanding(ledger, "playerRenown");
        // The same records have just been read for their amount; a level that they raise is a
        // second figure of the same renown.
        foreach (var record in ledger.Records("playerRenownAdds").Where(record => record.Has("levelAdd")))
            ledger.RaiseLevel(ledger.Named("playerRenowns", record), CountedField.level, record);
    }

    /// <summary>
    /// With 100 stored, a gain of 50 from old 100 and a cost of 120 from old 150 settle at 30. A
    /// record without an old value fits whatever value is reached.
    /// </summary>
    private static void EnterGainsAndCosts(Ledger ledger, string kind, Func<Json, Figure> figureOf)
    {
        foreach (var record in ledger.Records($"{kind}Adds")) figureOf(record).Add(record.Amount("amount"), record["old"]);
        foreach (var record in ledger.Records($"{kind}Costs")) figureOf(record).Add(-record.Amount("amount"), record["old"]);
    }

    private static Figure Balance(Ledger ledger, string currency)
    {
        var account = ledger.Group("account");
        // A currency must have its field already; an unknown type is refused instead of starting a
        // new balance.
        Refusal.Unless(account.Has($"{currency}Str"), RspCode.GameError_DataTargetNoFound);
        return ledger[account, $"{currency}Str"];
    }

    // The game hands out the ids of collections that it no longer knows again, so only the name tells which one is meant.
    private static Json Collection(Ledger ledger, Json record)
    {
        var empty = new Json { { "id", record.Amount("id") }, { CountedField.name, record.Text("name") }, { CountedField.amount, 0 } };
        return ledger.List("playerCollections", key: CountedField.name).FindOrAdd(empty);
    }

    private static void Reset(Ledger ledger, Json record)
    {
        var collection = Collection(ledger, record);
        // This replaces the amount, so its old value has to be met exactly, even after gains; only
        // added amounts may skip that.
        ledger[collection, CountedField.amount].Set(record.Amount("amount"), record.Int("oldAmount"));
        if (record.Has("refData")) collection.Set(CountedField.resetAt, record.Text("refData"));
    }

    /// <summary>A standing is never used up: its cost only says how much of it the player needed.</summary>
    private static void EnterStanding(Ledger ledger, string kind)
    {
        foreach (var record in ledger.Records($"{kind}Adds"))
            ledger[ledger.Named($"{kind}s", record), CountedField.amount].Add(record.Amount("amount"), record.Int("old"));
        foreach (var record in ledger.Records($"{kind}Costs"))
        {
            Refusal.Unless(record.Int("old") >= record.Amount("amount"), RspCode.GameError_NotQualified);
            // Adding 0 changes nothing but lets the figure compare the old value. A need of 30
            // with an old value of 45 passes and leaves 45; with 20 it is refused above.
            ledger[ledger.Named($"{kind}s", record), CountedField.amount].Add(0, record.Int("old"));
        }
    }
}
