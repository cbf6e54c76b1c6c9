namespace Game;

/// <summary>How many of one collectable the player has.</summary>
public class DataPlayerCollection
{
    public int id;
    public string name = "";
    public int amount;

    /// <summary>When the activity that it belongs to last took it back.</summary>
    public DateTime refTime = KestDateTime.NO_INIT_DATETIME;

    /// <summary>How many replies and adds have made it known to the server; an add that was rolled back doesn't count.</summary>
    internal int mentions;

    public InfoPlayerCollection info => InfoPlayerCollection.Get(name);
    public bool CheckCount() => amount <= info.maxCount;
}
