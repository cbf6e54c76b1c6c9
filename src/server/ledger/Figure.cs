namespace Server;

/// <summary>One stored value with all the changes that a request makes to it, which are judged together.</summary>
/// <remarks>
/// A body doesn't keep the order in which the game made its changes, and merges adds into one record with the first old value.
/// So the old values tell the order, and a balance only has to be covered in the end.
/// </remarks>
public sealed class Figure(Json owner, string field)
{
    private readonly List<Change> changes = [];

    /// <param name="old">What the game had before, as JSON; null where a record doesn't say.</param>
    /// <param name="value">What it becomes; null for an amount that is added.</param>
    private sealed record Change(string? old, Json? value, long amount = 0)
    {
        public bool isAmount => value is null;
    }

    /// <summary>Spending may take it below 0.</summary>
    public bool allowsDebt { get; set; }

    public void Add(long amount, Json? old = null) => changes.Add(new Change(old?.ToString(), null, amount));
    public void Set(Json value, Json? old = null) => changes.Add(new Change(old?.ToString(), value));

    /// <summary>The game has seen this value at some point of the request.</summary>
    public void Expect(Json value) => Set(value, old: value);

    /// <summary>Makes the changes and stores the result, or refuses the request.</summary>
    public void Settle()
    {
        var stored = owner[field] ?? 0;
        var value = stored;
        var hasAdded = false;
        while (changes.Count > 0)
        {
            var next = TakeNext(value, hasAdded);
            hasAdded |= next.isAmount;
            value = next.value ?? Plus(value, next.amount);
        }
        if (hasAdded) CheckBalance(Number(stored), Number(value));
        owner.Set(field, value);
    }

    /// <summary>
    /// The change that the game has made from this value. Merged adds skip values, so after the first amount any other may follow.
    /// </summary>
    private Change TakeNext(Json value, bool hasAdded)
    {
        var present = value.ToString();
        var place = changes.FindIndex(change => change.old is null || change.old == present);
        if (place < 0 && hasAdded) place = changes.FindIndex(change => change.isAmount);
        Refusal.Unless(place >= 0, RspCode.GameError_DataNeedUpdate);
        var next = changes[place];
        changes.RemoveAt(place);
        return next;
    }

    private void CheckBalance(long before, long after)
    {
        Refusal.Unless(after >= Math.Min(before, 0) || allowsDebt, RspCode.GameError_NotQualified);
        Refusal.Unless(after is >= int.MinValue and <= int.MaxValue, RspCode.GameError_DataModifyFail);
    }

    // The balances of the account are numbers written as texts.
    private static long Number(Json value) => value.text is { } digits ? long.Parse(digits, Numbers.culture) : value.whole;

    private static Json Plus(Json value, long amount) =>
        value.text is null ? value.whole + amount : (Number(value) + amount).ToString(Numbers.culture);
}
