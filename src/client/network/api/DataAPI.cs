using static Game.QXWorldData;

namespace Game;

/// <summary>One operation for each game action: it changes the player's data at once and tells the server what it did.</summary>
public static partial class DataAPI
{
    private const string invalidData = "DataAPI: invalid data";

    /// <summary>What an operation does when one of its steps doesn't fit the player's data. The steps before it stay applied.</summary>
    private enum Refusal
    {
        /// <summary>Puts the game client into its error state and returns null.</summary>
        NoRequest,

        /// <summary>Puts the game client into its error state and returns a failed request.</summary>
        ErrorRequest,

        /// <summary>Only returns null.</summary>
        Quiet,
    }

    private static bool isAllowed => GameClient.allowDataAPI && QXWorldData.isDataOK;

    /// <summary>
    /// The usual operation: its steps change the mirror and write their records into the body, which then waits for its turn.
    /// </summary>
    /// <param name="apply">False when a step that has to succeed didn't.</param>
    private static KestRequest? Queue(string ev, Func<Json, bool> apply, Refusal refusal)
    {
        if (Guard() is { } refused) return refused;
        return QueueUnguarded(ev, apply, refusal);
    }

    private static KestRequest? QueueUnguarded(string ev, Func<Json, bool> apply, Refusal refusal)
    {
        var body = Body();
        return apply(body) ? SendQueued(ev, body) : Refuse(refusal);
    }

    /// <summary>An operation that is sent whatever its steps say.</summary>
    private static KestRequest Queue(string ev, Action<Json>? write = null) => Guard() ?? SendQueued(ev, Body(write));

    /// <returns>A failed request while the player isn't logged in, else null.</returns>
    private static KestRequest? Guard() => isAllowed ? null : new KestRequestGameClientError();

    /// <summary>The envelope, followed by an operation's own fields.</summary>
    private static Json Body(Action<Json>? write = null)
    {
        var body = GameClient.GenReqJson();
        write?.Invoke(body);
        return body;
    }

    private static KestRequest? Refuse(Refusal refusal)
    {
        if (refusal == Refusal.ErrorRequest) return new KestRequestDataCheckError(invalidData);
        if (refusal == Refusal.NoRequest) GameClient.SetClientReqDataCheckError(invalidData);
        return null;
    }

    private static KestRequest SendQueued(string ev, Json body) => GameClient.ANRequestManager.Add(ev, body);

    /// <summary>
    /// For a change that is to go out at once: it lines up behind queued ones all the same, since its old values are their results.
    /// </summary>
    /// <returns>Null when nothing is queued.</returns>
    private static KestRequest? LineUp(string ev, Json body) => GameClient.ANRequestManager.curQueueCount > 0 ? SendQueued(ev, body) : null;

    /// <summary>Sends at once; an error answer puts the game client into its error state.</summary>
    private static KestRequest SendKey(string ev, Json body) => GameClient.RTRequestManager.StartKey(ev, body);

    /// <summary>Sends at once; an error answer is the caller's affair.</summary>
    private static KestRequest SendParallel(string ev, Json body, bool allowError = false) =>
        GameClient.RTRequestManager.StartParallel(ev, body, allowError);

    private static bool Pay(IEnumerable<IConsume> consumes, string costType, Json body) =>
        consumes.All(consume => consume.AS_ApplyCost(body, costType));

    private static bool PayFuel(int fuelCost, Json body) => fuelCost == 0 || playerInfo.AS_FuelCost(fuelCost, body);

    private static bool Earn(AccountChange add, Json body)
    {
        account.AS_Add(add, body);
        return true;
    }

    private static bool Grant(IEnumerable<IReward>? rewards, Json body)
    {
        foreach (var reward in rewards ?? []) reward.AS_ApplyAdd(body);
        return true;
    }
}
