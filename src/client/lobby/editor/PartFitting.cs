namespace Game;

/// <summary>Moves parts on and off a ship, so that its model, its design and the parts' records always agree.</summary>
internal static class PartFitting
{
    /// <summary>
    /// Puts a part into a slot. What was there goes to where the part came from: another slot, or the warehouse.
    /// False, with nothing changed, when the part can't be built.
    /// </summary>
    internal static bool Fit(DataPart record, CustomUnit ship, Slot slot)
    {
        var part = record.isInstalled ? ship.player.sourceList!.GetPart(record) : Part.CreateSinglePartForShow(record);
        if (part == null) return false;
        var origin = part.slotPlug;
        part.PlugOut();
        if (slot.partPlugin.Living() is { } displaced) Move(displaced, origin);
        part.PlugIn(slot);
        record.installOn = ship.customUnitId;
        Save(ship);
        return true;
    }

    /// <summary>Gives a part back to the warehouse.</summary>
    internal static void Remove(Part part)
    {
        var ship = (CustomUnit)part.unit!;
        Move(part, to: null);
        Save(ship);
    }

    /// <summary>
    /// Comes before all that may use parts up. Were the connection lost after a sale, the server would else keep a design
    /// that names the sold part, and later the one that inherits its number.
    /// </summary>
    internal static void SendDesigns() => QXWorldData.customUnits.LazyPush();

    /// <param name="to">Null for the warehouse.</param>
    private static void Move(Part part, Slot? to)
    {
        part.PlugOut();
        if (to != null) part.PlugIn(to);
        else
        {
            part.dataPart!.installOn = 0;
            EngineObject.Destroy(part.sceneObject);
        }
    }

    private static void Save(CustomUnit ship)
    {
        ship.SaveSlots();
        ship.Recalc();
        QXUnitEditorUIEvent.UnitRecalc();
    }
}
