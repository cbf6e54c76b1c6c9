namespace Game;

/// <summary>How many of one item the player has.</summary>
public class DataPlayerItem
{
    public int id;
    public float sort;
    public int amount;

    /// <summary>There aren't more than there may be.</summary>
    public bool CheckCount() => amount <= InfoPlayerItem.Get(id)!.maxCount;

    public Json ToJsonObject() => new() { { "id", id }, { CountedField.amount, amount } };
}
