namespace Game;

/// <summary>A fractional number shown with two decimals.</summary>
public class PartAttributeFloat2(string name, string descKey, float limit) : PartAttributeFloat(name, descKey, limit);
