namespace Game;

/// <summary>The root of the signed-in player's data.</summary>
public static class QXWorldData
{
    static QXWorldData() => Engine.OnReset(Init);

    public static DataAccount account { get; private set; } = null!;
    public static DataGenericUnitList units { get; private set; } = null!;
    public static DataPlayerBase playerBase { get; private set; } = null!;
    public static DataFleetInUse fleetInUse { get; private set; } = null!;
    public static DataPartList parts { get; private set; } = null!;
    public static DataCustomUnitList customUnits { get; private set; } = null!;
    public static DataMissionPass missionPass { get; private set; } = null!;
    public static DataTalentTechList talentTech { get; private set; } = null!;
    public static DataPlayerPermissionList permissions { get; private set; } = null!;
    public static DataUserState userState { get; private set; } = null!;
    public static QXEndlessData endless { get; private set; } = null!;

    /// <summary>The player as a participant of battles; shares the lists of this root.</summary>
    public static PlayerData player { get; private set; } = null!;

    /// <summary>Everything has arrived.</summary>
    public static bool isDataOK { get; private set; }

    /// <summary>Begins with empty lists, as each login does.</summary>
    public static void Init()
    {
        (account, units, playerBase, fleetInUse) = (new DataAccount(), new DataGenericUnitList(PlayerType.MainUser), new DataPlayerBase(), new DataFleetInUse());
        parts = new DataPartList();
        customUnits = new DataCustomUnitList(parts);
        (missionPass, talentTech, permissions) = (new DataMissionPass(), new DataTalentTechList(), new DataPlayerPermissionList());
        (userState, endless, isDataOK) = (new DataUserState(), new QXEndlessData(), false);
        player = new PlayerData();
        player.InitMain();
    }

    /// <summary>Reads a reply that holds all lists.</summary>
    public static void OnDataPulling(Json reply)
    {
        account.FillData(reply);
        playerBase.FillData(reply);
        fleetInUse.FillData(reply);
        missionPass.FillData(reply);
        talentTech.FillData(reply);
        userState.FillData(reply);
        parts.FillData(reply);
        units.FillData(reply);
        customUnits.FillData(reply);
    }

    /// <summary>Repairs what doesn't fit together, once all is there.</summary>
    public static void OnDataLoaded()
    {
        parts.Check(customUnits, true);
        talentTech.Check(playerBase);
        fleetInUse.Check(units, customUnits, true);
        isDataOK = true;
    }
}
