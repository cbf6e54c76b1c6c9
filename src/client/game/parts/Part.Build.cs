/*
 * Builds a part in stages: FindRecord looks up and checks the record, MakeObject makes the scene
 * object, and CreatePart loads it, plugs it in and has Fill call CreatePart again for each entry.
 * Fill passes no child slots, so nesting ends one level below the root. A child that fails doesn't
 * stop the others and the root is still returned, so read unit.partError as well as the result.
 */
namespace Game;

/// <content>Makes the objects of parts.</content>
public partial class Part
{
    /// <summary>Builds a part and, for a root, the parts in its slots; what fails marks the unit and is left out.</summary>
    public static SceneObject? CreatePart(int id, List<DataAssembleUnit.SSlot>? childSlots, Slot? slot, AssembleUnit unit)
    {
        if (FindRecord(id, slot, unit) is not { } record) return null;
        if (MakeObject(record, unit) is not { } part)
        {
            unit.partError = true;
            return null;
        }
        part.Load(record);
        part.unit = unit;
        part.sceneObject.layer = unit.sceneObject.layer;
        // Runs before the slots are filled; parts plugged in later pass this line in their own
        // CreatePart call.
        if (unit.unitHideFlag == UnitHideFlag.Hide)
            foreach (var child in part.sceneObject.children) child.layer = LayerManager.HIDDEN_LAYER;
        if (slot != null) part.PlugIn(slot);
        foreach (var entry in childSlots ?? []) part.Fill(entry, unit);
        return part.sceneObject;
    }

    private static DataPart? FindRecord(int id, Slot? slot, AssembleUnit unit)
    {
        // Leaves partError as it was, whereas an unknown id or a record that doesn't fit sets it.
        if (id == 0)
        {
            KestLog.Error("CreatePart: id is 0");
            return null;
        }
        var record = unit.dataAssembleUnit!.parts.Get(id);
        if (record is null) KestLog.Error($"Get part from data fail,id={id},unitName={unit.name}");
        else if (Fits(record, slot, unit)) return record;
        unit.partError = true;
        return null;
    }

    /// <summary>Logs why a part can't be built into its slot.</summary>
    private static bool Fits(DataPart record, Slot? slot, AssembleUnit unit)
    {
        // Without a slot, as for a root, there is nothing to match and only the type is tested.
        if (slot != null && slot.slotEnable != PartDefine.GetSub(record.name))
        {
            KestLog.Error($" part sub is not match with slot enable ,id={record.id},unitName={unit.name},part={record.name}");
            return false;
        }
        var isKnown = PartDefine.GetType(record.name) != PartType.Error;
        if (!isKnown) KestLog.Info($" partType is error, maybe client is out of date ,id={record.id}");
        return isKnown;
    }

    /// <summary>Hulls and weapons have a model; none when that is missing.</summary>
    private static Part? MakeObject(DataPart record, AssembleUnit unit)
    {
        // Other types get a bare object named after the record, so a missing model can fail only
        // hulls and weapons.
        if (PartDefine.GetType(record.name) is not (PartType.MainFrame or PartType.Weapon)) return new SceneObject(record.name).Add<Part>();
        PartDefine.GetModelRef(record.name, out var modelRef, out var scale, out var color);
        if (LoadModel(record.name, modelRef, out var infoModel) is not { } template) return null;
        var model = SceneObject.Instantiate(template).GetOrAdd<Model>();
        // A colour with alpha 0 counts as none and gives way to the faction's main colour.
        model.New(infoModel, null, color.a > 0 ? color : Common.factions[unit.faction].mainColor, unit.faction, scale, "");
        var part = model.sceneObject.GetOrAdd<Part>();
        part.model = model;
        return part;
    }

    /// <summary>Plugs a part of the design into its slot, if there is such a slot and it is open.</summary>
    private void Fill(DataAssembleUnit.SSlot entry, AssembleUnit unit)
    {
        // Entries without an id, a name or a matching slot are passed over without a log or
        // partError.
        if (entry.id <= 0 || entry.name == "" || sceneObject.Find(entry.name)?.Get<Slot>() is not { } slot) return;
        // A hull opens its slots by its own star and level; on other parts these don't count and
        // the slot is asked with zeros.
        var isOpen = partType == PartType.MainFrame ? slot.IsUnlock(dataPart!.star, dataPart.level) : slot.IsUnlock(0, 0);
        if (isOpen) CreatePart(entry.id, null, slot, unit);
    }

    /// <summary>The template of a part's model.</summary>
    public static SceneObject? LoadModel(string partName, string modelRef, out InfoModel? infoModel)
    {
        infoModel = null;
        if (modelRef == "")
        {
            KestLog.Info($"Part.LoadModel: part({partName})'s modelRef is missing");
            return null;
        }
        infoModel = InfoModel.GetIfHas(modelRef);
        // A model without an InfoModel is loaded by its reference, and infoModel stays null
        // although a template is returned.
        var template = infoModel is null ? InfoModel.LoadModelType(modelRef) : infoModel.infoBasic.prefabType;
        if (template == null) KestLog.Info($"Part.LoadModel: part({partName})'s model is not found : {modelRef}");
        return template;
    }
}
