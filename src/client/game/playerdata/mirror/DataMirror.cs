namespace Game;

/// <summary>A piece of the player's data; it mirrors one field of the server's replies.</summary>
public abstract class DataMirror(string target)
{
    /// <summary>A reply has been read to its end.</summary>
    public bool init { get; set; }

    /// <summary>Whether a fill is one of the steps by which scripts show how far a login is.</summary>
    protected virtual bool isCounted => true;

    /// <summary>What the reports of a failed fill call it.</summary>
    protected virtual string fillName => nameof(FillData);

    /// <summary>Takes over what a reply holds; one without the field changes nothing.</summary>
    public void FillData(Json reply)
    {
        if (Take(reply, fillName, isCounted, Read)) init = true;
    }

    public void FillData(IKestRequest request) => FillData(request.dataRsp ?? Json.none);

    /// <summary>A task that asks the server for this piece.</summary>
    protected KestRequestTask PullTask(string eventName) => new(GameClient.IOClient, eventName, GameClient.GenReqJson, FillData, null);

    /// <summary>Reads the value of the field.</summary>
    protected abstract void Read(Json data);

    protected static void ReportUnlisted(string kind, string name) =>
        GameClient.SetClientDataLogicError($"{kind}.Get: no data found, name={name}");

    /// <summary>Reads the field in the answer to a check.</summary>
    protected void TakeCheck(IKestRequest request, string operation, Action<Json> compare) =>
        Take(request.dataRsp ?? Json.none, operation, counts: false, compare);

    /// <summary>Reads the field; a mistake in it becomes a client error, and what was read before stays.</summary>
    /// <returns>False when it isn't there or has a mistake.</returns>
    protected bool Take(Json reply, string operation, bool counts, Action<Json> read)
    {
        if (reply[target] is not { } data) return false;
        if (counts) QXWorldData.dataPullMessageCount++;
        try
        {
            read(data);
            return true;
        }
        catch (Exception error)
        {
            GameClient.SetRspDataParseError($"{GetType().Name}.{operation}", reply, error.Message, error.StackTrace);
            return false;
        }
    }
}
