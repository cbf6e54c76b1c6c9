namespace Game;

/// <summary>A numbered fleet with so many battles a day, which other players meet by its score.</summary>
public abstract class DataFleet : IFleet
{
    // The server's clock may be a little ahead of what the client makes of it.
    private const double refreshLead = 0.5;

    public int id;

    /// <summary>0 while it is locked.</summary>
    public int level;

    /// <summary>The numbers of the custom units by slot, 0 for a free one; the computer has no such slots.</summary>
    public List<int> customUnits = [];

    public readonly List<DataMedal> medals = [];

    /// <summary>The battles that are left today, and when they were last made full.</summary>
    public int battleCount;

    public DateTime refreshTime = KestDateTime.NO_INIT_DATETIME;

    /// <summary>The second of the local day at which its battles are made full.</summary>
    public int realRefreshSec;

    /// <summary>One of <see cref="BattlePlayState"/>.</summary>
    public int battlePlayState;

    /// <summary>Whether the fleet was read from a reply.</summary>
    public bool isMainPlayer;

    /// <summary>What has changed since the server last heard of it.</summary>
    public bool dirtyUnit, dirtyScore;

    /// <summary>The score that the server last heard, and the one that was last worked out.</summary>
    public int scoreRemote, scoreCache = -1;

    public bool isLocked => level == 0;
    public abstract int dailyBattleCount { get; }

    public virtual bool isNeedRefresh =>
        refreshTime.IsNoInitTime() || KestNetworkTime.time >= DailyReset.After(refreshTime, realRefreshSec).AddSeconds(-refreshLead);

    protected void Read(Json record)
    {
        id = record.Int("id");
        level = record.Int(FleetField.level);
        refreshTime = KestJSONObjectReader.ReadDateTimeTS(record, FleetField.refilledAt);
        battleCount = record.Int(FleetField.battlesLeft);
        battlePlayState = record.Int(FleetField.playState);
        foreach (var (slot, unitId) in record.Ints(FleetField.designIds).Take(customUnits.Count).Index()) customUnits[slot] = unitId;
        isMainPlayer = true;
    }

    public virtual List<string> GetUnitNames() => [];
    public List<int> GetCustomUnitIds() => customUnits.FindAll(unitId => unitId != 0);
    public List<int> GetCustomUnitPartIds() => QXWorldData.customUnits.PartIdsOf(GetCustomUnitIds());
    public bool IsCustomUnitInUse(int id) => customUnits.Contains(id);

    protected IEnumerable<DataCustomUnit> CustomUnitsOf(PlayerData player) =>
        GetCustomUnitIds().Select(unitId => player.customUnits?.Get(unitId, logIfNotFound: false)).OfType<DataCustomUnit>();

    /// <summary>The server hears of it with the next push.</summary>
    public void LM_SetCustomUnitInUse(int id, int slot)
    {
        customUnits[slot] = id;
        NoteEdit();
    }

    private protected void NoteEdit()
    {
        dirtyUnit = dirtyScore = true;
        UnsentEdits.Note();
    }

    /// <summary>Takes out the units that the player no longer has.</summary>
    public virtual void Check(PlayerData player)
    {
        for (var slot = 0; slot < customUnits.Count; slot++)
            if (customUnits[slot] > 0 && player.customUnits?.Has(customUnits[slot]) != true) LM_SetCustomUnitInUse(0, slot);
    }

    public abstract int GetScore(PlayerData player, bool useCache);

    /// <summary>Whether the server knows another score; it is then sent with the next push.</summary>
    public bool CheckScoreChange(bool useCache)
    {
        var isChanged = GetScore(QXWorldData.player, useCache) != scoreRemote;
        dirtyScore |= isChanged;
        return isChanged;
    }

    public void OnCustomUnitChange(DataCustomUnit[] units) =>
        dirtyScore |= !isLocked && units.Any(unit => unit.id > 0 && IsCustomUnitInUse(unit.id));

    public void OnGenericUnitChange(DataGenericUnitEx[] units) =>
        dirtyScore |= !isLocked && units.Select(unit => unit.name).Intersect(GetUnitNames()).Any();

    /// <summary>Does what the server does when it settles the week.</summary>
    public virtual void DTRL_OnEvent_SettleStart()
    {
        battleCount = 0;
        battlePlayState = BattlePlayState.None;
        refreshTime = KestDateTime.NO_INIT_DATETIME;
    }

    /// <summary>The score for a record; it then counts as sent.</summary>
    protected int ReportScore(bool useCache)
    {
        dirtyScore = false;
        return scoreRemote = GetScore(QXWorldData.player, useCache);
    }

    /// <summary>Makes the battles full, and gives the change record of that.</summary>
    protected Json Refill(DateTime time)
    {
        var record = new Json
        {
            { "id", id }, { "oldBattleCount", battleCount }, { "oldRefreshTimeTS", refreshTime.ToJson() },
            { "battleCount", dailyBattleCount }, { "refreshTimeTS", time.ToJson() },
        };
        battleCount = dailyBattleCount;
        refreshTime = time;
        return record;
    }

    protected Json UseBattles(int count)
    {
        var record = new Json { { "id", id }, { "old", battleCount }, { "battleUseCount", count } };
        battleCount -= count;
        return record;
    }

    protected bool SetPlayState(int state, Json body, string field, string operation)
    {
        if (isLocked) return Refused.Misfit(operation);
        body.Add(field, new Json { { "id", id }, { "old", battlePlayState }, { "value", state } });
        battlePlayState = state;
        return true;
    }
}
