using System.Xml;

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

    private DataPart? root => parts.all.GetValueOrDefault(rootId);

    public int GetStar() => root?.star ?? 0;
    public int GetLevel() => root?.level ?? 0;
    public string GetMainFrameName() => root?.name ?? "";
    public int GetTonnage() => root is { } part ? PartDefine.GetTonnage(part.name) : 0;

    /// <summary>
    /// Takes in the parts that a definition names, each with the number of the unit; those that can't be made are left out.
    /// </summary>
    public void AddParts(XmlDocument definition, int installOn, Func<XmlElement, DataPart?> make)
    {
        foreach (var place in definition.FindAll("//Root | //Slot"))
        {
            if (make(place) is not { } part) continue;
            parts.AddInList(part);
            part.installOn = installOn;
            if (place.Name == "Root") rootId = part.id;
            else slots.Add(new SSlot { name = KestXmlUtils.ReadAttrStr(place, "slotName", ""), id = part.id });
        }
    }

    public virtual int GetScore() => (root?.score ?? 0) + slots.Sum(slot => parts.all.GetValueOrDefault(slot.id)?.score ?? 0);
}
