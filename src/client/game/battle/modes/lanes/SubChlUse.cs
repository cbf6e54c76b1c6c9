namespace Game;

/// <summary>How much stands over one of the strips that a lane is cut into, in this frame.</summary>
public struct SubChlUse
{
    /// <summary>A very large unit stands there: no new one may come.</summary>
    public bool locked;

    public int count;
}
