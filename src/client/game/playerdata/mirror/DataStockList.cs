namespace Game;

/// <summary>A store of single things that the player gains, marks and gives up.</summary>
/// <param name="kind">What the names of its change records begin with: "part" for "partAdds".</param>
public abstract class DataStockList<T>(string target, string kind) : DataList<T>(target) where T : DataStock
{
    // The server may still be busy with a removal, so its id isn't handed out again at once.
    private static readonly TimeSpan idRest = TimeSpan.FromMinutes(5);

    private readonly List<(int id, DateTime time)> removeTempKeep = [];

    /// <summary>How many of its things take up room.</summary>
    public abstract int count { get; }

    public abstract int capacity { get; }
    public bool isFull => IsFull(1);
    public bool IsFull(int add) => count + add > capacity;

    public T? Get(int id)
    {
        if (idDict.TryGetValue(id, out var thing)) return thing;
        EngineLog.Error($"{kind} id no found : {id}isInit={init},GameClient.isLoginOK{GameClient.isLoginOK}");
        return null;
    }

    /// <summary>Gives a new thing its id.</summary>
    public virtual void AddInList(T thing)
    {
        removeTempKeep.RemoveAll(removed => removed.time + idRest < KestNetworkTime.time);
        thing.id = 1;
        while (idDict.ContainsKey(thing.id) || removeTempKeep.Exists(removed => removed.id == thing.id)) thing.id++;
        Add(thing);
    }

    public void AS_Add(T thing, Json body) => AS_Add([thing], markNew: true, body);

    public void AS_Add(List<T> things, bool markNew, Json body)
    {
        if (!IsLoaded(nameof(AS_Add))) return;
        foreach (var thing in things)
        {
            if (!thing.isInList) AddInList(thing);
            if (markNew) thing.userFlag = thing.CalcUserFlag_New_Set();
        }
        OnAdd([.. things], body);
        foreach (var thing in things) body.Record($"{kind}Adds", thing.ToJsonObject());
    }

    public void ASRollback_Add(T thing)
    {
        if (!CanChange(thing, nameof(ASRollback_Add))) return;
        OnAddRollback(thing);
        Remove(thing);
    }

    /// <param name="costType">Why it goes, for the scripts.</param>
    public abstract bool AS_Cost(T thing, Json body, string costType);

    /// <summary>Stops at the first thing that isn't here; those before it stay spent.</summary>
    public bool AS_Cost(List<T> things, Json body, string costType)
    {
        if (!IsLoaded(nameof(AS_Cost))) return false;
        body.Records($"{kind}Costs");
        foreach (var thing in things)
        {
            if (!CanChange(thing, nameof(AS_Cost))) return false;
            Spend(thing, body);
        }
        OnCost([.. things], costType);
        return true;
    }

    public virtual void ASRollback_Cost(T thing, int oldId)
    {
        thing.id = oldId;
        Add(thing);
    }

    public bool AS_UserFlagSet(T thing, string userFlag, Json body)
    {
        if (!CanChange(thing, "AS_SetUserFlag")) return false;
        body.Add($"{kind}UserFlagSet", Mark(thing, userFlag));
        return true;
    }

    protected bool MarkAll(List<(T thing, string userFlag)> marks, Json body)
    {
        if (!IsLoaded(nameof(AS_UserFlagSet))) return false;
        if (marks.Count == 0) return Refused.Because($"{GetType().Name}.AS_UserFlagSet: {kind}UserFlagSets.Count == 0");
        foreach (var (thing, userFlag) in marks) body.Record($"{kind}UserFlagSets", Mark(thing, userFlag));
        return true;
    }

    private static Json Mark(T thing, string userFlag)
    {
        thing.userFlag = userFlag;
        return new Json { { "id", thing.id }, { "userFlag", userFlag } };
    }

    protected void Spend(T thing, Json body)
    {
        removeTempKeep.Add((thing.id, KestNetworkTime.time));
        body.Record($"{kind}Costs", thing.ToJsonObject());
        Remove(thing);
    }

    protected virtual void Remove(T thing)
    {
        idDict.Remove(thing.id);
        thing.id = 0;
    }

    protected bool IsLoaded(string operation) => init || Refused.Because($"{GetType().Name}.{operation}: no init");
    protected bool Holds(T thing) => idDict.GetValueOrDefault(thing.id) == thing;
    protected bool CanChange(T thing, string operation) =>
        IsLoaded(operation) && (Holds(thing) || Refused.Misfit($"{GetType().Name}.{operation}"));

    /// <summary>Tells the scripts what was added.</summary>
    protected abstract void OnAdd(T[] things, Json body);

    protected virtual void OnAddRollback(T thing) { }
    protected abstract void OnCost(T[] things, string costType);

    protected override void Add(T thing) => idDict.Add(thing.id, thing);

    // In a whole list, unlike a segment, the later of two things with one id wins.
    protected override void Read(Json data)
    {
        Clear();
        data.Each((record, number) =>
        {
            var thing = Make(record);
            if (idDict.ContainsKey(thing.id))
                KestLog.MError($"{GetType().Name}.FillData", $"the same {kind} id found: &&number={number} && {record}&& data={data}");
            idDict[thing.id] = thing;
        });
    }
}
