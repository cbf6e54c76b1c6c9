using System.Xml;

namespace Game;

public partial class Part
{
    /// <summary>Builds a part and, for a root, the parts in its slots; what fails marks the unit and is left out.</summary>
    public static SceneObject? CreatePart(int id, List<DataAssembleUnit.SSlot>? childSlots, Slot? slot, AssembleUnit unit) => throw new NotImplementedException();

    /// <summary>A part without a unit, for screens.</summary>
    public static Part? CreateSinglePartForShow(DataPart partData) => throw new NotImplementedException();

    public void RecalcSinglePartForShow() => throw new NotImplementedException();

    public static SceneObject? LoadModel(string partName, string modelRef, out InfoModel? infoModel) => throw new NotImplementedException();

    /// <summary>Fills the part from its record and gives it its implementation.</summary>
    public void Load(DataPart partData) => throw new NotImplementedException();

    /// <summary>Loads skills and characteristics again when its star has changed.</summary>
    public void Reload() => throw new NotImplementedException();

    /// <summary>Makes the part stand for a whole simple unit.</summary>
    public void LoadSimpleUnit(string unitName, int levelInput, int starInput) => throw new NotImplementedException();

    /// <summary>A placeholder without values.</summary>
    public void InitEmpty() => (partType, levelBase, star, charList) = (PartType.Error, 1, 0, new CharacteristicsList(this));

    public void SaveSlots(DataAssembleUnit data) => throw new NotImplementedException();
    public void SaveSlotXml(XmlDocument doc, XmlElement slotNode) => throw new NotImplementedException();

    public static bool InstallCheck(DataPart partData, CustomUnit unit, int powerCostUseAdd, int level, int star) => throw new NotImplementedException();
    public static bool InstallCheck_WhenInit(DataPart partData, CustomUnit unit) => throw new NotImplementedException();
}
