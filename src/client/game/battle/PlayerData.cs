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

    /// <summary>Neutral: without any list.</summary>
    public void LoadNone() => throw new NotImplementedException();

    public void LoadDefaultComputer(int playerId, int faction) => throw new NotImplementedException();
    public void CalcGlobal() => throw new NotImplementedException();
    public void ClearPrefab() => throw new NotImplementedException();
}
