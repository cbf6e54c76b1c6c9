namespace Game;

/// <summary>One side of a battle, with the lists from which its units are built.</summary>
public partial class PlayerData
{
    public PlayerType playerType;

    /// <summary>0 the signed-in player, 1 the opponent, -1 neutral.</summary>
    public int playerId;

    public int faction;
    public DataTalentTechList? talentTech;
    public DataGenericUnitList? units;
    public DataPlayerBase? playerBase;
    public DataPartList? parts;
    public DataCustomUnitList? customUnits;
    public DataPrefabUnitList? prefabUnits;

    /// <summary>The parts of the predefined units.</summary>
    public DataPartList? prefabParts;

    public DataPlayerIdInfo? idInfo;
    public DataCruiseFleetList? cruiseFleets;
    public DataP5v5FleetList? p5v5Fleets;
    public DataFleetInUse? fleetInUse;
    public readonly PlayerGlobalChars globalChars = new();

    /// <summary>The signed-in player, with the lists of the root.</summary>
    public void InitMain()
    {
        Become(PlayerType.MainUser, Const.PLAYERID_MAIN_PLAYER, QXConst.playerFaction);
        talentTech = QXWorldData.talentTech;
        units = QXWorldData.units;
        playerBase = QXWorldData.playerBase;
        parts = QXWorldData.parts;
        customUnits = QXWorldData.customUnits;
        fleetInUse = QXWorldData.fleetInUse;
        prefabUnits = new DataPrefabUnitList();
        prefabParts = new DataPartList();
        cruiseFleets = QXWorldData.cruiseFleets;
        p5v5Fleets = QXWorldData.p5v5Fleets;
        sourceList = new QX2GenericSourceMainPlayerList();
    }

    /// <summary>Neutral: without any list.</summary>
    public void LoadNone()
    {
        Become(PlayerType.Computer, Const.PLAYERID_NOREG, 0);
        talentTech = null;
        units = null;
        playerBase = null;
        parts = null;
        customUnits = null;
        prefabUnits = null;
        prefabParts = null;
        cruiseFleets = null;
        p5v5Fleets = null;
        fleetInUse = null;
    }

    /// <summary>The opponent of a mission, at first without units.</summary>
    public void LoadDefaultComputer(int playerId, int faction)
    {
        Become(PlayerType.Computer, playerId, faction);
        talentTech = new DataTalentTechList();
        units = new DataGenericUnitList(PlayerType.Computer);
        prefabUnits = new DataPrefabUnitList();
        parts = new DataPartList();
        prefabParts = new DataPartList();
        playerBase = null;
        customUnits = null;
        fleetInUse = null;
        cruiseFleets = null;
        p5v5Fleets = null;
    }

    private void Become(PlayerType type, int id, int ofFaction)
    {
        playerType = type;
        playerId = id;
        faction = ofFaction;
    }

    /// <summary>Works out anew what techs and units give to all units.</summary>
    public void CalcGlobal()
    {
        globalChars.Clear();
        talentTech?.SetGlobal(globalChars);
        units?.SetGlobal(globalChars);
    }

    public void ClearPrefab()
    {
        prefabParts?.Clear();
        prefabUnits?.Clear();
    }

    /// <summary>Levels added for drops.</summary>
    public int GetCLevelAdd() => 0;

    public int GetMFLevelAdd() => 0;
    public int GetCruiseCLevelAdd(DataCruiseFleet fleet) => 0;
    public int GetCruiseMFLevelAdd(DataCruiseFleet fleet) => 0;
}
