namespace Game;

/// <summary>A fractional number shown as a percentage.</summary>
public class PartAttributePercent(string name, string descKey, float limit) : PartAttributeFloat(name, descKey, limit);
