namespace Game;

/// <summary>The battles against other players that a screen has fetched. An empty list refuses all changes.</summary>
/// <param name="label">What the log calls it.</param>
public abstract class DataPVPRecordList<T>(string target, string label) : List<T> where T : DataPVPRecord
{
    public bool init;
    public int totalWin, totolLose;

    public void FillDataFromRsp(IKestRequest request)
    {
        Clear();
        var answer = request.dataRsp ?? new Json();
        totalWin = KestJSONObjectReader.ReadInt(answer, "win");
        totolLose = KestJSONObjectReader.ReadInt(answer, "lose");
        try
        {
            answer[target]?.Each(record => Add(Make(record)));
            init |= answer.Has(target);
        }
        catch (FormatException error)
        {
            GameClient.SetRspDataParseError($"{GetType().Name}.FillDataFromRsp", answer, error.Message, error.StackTrace);
        }
    }

    /// <summary>Names the attacks of which the player has now been told.</summary>
    public virtual bool AS_DefenceNoticeAck(Json body)
    {
        if (!HasAny(nameof(AS_DefenceNoticeAck))) return false;
        var notices = this.Where(record => record.readStateOpp_raw == QXPVPRecordReadState.Notice);
        body.Set("recordIds", notices.Select(record => record.id).ToJson());
        return true;
    }

    /// <summary>Names the battles that are no longer new to him.</summary>
    public bool AS_NewRead(Json body)
    {
        if (!HasAny(nameof(AS_NewRead))) return false;
        // The server wants both lists of ids, also when one stays empty.
        DataPVPRecord.IdsIn(body);
        foreach (var record in this.Where(record => record.myReadState == QXPVPRecordReadState.New)) record.NameIn(body);
        return true;
    }

    public bool AS_Delete(Json body) => HasAny(nameof(AS_Delete)) && TrueForAll(record => record.AS_Delete(body));
    public bool AS_Delete(T record, Json body) => HasAny(nameof(AS_Delete)) && record.AS_Delete(body);

    private bool HasAny(string operation) => Count > 0 || Refused.Misfit($"{label}.{operation}", ",Count <= 0");

    protected abstract T Make(Json record);
}
