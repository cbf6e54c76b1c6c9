using System.Xml;

namespace Game;

/// <content>Its place in the tree of a unit: slots are direct children of a part, and parts are children of their slots.</content>
public partial class Part
{
    /// <summary>What is plugged into its own slots, in their order.</summary>
    private IEnumerable<Part> pluggedParts => slots.Select(slot => slot.partPlugin).Where(part => part != null)!;

    private IEnumerable<Slot> slots =>
        sceneObject.children.Where(child => child.tag == "Slot").Select(child => child.Get<Slot>()).OfType<Slot>();

    /// <summary>The part whose slot it is plugged into.</summary>
    private Part? owner => slotPlug == null ? null : OwnerOf(slotPlug);

    private static Part? OwnerOf(Slot slot) => slot.sceneObject.parent.Living()?.Get<Part>();

    public void PlugIn(Slot slot)
    {
        slotPlug = slot;
        if (unit == null && OwnerOf(slot) is { } above) unit = above.unit;
        slot.partPlugin = this;
        sceneObject.SetParent(slot.sceneObject, keepWorld: false);
        sceneObject.localPosition = default;
        sceneObject.localScale = Vector3.one;
        var heading = unit == null ? 0 : unit.sceneObject.angle;
        sceneObject.angles = new Vector3(0, 0, partType == PartType.Weapon ? heading + slot.rotate : 0);
    }

    /// <summary>The root of a unit stays where it is.</summary>
    public void PlugOut()
    {
        if (unit != null && unit.rootPart == this) return;
        sceneObject.SetParent(null);
        if (slotPlug != null) slotPlug.partPlugin = null;
        slotPlug = null;
        unit = null;
    }

    public bool HasChildPart() => pluggedParts.Any();
    public bool HasChild(Part part) => pluggedParts.Any(child => child == part || child.HasChild(part));
    public int GetPowerCostAll() => powerCost + pluggedParts.Sum(child => child.GetPowerCostAll());

    public void SetUnit(AssembleUnit? u)
    {
        unit = u;
        foreach (var child in pluggedParts) child.SetUnit(u);
    }

    public Part GetTop() => owner.Living() is { } above ? above.GetTop() : this;

    /// <summary>Whether some part above it is a base.</summary>
    public bool IsOnBase() => owner.Living() is { } above && (above.partType == PartType.Base || above.IsOnBase());

    /// <summary>
    /// Writes what is in the slots of this root part into the design. A part can't be in two slots: the second is removed.
    /// </summary>
    public void SaveSlots(DataAssembleUnit data)
    {
        data.rootId = id;
        data.slots.Clear();
        var seen = new HashSet<int>();
        foreach (var part in pluggedParts.ToArray())
        {
            if (seen.Add(part.id))
            {
                data.slots.Add(new DataAssembleUnit.SSlot { name = part.slotPlug!.name, id = part.id });
                continue;
            }
            KestLog.Error($"RootPart.SaveSlots: save id part found, remove it. rootId={id},partId={part.id}");
            part.PlugOut();
            Destroy(part.sceneObject);
        }
    }

    /// <summary>Writes the tree as nested "Slot" elements.</summary>
    public void SaveSlotXml(XmlDocument doc, XmlElement slotNode)
    {
        slotNode.SetAttribute("id", Numbers.Text(id));
        if (slotPlug != null && (unit == null || unit.rootPart != this)) slotNode.SetAttribute("slotName", slotPlug.name);
        foreach (var part in pluggedParts) part.SaveSlotXml(doc, (XmlElement)slotNode.AppendChild(doc.CreateElement("Slot"))!);
    }
}
