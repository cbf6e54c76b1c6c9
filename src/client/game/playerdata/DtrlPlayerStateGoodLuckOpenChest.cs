namespace Game;

/// <summary>Good luck with one sort of chests.</summary>
public class DtrlPlayerStateGoodLuckOpenChest(string stateName, ConfigGoodLuckOpenChest configGoodLuck)
    : GoodLuckState(stateName, "OpenChest")
{
    public const string stateName_GoodLuckOpenPartChest = "GoodLuckN_Chest_Part";
    public const string stateName_GoodLuckOpenBlueprintChest = "GoodLuckN_Chest_Blueprint";
    public const string stateName_GoodLuckOpenDoubleRewardChest = "GoodLuckN_Chest_DoubleReward";
    public const string stateName_GoodLuckOpenFreeVedioChest = "GoodLuckN_Chest_FreeVedio";
    public const string stateName_GoodLuckOpenPartChestBill = "GoodLuckN_Chest_BillPart";
    public const string stateName_GoodLuckOpenBlueprintChestBill = "GoodLuckN_Chest_BillBlueprint";
    public const string stateName_GoodLuckOpenSpecifyChest = "GoodLuckN_Chest_Specify";
    public const string stateName_GoodLuckOpenWishList40 = "GoodLuckN_Chest_WishList40";
    public const string stateName_GoodLuckOpenWishList80 = "GoodLuckN_Chest_WishList80";
    public const string stateName_GoodLuckOpenWishList160 = "GoodLuckN_Chest_WishList160";

    public readonly ConfigGoodLuckOpenChest configGoodLuck = configGoodLuck;

    /// <summary>Keeps its points in the state that the rule names.</summary>
    public DtrlPlayerStateGoodLuckOpenChest(ConfigGoodLuckOpenChest configGoodLuck) : this(configGoodLuck.playerState, configGoodLuck)
    {
        if (stateName == "") KestLog.Error("DtrlPlayerStateGoodLuckOpenChest: use playerStateName in config, but it's emtpy");
    }

    protected override GoodLuckRule rule => configGoodLuck;

    /// <summary>Whether this opening brings something from the better chest.</summary>
    public bool CheckGoodLuck() => Step() && RollByPoints(rule);

    public bool CheckGoodLuckWishList() => CheckGoodLuck();

    /// <summary>Reads the rule another way: "prob" points bring nothing, and then each "point" points bring one percent.</summary>
    public bool CheckGoodLuckSpecify()
    {
        if (!Step()) return false;
        var counted = curPoint - Numbers.Truncate(prob);
        return counted >= 1 && Roll(rule, (float)counted / pointNeed);
    }

    private bool Step()
    {
        if (IsResting(rule)) return false;
        curPoint += configGoodLuck.step;
        return true;
    }
}
