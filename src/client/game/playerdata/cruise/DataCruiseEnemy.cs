/*
 * Holds what one fleet will fight next and moves it between empty, being prepared and ready. The
 * DTRL methods start requests through DataAPI and keep inPrepare set while an enemy is sought or
 * confirmed. RW_PreparePVP and the AS_ methods refuse a missing or locked fleet, then change the
 * state and add the matching entry to a request body. Once ready, the enemy is turned into a
 * QXCruiseEnemyInfo, either with a loaded player for a real battle or as a mere sketch for a fast
 * fight.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>
/// The enemy that waits for one cruise fleet: the computer's, made up by a script, or another player's, found by the server.
/// </summary>
public class DataCruiseEnemy(int id)
{
    /// <summary>The id of the fleet that it waits for.</summary>
    public int id = id;

    /// <summary>
    /// Decides which of pvp and pve counts; _None stands for no enemy.
    /// </summary>
    public QXCruiseMode mode;

    /// <summary>The other player's data.</summary>
    public Json? pvp;

    public QXCruiseFleetPVEInfo? pve;

    /// <summary>The server hasn't answered yet.</summary>
    public bool inPrepare;

    public DataCruiseEnemy(Json record) : this(record.Int("id"))
    {
        pvp = record["pvp"]?.Clone();
        pve = record["pve"] is { count: > 0 } fleet ? QXCruiseFleetPVEInfo.Load(fleet) : null;
        // A missing or unknown mode becomes _None, so the record loads as an empty enemy instead
        // of failing.
        mode = Enum.TryParse<QXCruiseMode>(record.Text("mode"), out var named) ? named : QXCruiseMode._None;
        // inPrepare is false here, so what gets past this line has a mode but no fleet to go with
        // it. It is emptied, which lets the fleet look for a new enemy.
        if (isEmpty || isReady) return;
        KestLog.Error(isPVP ? "DataCruiseEnemy: mode=PVP but pvp is null" : "DataCruiseEnemy: mode=PVE but pve is null");
        Clear();
    }

    /// <summary>
    /// A running search counts as not empty even while mode is _None; otherwise DTCL_RefreshEnemy
    /// would start a second one.
    /// </summary>
    public bool isEmpty => mode == QXCruiseMode._None && !inPrepare;
    public bool isReady => !inPrepare && mode != QXCruiseMode._None && hasFleet;

    internal bool isPVP => mode == QXCruiseMode.PVP;

    private bool hasFleet => isPVP ? pvp is { count: > 0 } : pve is not null;
    private string userId => KestJSONObjectReader.ReadStr(pvp, "id");

    /// <summary>
    /// Leaves mode alone, so the data makes the enemy ready only if mode is PVP and no search is
    /// running.
    /// </summary>
    public void FillDataPVP(Json opponent) => pvp = opponent.Clone();

    /// <summary>
    /// Setting mode to PVP matters beyond the request: EndSearch accepts an opponent only while it
    /// still holds.
    /// </summary>
    public bool RW_PreparePVP(DataCruiseFleet? fleet, Json body)
    {
        if (!CanMeet(fleet, nameof(RW_PreparePVP))) return false;
        Clear();
        mode = QXCruiseMode.PVP;
        var score = fleet.GetScore(QXWorldData.player, useCache: false);
        body.Add("cruisePreparePVP",
            new Json { { "id", fleet.id }, { "playerLevel", QXWorldData.playerBase.level }, { "mode", $"{mode}" }, { "score", score } });
        return true;
    }

    public bool AS_PreparePVE(DataCruiseFleet? fleet, QXCruiseMode mode, QXCruiseFleetPVEInfo pve, Json body)
    {
        if (!CanMeet(fleet, nameof(AS_PreparePVE))) return false;
        Clear();
        (this.mode, this.pve) = (mode, pve);
        body.Add("cruisePreparePVE", new Json { { "id", fleet.id }, { "pve", pve.ToJSONObject() }, { "mode", $"{mode}" } });
        return true;
    }

    public bool AS_Clear(DataCruiseFleet? fleet, Json body)
    {
        if (!CanMeet(fleet, nameof(AS_Clear))) return false;
        body.Add("cruiseEnemyClear", new Json { { "id", fleet.id } });
        Clear();
        return true;
    }

    /// <summary>Turns the other player into a record of the battle.</summary>
    public bool AS_PVPRecordAdd(DataCruiseFleet? fleet, Json body)
    {
        if (!CanMeet(fleet, nameof(AS_PVPRecordAdd))) return false;
        // The user id is read out of pvp, so the entry has to be written before Clear drops it.
        body.Add("cruisePVPRecordAdd", new Json { { "id", fleet.id }, { "enemyUserId", userId } });
        Clear();
        return true;
    }

    /// <summary>
    /// The attribute promises callers a fleet that isn't null when this is true, which holds only
    /// as long as Misfit returns false.
    /// </summary>
    private static bool CanMeet([NotNullWhen(true)] DataCruiseFleet? fleet, string operation) =>
        fleet is { isLocked: false } || Refused.Misfit($"DataCruiseEnemy.{operation}");

    /// <summary>
    /// Doesn't touch inPrepare: a search that is under way still blocks new ones until its answer
    /// comes.
    /// </summary>
    private void Clear()
    {
        mode = QXCruiseMode._None;
        (pvp, pve) = (null, null);
    }

    public void DTRL_OnEvent_SettleStart() => Clear();

    public void DTRL_Clear(DataCruiseFleet fleet)
    {
        if (!isEmpty) DataAPI.CruiseEnemies_Clear(fleet, this);
    }

    /// <summary>
    /// Null during the settlement, when no search may start. A failed answer ends the search with
    /// no opponent, which leaves the enemy empty for another try.
    /// </summary>
    public KestRequest? DTRL_PreparePVP(DataCruiseFleet fleet)
    {
        if (DataCruiseFleetList.isInSettle) return null;
        inPrepare = true;
        return DataAPI.CruiseEnemies_PreparePVP(fleet, this)
            .AddRspSucc(request => EndSearch(request.dataRsp?["pvp"]))
            .AddRspFail(_ => EndSearch(null));
    }

    /// <summary>
    /// An answer can come too late: if the settlement starts during the search, mode is back to
    /// _None, and the opponent is dropped rather than kept without a mode.
    /// </summary>
    private void EndSearch(Json? opponent)
    {
        inPrepare = false;
        if (isPVP && opponent is { count: > 0 }) pvp = opponent;
        else Clear();
    }

    /// <summary>The enemy is ready once the server has accepted it.</summary>
    public void DTRL_PreparePVE(DataCruiseFleet fleet, QXCruiseMode mode)
    {
        // The script runs before inPrepare is set, so a missing one leaves the enemy as it was and
        // doesn't block later attempts.
        if (DataCruiseFleetList.isInSettle || MakeUp(fleet, mode, nameof(DTRL_PreparePVE)) is not { } madeUp) return;
        inPrepare = true;
        DataAPI.CruiseEnemies_PreparePVE(fleet, this, mode, madeUp).AddRspSucc(_ => inPrepare = false);
    }

    /// <summary>
    /// The mode picks the script, so Boss runs CruiseFleetPVECreate.Boss. The script returns
    /// nothing here but fills the madeUp object that it is given; a new mode needs a function of
    /// its name.
    /// </summary>
    private static QXCruiseFleetPVEInfo? MakeUp(DataCruiseFleet fleet, QXCruiseMode mode, string operation)
    {
        var script = $"CruiseFleetPVECreate.{mode}";
        using var function = KestLuaClient.GetFunction(script);
        if (function is null)
        {
            KestLog.Error($"{operation}: lua function no found: {script}");
            return null;
        }
        var madeUp = new QXCruiseFleetPVEInfo();
        function.With(QXWorldData.player, fleet, madeUp, false).Run();
        // Set after the run, so it overrides whatever level the script has put in.
        madeUp.MFLevel = 0;
        return madeUp;
    }

    /// <summary>The enemy as a participant of a battle; null unless it is ready.</summary>
    public QXCruiseEnemyInfo? CreateEnemyInfo()
    {
        if (!isReady || PlayerData.Opponent(Load) is not { } player) return null;
        if (player.cruiseFleets?.Get() is { } fleet)
            return new() { mode = mode, player = player, fleetId = fleet.id, nameKey = pve?.nameKey ?? "", userId = userId };
        KestLog.Error("CreateEnemyInfo, no fleet");
        return null;
    }

    /// <summary>
    /// The pve! relies on CreateEnemyInfo, which checks isReady first; for a mode other than PVP
    /// that includes a pve that isn't null.
    /// </summary>
    private void Load(PlayerData player)
    {
        if (isPVP) player.LoadCruiseFleetPVP(pvp);
        else player.LoadCruiseFleetPVE(pve!, (int)mode);
    }

    /// <summary>Only its kind and name; null unless it is the computer's and ready.</summary>
    public QXCruiseEnemyInfo? CreateEnemyInfoForFastFight() => isReady && !isPVP ? Sketch(mode, pve) : null;

    /// <summary>Kind and name of an enemy that is made up just for a fast fight.</summary>
    public static QXCruiseEnemyInfo? CreateEnemyInfoForFastFight(DataCruiseFleet fleet, QXCruiseMode mode) =>
        Sketch(mode, MakeUp(fleet, mode, "GetForFastFight"));

    /// <summary>
    /// Passes a missing script on as null, which GetForFastFight reports as false.
    /// </summary>
    private static QXCruiseEnemyInfo? Sketch(QXCruiseMode mode, QXCruiseFleetPVEInfo? pve) =>
        pve is null ? null : new() { mode = mode, nameKey = pve.nameKey ?? "" };
}
