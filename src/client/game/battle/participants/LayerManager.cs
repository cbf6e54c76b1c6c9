namespace Game;

/// <summary>Hands out the layers of the players.</summary>
public static class LayerManager
{
    public const int LAYER_COUNT = 6;
    public const int UNIT_LAYER_START_NO = 8;
    public const int FLYER_LAYER_START_NO = 18;
    public const int OTHER_FLYER_LAYER = 31;
    public const int ALL_UNIT_LAYER_MASH = 0x3F00;

    /// <summary>The layer that no camera of the battle shows.</summary>
    public const int HIDDEN_LAYER = 7;

    /// <summary>Names the layers and lets the shots of each player meet the units of the others.</summary>
    public static void Init()
    {
        Layers.SetName(HIDDEN_LAYER, "Hidden");
        Layers.SetName(OTHER_FLYER_LAYER, "OtherFlyer");
        for (var i = 0; i < LAYER_COUNT; i++)
        {
            Layers.SetName(UNIT_LAYER_START_NO + i, $"Unit{i}");
            Layers.SetName(FLYER_LAYER_START_NO + i, $"Flyer{i}");
            Contacts.SetMeeting(UNIT_LAYER_START_NO + i, OTHER_FLYER_LAYER, true);
            for (var other = 0; other < LAYER_COUNT; other++)
                Contacts.SetMeeting(UNIT_LAYER_START_NO + i, FLYER_LAYER_START_NO + other, i != other);
        }
    }

    /// <summary>The neutral player shares those of player 0.</summary>
    public static FactionLayer GetLayer(int playerId)
    {
        var index = Math.Max(playerId, 0);
        return new FactionLayer(UNIT_LAYER_START_NO + index, FLYER_LAYER_START_NO + index);
    }

    public static FactionLayer GetLayer(Unit unit) => GetLayer(unit.playerId);
    public static int GetDefaultUnitLayer() => UNIT_LAYER_START_NO;
    public static int GetOtherFlyerLayer() => OTHER_FLYER_LAYER;

    /// <summary>Moves an object and its direct children.</summary>
    public static void SetLayer(SceneObject target, int layer)
    {
        target.layer = layer;
        foreach (var child in target.children) child.layer = layer;
    }

    /// <summary>The layer on which a unit stands that was built this way.</summary>
    public static int LayerOf(Unit unit) => unit.unitHideFlag switch
    {
        UnitHideFlag.Normal => GetLayer(unit).unitLayer,
        UnitHideFlag.Hide => HIDDEN_LAYER,
        _ => 0,
    };
}

/// <summary>The layers on which a player's units and shots are found.</summary>
public readonly record struct FactionLayer(int unitLayer, int flyerLayer)
{
    public int unitMask => 1 << unitLayer;

    /// <summary>All units but his own.</summary>
    public int oppUnitMask => LayerManager.ALL_UNIT_LAYER_MASH & ~unitMask;
}
