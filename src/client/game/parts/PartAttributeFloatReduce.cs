namespace Game;

/// <summary>A fractional number that gains make smaller, as a cooldown; its limit is a floor.</summary>
public class PartAttributeFloatReduce(string name, string descKey, float limit) : PartAttributeFloat(name, descKey, limit);
