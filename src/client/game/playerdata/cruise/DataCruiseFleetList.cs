namespace Game;

/// <summary>The cruise fleets of a participant.</summary>
public class DataCruiseFleetList() : DataFleetList<DataCruiseFleet>(dataTarget)
{
    public const string dataTarget = "cruiseFleets";

    private const float unlockPause = 3;
    private const int ticksPerFleet = 4;

    /// <summary>Keeps the first fleet in port until its unlocking is answered.</summary>
    private float cdTimer;

    private int lastRefresh20Id;

    static DataCruiseFleetList() => Engine.OnReset(() => serverStateWeekGenericSettle = false);

    /// <summary>The server is settling the week; scripts set it.</summary>
    public static bool serverStateWeekGenericSettle { get; set; }

    public static bool isInSettle => serverStateWeekGenericSettle;

    private bool canRefresh => KestNetworkTime.isStateOK && !isInSettle && init;

    public bool IsUnitInUse(string name) => present.Any(fleet => fleet.IsUnitInUse(name));
    public bool IsPrefabUnitInUse(string name) => present.Any(fleet => fleet.IsPrefabUnitInUse(name));

    /// <summary>Gives a fleet its id: the highest one that is free, else the next.</summary>
    public void AddInList(DataCruiseFleet fleet)
    {
        fleet.id = fleets.FreeId();
        fleets.Put(fleet.id, fleet);
    }

    public bool AS_Unlock(int id, Json body)
    {
        if (Has(id) || id < 1 || id > ConfigCruise._.FleetCount) return Refused.Misfit("DataCruiseFleetList.AS_Unlock");
        var fleet = Get(id) ?? new DataCruiseFleet(id);
        fleets.Put(id, fleet);
        fleet.AS_Unlock(body);
        return true;
    }

    public void DTRL_LazyPush() => SendAll(fleet => fleet.dirtyUnit, DataAPI.CruiseFleets_PushUnit);

    public void DTRL_LazyPushScore(bool useCache)
    {
        if (!isInSettle)
            SendAll(fleet => fleet.isInCruising && fleet.dirtyScore, changed => DataAPI.CruiseFleets_PushScore(changed, useCache));
    }

    /// <summary>
    /// Unlocks the fleets that the player has earned, sends the first one out once, and makes the battles of a new day full.
    /// </summary>
    public void DTRL_Refresh()
    {
        if (!canRefresh) return;
        UnlockEarned();
        if (cdTimer <= 0) SailFirstTime();
        cdTimer -= Time.unscaledStep;
        SendAll(fleet => fleet.isNeedRefresh, DataAPI.CruiseFleets_Refresh);
    }

    private void UnlockEarned()
    {
        for (var id = 1; id <= ConfigCruise._.FleetCount; id++)
        {
            if (Has(id) || !IsEarned(id)) continue;
            cdTimer = unlockPause;
            DataAPI.CruiseFleets_Unlock(id).AddRspSucc(_ => cdTimer = 0);
        }
    }

    private static bool IsEarned(int id) =>
        ConfigPrivilege.GetCruiseFleetUnlock(id) && QXWorldData.playerBase.level >= ConfigCruise._.FleetUnlockLevelCondition[id];

    private void SailFirstTime()
    {
        const string firstSail = TutorialStateName.CruiseFleet1Sail;
        if (Get(1) is { isLocked: false, isInCruising: false, isReady: true } first && !QXWorldData.userState.HasTutorial(firstSail))
            first.DTRL_Sail()?.AddRspSucc(_ => DataAPI.UserState_TutorialAdd(firstSail));
    }

    /// <summary>Lets the fleets look for enemies, one after the other.</summary>
    /// <param name="counter">Goes up twenty times a second.</param>
    public void DTRL_Refresh20(int counter)
    {
        if (!canRefresh || counter % ticksPerFleet != 0) return;
        lastRefresh20Id = (lastRefresh20Id + 1) % (ConfigCruise._.FleetCount + 1);
        if (Get(lastRefresh20Id) is { isLocked: false } fleet) fleet.DTCL_RefreshEnemy();
    }

    protected override DataCruiseFleet Make(Json record) => new(record);
}
