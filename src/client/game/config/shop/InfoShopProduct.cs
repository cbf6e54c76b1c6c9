using System.Xml.Serialization;

namespace Game;

/// <summary>One product of a shop: what it costs, what it grants and how it is shown.</summary>
[XmlType("Product")]
public class InfoShopProduct : InfoOffer
{
    private const string realMoney = "IAP";

    /// <summary>"Game" for what the player has in the game, "IAP" for real money.</summary>
    [XmlAttribute] public string costType = "Game";

    [XmlAttribute] public bool isRecommend, hideWhenBought, showConfirmBox = true;
    [XmlAttribute] public string icon = "";

    /// <summary>The text after a purchase.</summary>
    [XmlAttribute] public string showGameBuySucc = "";

    [XmlAttribute] public int quality = -1, discount = 70;
    [XmlAttribute] public QXAudio audio = QXAudio.UIGetItem;

    /// <summary>The scripts that count its purchases, and that carry one out.</summary>
    [XmlElement("RecordController")] public InfoControllerParam? infoRecordController;

    [XmlElement("PurchaseController")] public InfoControllerParam? infoPurchaseController;
    [XmlElement("GameCost")] public AmountChange? gameCost;
    [XmlElement("IAPProductId")] public KestXmlFieldString iapProductId = new() { value = "" };
    [XmlElement("Param")] public KestXmlParam[] paramList = [];
    [XmlElement("Reward")] public InfoReward[] rewardList = [];

    /// <summary>For the scripts: the shop that it was loaded for.</summary>
    [XmlIgnore] public string shopMainTypeName = "";

    public void SetReward(InfoReward info) => rewardList = [info];

    protected override void Read(Json data)
    {
        var newRewards = ReadRewards(data);
        if (data["gameCost"] is { } cost) gameCost = ReadCost(cost);
        rewardList = newRewards;
        costType = KestJSONObjectReader.ReadStr(data, "costType", costType);
        iapProductId.value = TextOr(data, "iapProductId", iapProductId.value);
        infoRecordController = Controller(data, "recordController") ?? infoRecordController;
        infoPurchaseController = Controller(data, "purchaseController") ?? infoPurchaseController ?? UsualPurchaseController();
        ReadLooks(data);
    }

    private InfoControllerParam UsualPurchaseController() =>
        new() { name = costType == realMoney ? "PurchaseIAPRecordServer" : "PurchaseCommonReward" };

    private void ReadLooks(Json data)
    {
        icon = TextOr(data, "icon", icon);
        showGameBuySucc = TextOr(data, "showGameBuySucc", showGameBuySucc);
        isRecommend = KestJSONObjectReader.ReadBool(data, "isRecommend", isRecommend);
        showConfirmBox = KestJSONObjectReader.ReadBool(data, "showConfirmBox", showConfirmBox);
        if (KestJSONObjectReader.ReadInt(data, "quality", -1) is >= 0 and var given) quality = given;
        if (KestJSONObjectReader.ReadInt(data, "discount") is > 0 and var percent) discount = percent;
    }

    private static AmountChange ReadCost(Json cost) => new()
    {
        clazz = KestJSONObjectReader.ReadEnum<AmountClazz>(cost, "clazz"),
        name = new TwoNameReader(cost).Text("name", "type", ""),
        amount = KestJSONObjectReader.ReadInt(cost, "amount"),
    };
}

/// <summary>The products of one shop.</summary>
[XmlRoot("ShopProductList")]
public class InfoShopProductList : List<InfoShopProduct>
{
    public int GetCount() => Count;
}
