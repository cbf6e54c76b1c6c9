namespace Game;

/// <summary>One slot of the computer's cruise fleet: a predefined unit, or else a generic one.</summary>
public class QXCruiseFleetPVEUnitItemInfo
{
    public string unit = "";
    public string prefabUnit = "";
    public int count;
    public int level = 1;
    public int star;
}
