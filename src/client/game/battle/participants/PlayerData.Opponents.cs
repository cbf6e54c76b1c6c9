/*
 * Turns a description of somebody else, a Json for another player or a QXCruiseFleetPVEInfo for
 * the computer, into a filled PlayerData. Opponent is the frame around this: it makes the player,
 * lets the given action fill him, and then builds his source list and global characteristics. The
 * three loaders that read a Json share LoadOther, which has to succeed before they add fleets or
 * identity. LoadCruiseFleetPVE starts from LoadDefaultComputer instead and adds its units item by
 * item.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <content>Opponents whom the server or a script describes.</content>
public partial class PlayerData
{
    private const int opponent = 1;
    private const int otherPlayersFaction = 3;

    /// <summary>An opponent who is ready to be shown and fought; null when his description is damaged, which is a client error.</summary>
    /// <param name="load">Fills him from a description.</param>
    public static PlayerData? Opponent(Action<PlayerData> load)
    {
        var player = new PlayerData();
        // The flag belongs to the whole client, so its state before loading is kept: only a fall
        // from true to false during load counts against this description.
        var wasSound = GameClient.isClientSideNoError;
        try
        {
            load(player);
            if (wasSound && !GameClient.isClientSideNoError) return null;
            player.LoadSourceList();
            player.CalcGlobal();
            return player;
        }
        catch (Exception error)
        {
            // LoadSourceList may have entered the catalogue in the static list before something
            // threw; this takes it out again, and does nothing when there is no catalogue yet.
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
        // Comes last because the check receives the whole player, whose units, parts and custom
        // units LoadOther has filled by then.
        cruiseFleets.Check(this);
    }

    /// <summary>Only units of his own design fight in such a fleet.</summary>
    public void LoadP5v5FleetPVP(Json? pvp)
    {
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
        customUnits = new DataCustomUnitList(parts);
        prefabUnits = null;
        prefabParts = null;
        foreach (var mirror in (DataMirror?[])[units, playerBase, parts, customUnits, talentTech]) mirror?.FillData(pvp);
        // The checks wait until the loop has filled all lists, since they look across them: parts
        // against customUnits, talentTech against playerBase.
        parts.Check(customUnits, save: false);
        talentTech.Check(playerBase);
        customUnits.Check(isMyData: false);
        return true;
    }

    /// <summary>The computer with one cruise fleet.</summary>
    public void LoadCruiseFleetPVE(QXCruiseFleetPVEInfo pveInfo, int mode)
    {
        // Has to come first: it sets playerBase and the fleet lists to null, and creates the units
        // and prefabUnits on which AddUnit relies.
        LoadDefaultComputer(opponent, pveInfo.faction);
        playerBase = new DataPlayerBase();
        cruiseFleets = new DataCruiseFleetList();
        p5v5Fleets = new DataP5v5FleetList();
        var items = pveInfo.unitItems;
        items.ForEach(AddUnit);
        var unitNames = items.ConvertAll(item => item.unit);
        var prefabNames = items.ConvertAll(item => item.prefabUnit);
        var counts = items.ConvertAll(item => item.count);
        cruiseFleets.AddInList(new DataCruiseFleet(1, (QXCruiseMode)mode, pveInfo.nameKey ?? "", unitNames, prefabNames, counts));
    }

    private void AddUnit(QXCruiseFleetPVEUnitItemInfo item)
    {
        if (item.prefabUnit != "") prefabUnits!.GetOrCreate(this, item.prefabUnit, item.level, item.star);
        else if (item.unit != "")
            units!.AddInList(new DataGenericUnitEx(PlayerType.Computer) { name = item.unit, level = item.level, star = item.star });
        else KestLog.Error("QXCruiseFleetPVEInfo.FillPlayerData: unitItems[i].prefabUnit and unitItems[i].unit is empty");
    }
}
