namespace Game;

/// <summary>Things of the player by their ids, which are whole numbers from 1 on. They arrive at once or in segments.</summary>
public abstract class DataList<T>(string target) : DataMirror(target) where T : class
{
    /// <summary>In the order of their coming.</summary>
    protected readonly OrderedDictionary<int, T> idDict = [];

    public IReadOnlyDictionary<int, T> all => idDict;

    /// <summary>The lowest id that nothing has.</summary>
    protected int freeId
    {
        get
        {
            var id = 1;
            while (idDict.ContainsKey(id)) id++;
            return id;
        }
    }

    // At a login these lists come in segments, and only those count.
    protected override bool isCounted => false;

    /// <summary>What the reports of a failed segment call it.</summary>
    protected virtual string segmentName => "FillDataCursor";

    public virtual void Clear() => idDict.Clear();

    /// <summary>Begins to fill the list from several replies.</summary>
    public void FillDataStart()
    {
        Clear();
        init = false;
    }

    public void FillDataSegment(Json reply) => Take(reply, segmentName, counts: true, segment => segment.Each(record => Add(Make(record))));
    public void FillDataCursor(IKestRequest request) => FillDataSegment(request.dataRsp ?? Json.none);
    public void FillDataEnd() => init = true;

    protected override void Read(Json data)
    {
        Clear();
        data.Each(record => Add(Make(record)));
    }

    /// <summary>Whether an entry is what the server's record says; if not, the message shows both.</summary>
    protected delegate bool Comparison(T entry, Json record, out string message);

    /// <summary>Holds the entries that an answer lists against ours; each difference is a client error.</summary>
    protected void Compare(IKestRequest request, Comparison matches) =>
        TakeCheck(request, "CheckData(OneData)", records => records.Each((record, number) =>
        {
            var id = record.Int("id");
            if (!idDict.TryGetValue(id, out var entry)) ReportDifference($"id is not found,id={id}&&number={number}");
            else if (!matches(entry, record, out var message)) ReportDifference($"id={id}&&number={number}&&msg={message}");
        }));

    private void ReportDifference(string what) => GameClient.SetClientDataLogicError($"{GetType().Name}.CheckData: check fail, {what}");

    protected abstract T Make(Json record);

    /// <summary>Takes in something that has its id; two of the same are an error.</summary>
    protected abstract void Add(T entry);
}
