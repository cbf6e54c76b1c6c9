namespace Game;

/// <summary>The design of a unit: its root part and what is in its slots.</summary>
public abstract class DataAssembleUnit(DataPartList parts)
{
    public int rootId;
    public readonly List<SSlot> slots = [];

    /// <summary>Where the parts are found.</summary>
    public readonly DataPartList parts = parts;

    public readonly int[] spAdds = new int[StatPoint.statCount];

    /// <summary>A part in a slot.</summary>
    public sealed class SSlot
    {
        public string name = "";
        public int id;
    }

    private DataPart? root => rootId > 0 ? parts.Get(rootId) : null;

    public int GetStar() => root?.star ?? 0;
    public int GetLevel() => root?.level ?? 0;
    public string GetMainFrameName() => root?.name ?? "";
    public float GetTonnage() => root is { } part ? PartDefine.GetTonnage(part.name) : 0;

    public virtual int GetScore() => (root?.score ?? 0) + slots.Sum(slot => slot.id > 0 ? parts.Get(slot.id)?.score ?? 0 : 0);
}
