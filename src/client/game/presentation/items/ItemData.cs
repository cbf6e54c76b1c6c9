namespace Game;

/// <summary>What a pickup brings.</summary>
public record struct ItemData(ItemType type, int value, string partType, int quality, bool special, string specialName,
    float qualityProbAdd);
