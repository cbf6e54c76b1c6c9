namespace Game;

/// <summary>A battle between the fleets of two players. Names with "Opp" are the defender's, the others the attacker's.</summary>
public abstract class DataPVPRecord(Json record)
{
    public const int attackerWon = 2, defenderWon = 3;

    public string id = record.Text("id");
    public string userId_raw = record.Text("userId"), userIdOpp_raw = record.Text("userIdOpp");
    public int fleetId_raw = record.Int("fleetId"), fleetIdOpp_raw = record.Int("fleetIdOpp");
    public DateTime time = record.Time("timeTS");
    public int result_raw = record.Int("result");
    public int readState_raw = record.Int("readState"), readStateOpp_raw = record.Int("readStateOpp");

    /// <summary>The fleets as they fought.</summary>
    public Json? fleetData_raw = record["fleetData"], fleetDataOpp_raw = record["fleetDataOpp"];

    /// <summary>The signed-in player was the attacker; what follows is seen from his side.</summary>
    public bool isOffenceOrDefence => DataUser.instance?.id == userId_raw;

    public bool isWin => result_raw == (isOffenceOrDefence ? attackerWon : defenderWon);
    public int myFleetId => isOffenceOrDefence ? fleetId_raw : fleetIdOpp_raw;
    public Json? oppPVPFleetData => isOffenceOrDefence ? fleetDataOpp_raw : fleetData_raw;

    internal ref int myReadState => ref isOffenceOrDefence ? ref readState_raw : ref readStateOpp_raw;

    public bool AS_Delete(Json body)
    {
        NameIn(body);
        myReadState = QXPVPRecordReadState.Delete;
        return true;
    }

    /// <summary>Adds its id to those of the player's side.</summary>
    internal void NameIn(Json body)
    {
        var (defences, offences) = IdsIn(body);
        (isOffenceOrDefence ? offences : defences).Add(id);
    }

    internal static (Json defences, Json offences) IdsIn(Json body) => (body.Records("defenceRecordIds"), body.Records("offenceRecordIds"));
}
