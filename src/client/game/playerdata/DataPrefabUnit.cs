namespace Game;

/// <summary>A predefined unit at the level and star of its player.</summary>
public partial class DataPrefabUnit : DataAssembleUnit
{
    public string prefabUnitName = "";
    public int level;
    public int star;

    public int score => throw new NotImplementedException();
}
