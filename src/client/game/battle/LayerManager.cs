/*
 * Computes a player's two layers by adding his id to the first unit layer and the first flyer
 * layer. Player 1 gets 9 and 19; neutral -1 is raised to 0 and gets 8 and 18.
 */
namespace Game;

/// <summary>Hands out the layers of the players.</summary>
public static class LayerManager
{
    public const int LAYER_COUNT = 6;
    public const int UNIT_LAYER_START_NO = 8;
    public const int FLYER_LAYER_START_NO = 18;
    public const int OTHER_FLYER_LAYER = 31;
    /// <summary>
    /// Bits 8 to 13: LAYER_COUNT layers from UNIT_LAYER_START_NO on, so the three must change
    /// together.
    /// </summary>
    public const int ALL_UNIT_LAYER_MASH = 0x3F00;

    public static void Init() { }

    /// <summary>The neutral player shares those of player 0.</summary>
    public static FactionLayer GetLayer(int playerId)
    {
        var index = Math.Max(playerId, 0);
        return new FactionLayer(UNIT_LAYER_START_NO + index, FLYER_LAYER_START_NO + index);
    }

    public static FactionLayer GetLayer(Unit unit) => GetLayer(unit.playerId);
    public static int GetDefaultUnitLayer() => UNIT_LAYER_START_NO;
    public static int GetOtherFlyerLayer() => OTHER_FLYER_LAYER;
}
