namespace Game;

/// <summary>The design of a unit: its root part and what is in its slots.</summary>
public abstract partial class DataAssembleUnit
{
    public int rootId;
    public readonly List<SSlot> slots = [];
    public DataPartList parts = null!;
    public readonly int[] spAdds = new int[StatPoint.statCount];

    /// <summary>A part in a slot.</summary>
    public sealed class SSlot
    {
        public string name = "";
        public int id;
    }
}
