using System.Xml.Serialization;

namespace Game;

/// <summary>The chests that scripts know by a field instead of a name. What the file leaves out is empty.</summary>
[XmlRoot("ChestOld")]
public sealed class ConfigChestOld
{
    public ConfigGoodLuckOpenChest? GoodLuckOpenPartChest, GoodLuckOpenBlueprintChest, GoodLuckOpenPartChestBill,
        GoodLuckOpenBlueprintChestBill, GoodLuckOpenFreeVedioChest, GoodLuckOpenDoubleRewardChest, GoodLuckOpenSpecifyChest,
        GoodLuckOpenWishList40, GoodLuckOpenWishList80, GoodLuckOpenWishList160;

    /// <summary>What good luck brings.</summary>
    [Entries("Item")]
    public ConfigChestItem[] GoodLuck = [], GoodLuckBlueprint = [], GoodLuckSpecifyChest = [], GoodLuckWishList40 = [],
        GoodLuckWishList80 = [], GoodLuckWishList160 = [];

    /// <summary>What battles bring.</summary>
    [Entries("Item")]
    public ConfigChestItem[] MissionPass = [], MissionDoubleReward = [], MissionDoubleRewardFirst = [], MissionDoubleRewardSpecial = [],
        Endless = [], Pirate = [], CruiseGuerrilla = [];

    /// <summary>What shops give and sell.</summary>
    [Entries("Item")]
    public ConfigChestItem[] Free = [], ShopPart = [], ShopBlueprint = [], ShopEpicPart = [], ShopEpicBlueprint = [], ShopBillPart = [],
        ShopBillBlueprint = [];

    public static ConfigChestOld _ { get; private set; } = null!;

    public static bool Init() => Tables.Load<ConfigChestOld>(Tables.config, "ChestOld", table => _ = table);
}
