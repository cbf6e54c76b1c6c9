namespace Game;

/// <content>How units are researched, unlocked and raised. A name that isn't in the list changes nothing.</content>
public partial class DataGenericUnitList
{
    /// <summary>What the tutorial hands out for the unit that the player learns to unlock.</summary>
    public const int tutorialBlueprints = 100;

    /// <summary>One step of a plan to raise units; the cost is for whoever makes the plan.</summary>
    public record struct UnitLevelUp(string name, int levelAdd, int moneyCost = 0);

    public void AS_BlueprintAdd(string name, int count, Json body)
    {
        if (count < 1 || Get(name) is not { } unit) return;
        body.RecordAmount("blueprintAdds", BlueprintRecord(unit, count));
        unit.blueprint += count;
    }

    public bool ASRollback_BlueprintAdd(string name, int count) => AS_BlueprintCost(name, count, new Json());

    public bool AS_BlueprintCost(string name, int count, Json body)
    {
        if (count < 1) return true;
        if (Get(name) is not { } unit || unit.blueprint < count) return Misfit("BlueprintCost");
        body.RecordAmount("blueprintCosts", BlueprintRecord(unit, count));
        unit.blueprint -= count;
        return true;
    }

    public bool AS_Unlock(string name, Json body)
    {
        if (Get(name) is not { isUnlock: false } unit) return Misfit("Unlock");
        unit.level = 1;
        body.Add("unitId", unit.id);
        QXWorldData.Call_QXWorldData2_OnGenericUnitAdd(unit);
        return true;
    }

    /// <summary>Locks a unit and hands out its blueprints, so that the player can learn to unlock it.</summary>
    public bool AS_TutorialSet(string name, Json body)
    {
        if (Get(name) is not { } unit) return false;
        unit.level = 0;
        unit.blueprint = tutorialBlueprints;
        body.Add("unitId", unit.id);
        return true;
    }

    public bool AS_LevelUp(string name, int levelAdd, Json body)
    {
        if (LevelUp(name, levelAdd) is not { } record) return Misfit("LevelUp");
        body.Add("unitLevelUp", record);
        QXWorldData.Call_QXWorldData2_OnGenericUnitLevelUp([dict[name]], [levelAdd]);
        return true;
    }

    /// <summary>Stops at the first unit that can't be raised; those before it stay raised.</summary>
    public bool AS_LevelUp(List<UnitLevelUp> levelUps, Json body)
    {
        if (levelUps.Count == 0) return Refused.Because("DataGenericUnitList.LevelUp: unitLevelUps.Count == 0");
        var records = body.Records("unitLevelUps");
        var steps = levelUps.FindAll(step => step.levelAdd > 0);
        foreach (var step in steps)
        {
            if (LevelUp(step.name, step.levelAdd) is not { } record) return Misfit("LevelUp");
            records.Add(record);
        }
        QXWorldData.Call_QXWorldData2_OnGenericUnitLevelUp(
            [.. steps.Select(step => dict[step.name])], [.. steps.Select(step => step.levelAdd)]);
        return true;
    }

    private static Json BlueprintRecord(DataGenericUnitEx unit, int count) =>
        new() { { "id", unit.id }, { "name", unit.name }, { "old", unit.blueprint }, { "amount", count } };

    /// <returns>The change record; null when the unit can't rise so far.</returns>
    private Json? LevelUp(string name, int levelAdd)
    {
        if (Get(name) is not { } unit || unit.level + levelAdd > ConfigCommon._.GenericUnitMaxLevel) return null;
        var record = new Json { { "id", unit.id }, { "oldLevel", unit.level }, { "levelAdd", levelAdd } };
        unit.level += levelAdd;
        return record;
    }

    private static bool Misfit(string operation) => Refused.Misfit($"DataGenericUnitList.{operation}");
}
