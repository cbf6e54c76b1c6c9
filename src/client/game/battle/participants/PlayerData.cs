/*
 * Holds one participant of a battle: who he is, the lists of what he owns, and two things derived
 * from them, the bonuses in globalChars and the catalogue in sourceList. InitMain or one of the
 * loaders sets the lists first; LoadSourceList and CalcGlobal then work from them, and Opponent
 * runs this whole path for somebody described from outside. A list that is null means that he has
 * nothing of that kind. The static tempSourceLists is shared by all players, so that
 * ClearTempSourceList can empty the catalogues made by LoadSourceList in one go.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>One side of a battle, with the lists from which its units are built.</summary>
public class PlayerData
{
    private const int opponent = 1;
    /// <summary>
    /// LoadOther gives this to each player it reads, without looking for a faction in the Json; a
    /// computer gets the faction its loader is handed.
    /// </summary>
    private const int otherPlayersFaction = 3;

    /// <summary>The catalogues that were made to look at somebody; a battle needs their memory.</summary>
    private static readonly List<QX2GenericSourceList> tempSourceLists = [];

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
    /// <summary>
    /// Lives as long as the player and is refilled in place by CalcGlobal, so a reference to it
    /// stays good after a recalculation.
    /// </summary>
    public readonly PlayerGlobalChars globalChars = new();
    public QX2GenericSourceList? sourceList;

    /// <summary>
    /// Field initialisers run before this body, so the list already exists when its Clear is handed
    /// over. That Clear only forgets the catalogues; ClearTempSourceList also empties them.
    /// </summary>
    static PlayerData() => Engine.OnReset(tempSourceLists.Clear);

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
        // Because the list is set here, LoadSourceList finds it and does not enter it in
        // tempSourceLists; that is what keeps ClearTempSourceList away from the signed-in player.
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
        // Leaves empty lists for the caller to fill. Whoever needs playerBase or fleets must set
        // them after this call, as LoadCruiseFleetPVE does, or they are null again.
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
        // Emptied first, so that nothing from an earlier calculation remains when a tech or unit
        // has gone.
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

    /// <summary>
    /// Null unless InitMain has put its own kind of list in place, so for opponents callers must
    /// expect null.
    /// </summary>
    public QX2GenericSourceMainPlayerList? sourceMainPlayerList => sourceList as QX2GenericSourceMainPlayerList;

    public void LoadSourceList()
    {
        // Made at the first call only; later calls load the same catalogue again, which therefore
        // stands in tempSourceLists once.
        if (sourceList is null)
        {
            sourceList = new QX2GenericSourceList();
            tempSourceLists.Add(sourceList);
        }
        sourceList.Load(this);
    }

    public void CalcSourceList() => sourceList?.Recalc();

    public void ClearSourceList()
    {
        if (sourceList is null) return;
        // Must happen while the reference is still held. For the signed-in player's list, which
        // was not entered there, Remove finds nothing and changes nothing.
        tempSourceLists.Remove(sourceList);
        sourceList.Clear();
        sourceList = null;
    }

    /// <summary>Empties the catalogues of all but the signed-in player.</summary>
    public static void ClearTempSourceList()
    {
        // The players keep their references to the emptied catalogues; only ClearSourceList sets
        // sourceList to null.
        foreach (var list in tempSourceLists) list.Clear();
        tempSourceLists.Clear();
    }

    /// <summary>An opponent who is ready to be shown and fought; null when his description is damaged, which is a client error.</summary>
    /// <param name="load">Fills him from a description.</param>
    public static PlayerData? Opponent(Action<PlayerData> load)
    {
        var player = new PlayerData();
        var wasSound = GameClient.isClientSideNoError;
        try
        {
            load(player);
            // A loader that meets a null Json reports it and returns normally, so no exception
            // tells of it; the client's error flag is looked at instead. If the flag was already
            // down before load, it cannot tell, and the player is kept.
            if (wasSound && !GameClient.isClientSideNoError) return null;
            player.LoadSourceList();
            player.CalcGlobal();
            return player;
        }
        catch (Exception error)
        {
            player.ClearSourceList();
            GameClient.SetClientDataLogicError($"PlayerData.Opponent: {error.Message}", error.StackTrace);
            return null;
        }
    }

    /// <summary>Another player with all that he owns.</summary>
    public void LoadPlayer(Json? pvp)
    {
        if (!LoadOther(pvp, new DataGenericUnitList(PlayerType.RealPlayer))) return;
        idInfo = new DataPlayerIdInfo();
        idInfo.FillData(pvp);
    }

    public void LoadCruiseFleetPVP(Json? pvp)
    {
        if (!LoadOther(pvp, new DataGenericUnitList(PlayerType.RealPlayer))) return;
        cruiseFleets = new DataCruiseFleetList();
        fleetInUse = null;
        cruiseFleets.FillData(pvp);
        cruiseFleets.Check(this);
    }

    /// <summary>Only units of his own design fight in such a fleet.</summary>
    public void LoadP5v5FleetPVP(Json? pvp)
    {
        // With null here, units stays null: the filling loop in LoadOther and CalcGlobal both step
        // over it.
        if (!LoadOther(pvp, genericUnits: null)) return;
        cruiseFleets = null;
        fleetInUse = null;
        p5v5Fleets = new DataP5v5FleetList();
        p5v5Fleets.FillData(pvp);
        p5v5Fleets.Check(this);
    }

    /// <summary>What all descriptions of another player have; false when there is none.</summary>
    private bool LoadOther([NotNullWhen(true)] Json? pvp, DataGenericUnitList? genericUnits)
    {
        if (pvp is null)
        {
            GameClient.SetClientDataLogicError("pvp == null when create player");
            return false;
        }
        Become(PlayerType.RealPlayer, opponent, otherPlayersFaction);
        units = genericUnits;
        playerBase = new DataPlayerBase();
        parts = new DataPartList();
        talentTech = new DataTalentTechList();
        // Built on the parts list, which therefore has to be created before it.
        customUnits = new DataCustomUnitList(parts);
        prefabUnits = null;
        prefabParts = null;
        foreach (var mirror in (DataMirror?[])[units, playerBase, parts, customUnits, talentTech]) mirror?.FillData(pvp);
        parts.Check(customUnits, save: false);
        talentTech.Check(playerBase);
        customUnits.Check(isMyData: false);
        return true;
    }

    /// <summary>The computer with one cruise fleet.</summary>
    public void LoadCruiseFleetPVE(QXCruiseFleetPVEInfo pveInfo, int mode)
    {
        LoadDefaultComputer(opponent, pveInfo.faction);
        playerBase = new DataPlayerBase();
        cruiseFleets = new DataCruiseFleetList();
        p5v5Fleets = new DataP5v5FleetList();
        var items = pveInfo.unitItems;
        items.ForEach(AddUnit);
        // The three lists run in parallel: place i in each belongs to unitItems[i]. Two of "A"
        // followed by one prefab "P" give unit names "A" and "", prefab names "" and "P", and
        // counts 2 and 1.
        var unitNames = items.ConvertAll(item => item.unit);
        var prefabNames = items.ConvertAll(item => item.prefabUnit);
        var counts = items.ConvertAll(item => item.count);
        cruiseFleets.AddInList(new DataCruiseFleet(1, (QXCruiseMode)mode, pveInfo.nameKey ?? "", unitNames, prefabNames, counts));
    }

    private void AddUnit(QXCruiseFleetPVEUnitItemInfo item)
    {
        // The prefab name wins when an item has both names; the unit name is used only when the
        // prefab name is empty.
        if (item.prefabUnit != "") prefabUnits!.GetOrCreate(this, item.prefabUnit, item.level, item.star);
        else if (item.unit != "")
            units!.AddInList(new DataGenericUnitEx(PlayerType.Computer) { name = item.unit, level = item.level, star = item.star });
        else KestLog.Error("QXCruiseFleetPVEInfo.FillPlayerData: unitItems[i].prefabUnit and unitItems[i].unit is empty");
    }
}
