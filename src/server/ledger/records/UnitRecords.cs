namespace Server;

/// <summary>Enters how generic units are unlocked and raised.</summary>
public static class UnitRecords
{
    private const string units = "genericUnits";

    public static void Enter(Ledger ledger)
    {
        foreach (var id in ledger.Records("unitId"))
        {
            var unit = ledger.List(units).Entry(id);
            // Unlocking and the tutorial's locking write the same record, so here alone the event decides.
            if (ledger.call.name == "genericUnits.tutorialSet") LockForTutorial(ledger, unit);
            else ledger[unit, UnitField.level].Set(1, old: 0);
        }
        foreach (var record in ledger.Records("unitLevelUp", "unitLevelUps"))
            ledger.RaiseLevel(ledger.Named(units, record), UnitField.level, record);
    }

    private static void LockForTutorial(Ledger ledger, Json unit)
    {
        ledger[unit, UnitField.level].Set(0);
        ledger[unit, UnitField.blueprints].Set(DataGenericUnitList.tutorialBlueprints);
    }
}
