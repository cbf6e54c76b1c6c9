namespace Game;

/// <summary>What a script makes up as the computer's cruise fleet.</summary>
public class QXCruiseFleetPVEInfo
{
    public List<UnitItem> unitItems = [];
    public string nameKey = "";
    public int faction;

    /// <summary>One slot: a predefined unit, or else a generic one.</summary>
    public class UnitItem
    {
        public string unit = "";
        public string prefabUnit = "";
        public int count;
        public int level = 1;
        public int star;
    }
}
