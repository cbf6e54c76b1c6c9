using static Game.KestJSONObjectReader;

namespace Game;

/// <summary>A fleet that goes on patrol, or that a patrol meets.</summary>
public partial class DataCruiseFleet : DataFleet
{
    public const int battleCruiseUnitArraySlotCount = 5;

    /// <summary>The kind of a computer's fleet; those of players have none.</summary>
    public string name = "";

    public QXCruiseMode fleetMode;

    /// <summary>The names of the generic units by slot, empty for a free one.</summary>
    public List<string> units;

    /// <summary>Only the computer has these: its predefined units by slot, and how many stand in each.</summary>
    public List<string>? prefabUnits;

    public List<int>? counts;

    /// <summary>Not set while it is in port.</summary>
    public DateTime sailTime = KestDateTime.NO_INIT_DATETIME;

    /// <summary>-1 when the server doesn't count them.</summary>
    public int sailCount;

    /// <summary>What the present patrol has won.</summary>
    public int winPoint, winCount;

    /// <summary>The battle that has begun is against a player.</summary>
    public bool battleIsPVP;

    /// <summary>A player's fleet that is locked.</summary>
    public DataCruiseFleet(int id)
    {
        this.id = id;
        units = [.. Enumerable.Repeat("", battleCruiseUnitArraySlotCount)];
        customUnits = [.. new int[battleCruiseUnitArraySlotCount]];
        realRefreshSec = DailyReset.SecondOf(ConfigCruise._.DailyRefreshHour);
    }

    public DataCruiseFleet(Json record) : this(record.Int("id"))
    {
        Read(record);
        sailTime = ReadDateTimeTS(record, FleetField.sailedAt);
        sailCount = ReadInt(record, FleetField.sailCount, -1);
        (winPoint, winCount) = (record.Int(FleetField.winPoints), record.Int(FleetField.wins));
        battleIsPVP = ReadBool(record, FleetField.isAgainstPlayer);
        foreach (var (slot, unit) in record.Texts(FleetField.unitNames).Index()) units[slot] = unit;
        dirtyScore = true;
    }

    /// <summary>A fleet of the computer.</summary>
    public DataCruiseFleet(int id, QXCruiseMode fleetMode, string name, List<string> units, List<string> prefabUnits, List<int> counts)
    {
        this.id = id;
        this.fleetMode = fleetMode;
        this.name = name;
        this.units = units;
        this.prefabUnits = prefabUnits;
        this.counts = counts;
        level = 1;
    }

    public bool isInCruising => !sailTime.IsNoInitTime();

    /// <summary>Whether the fleet has a flagship.</summary>
    public bool isReady => customUnits is [> 0, ..];

    public override int dailyBattleCount => ConfigCruise.GetFleetInfo(id).dailyBattleCount;
    public override bool isNeedRefresh => !isLocked && !DataCruiseFleetList.isInSettle && base.isNeedRefresh;

    public override List<string> GetUnitNames() => units.FindAll(unit => unit != "");
    public List<int> GetUnitIds() => [.. GetUnitNames().Select(QXWorldData.units.Get).OfType<DataGenericUnitEx>().Select(unit => unit.id)];
    public bool IsUnitInUse(string name) => units.Contains(name);
    public bool IsPrefabUnitInUse(string name) => prefabUnits?.Contains(name) ?? false;

    /// <summary>The server hears of it with the next push.</summary>
    public void LM_SetUnitInUse(string name, int slot)
    {
        units[slot] = name;
        NoteEdit();
    }

    /// <summary>Puts in a cruiser and the player's first ship, or the oldest one if he has taken that apart.</summary>
    public void LM_SetFirstFleet()
    {
        const int firstShip = 1;
        var ships = QXWorldData.customUnits;
        LM_SetUnitInUse("Human_Cruiser", slot: 1);
        LM_SetCustomUnitInUse(ships.Has(firstShip) ? firstShip : ships.unitIdList.FirstOrDefault(), slot: 0);
    }

    public override void Check(PlayerData player)
    {
        base.Check(player);
        for (var slot = 0; slot < units.Count; slot++)
            if (units[slot] != "" && player.units?.Has(units[slot]) != true) LM_SetUnitInUse("", slot);
    }

    /// <param name="useCache">Takes the scores of the custom units as they were last worked out.</param>
    public override int GetScore(PlayerData player, bool useCache)
    {
        var custom = CustomUnitsOf(player).Sum(unit => useCache && unit.scoreCache >= 0 ? unit.scoreCache : unit.GetScore());
        var generic = GetUnitNames().Sum(unit => player.units?.Get(unit)?.GetScore() ?? 0);
        return scoreCache = custom + generic + PrefabScore(player);
    }

    private int PrefabScore(PlayerData player)
    {
        if (prefabUnits is null) return 0;
        var scores = prefabUnits.Select(unit => player.prefabUnits?.Get(unit)?.GetScore() ?? 0);
        return scores.Zip(counts!, (score, count) => score * Math.Max(count, 1)).Sum();
    }

    public void DP_SaveUnit(Json body)
    {
        if (!dirtyUnit) return;
        var record = new Json { { "id", id }, { FleetField.unitNames, units.ToJson() }, { FleetField.designIds, customUnits.ToJson() } };
        body.Record("cruiseFleetUnits", record);
        dirtyUnit = false;
    }

    /// <summary>Only the score of a fleet that others can meet matters to the server.</summary>
    public void DP_SaveScore(Json body, bool useCache)
    {
        var canBeMet = !isLocked && isReady && isInCruising;
        if (dirtyScore && canBeMet && GameClient.isLoginOK && !DataCruiseFleetList.isInSettle)
            body.Record("cruiseFleetScores", new Json { { "id", id }, { FleetField.score, ReportScore(useCache) } });
    }
}
