namespace Game;

/// <summary>A predefined unit at the level and star of its player.</summary>
public class DataPrefabUnit(DataPartList parts) : DataAssembleUnit(parts)
{
    public string prefabUnitName = "";
    public int level;
    public int star;

    public DataGenericUnit ToGenericData() => new(prefabUnitName, level, star);
}
