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
        (talentTech, units, playerBase) = (QXWorldData.talentTech, QXWorldData.units, QXWorldData.playerBase);
        (parts, customUnits, fleetInUse) = (QXWorldData.parts, QXWorldData.customUnits, QXWorldData.fleetInUse);
        (prefabUnits, prefabParts) = (new DataPrefabUnitList(), new DataPartList());
        sourceList = new QX2GenericSourceMainPlayerList();
    }

    /// <summary>Neutral: without any list.</summary>
    public void LoadNone()
    {
        Become(PlayerType.Computer, Const.PLAYERID_NOREG, 0);
        (talentTech, units, playerBase, parts, customUnits) = (null, null, null, null, null);
        (prefabUnits, prefabParts, cruiseFleets, p5v5Fleets, fleetInUse) = (null, null, null, null, null);
    }

    /// <summary>The opponent of a mission, at first without units.</summary>
    public void LoadDefaultComputer(int playerId, int faction)
    {
        Become(PlayerType.Computer, playerId, faction);
        (talentTech, units, prefabUnits) = (new DataTalentTechList(), new DataGenericUnitList(PlayerType.Computer), new DataPrefabUnitList());
        (parts, prefabParts) = (new DataPartList(), new DataPartList());
        (playerBase, customUnits, fleetInUse, cruiseFleets, p5v5Fleets) = (null, null, null, null, null);
    }

    private void Become(PlayerType type, int id, int ofFaction) => (playerType, playerId, faction) = (type, id, ofFaction);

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
