namespace Game;

/// <summary>The layers on which a player's units and shots are found.</summary>
public readonly record struct FactionLayer(int unitLayer, int flyerLayer)
{
    public int unitMask => 1 << unitLayer;

    /// <summary>All units but his own.</summary>
    public int oppUnitMask => LayerManager.ALL_UNIT_LAYER_MASH & ~unitMask;
}
