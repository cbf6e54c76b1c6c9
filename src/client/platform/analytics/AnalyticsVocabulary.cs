/*
 * Translates an event's kind and its three loose values into a name with text fields, for the
 * bridges that send events by name. Name first notes the level, then picks the entry for the kind;
 * small helpers build the purchase and advertising entries. The same value means different things
 * by kind: the float is a score for a finished level, progress for a failed one and a price for a
 * purchase. Each bridge holds its own object and has to pass its level events through it, or
 * purchases would mention an old level.
 */
using static Game.KestAnalyticsServerInterface;

namespace Game;

/// <summary>An event as analytics services take it: a name and texts by name.</summary>
internal sealed record NamedEvent(string name, params (string name, string value)[] fields);

/// <summary>Gives the kinds of event their names and fields; it remembers the last level, which purchases mention.</summary>
internal sealed class AnalyticsVocabulary
{
    private const string interstitial = "interstitial";
    private const string video = "rewarded_video";

    /// <summary>
    /// Stays empty until the first level event, and purchases before that send it so.
    /// </summary>
    private string lastLevel = "";

    /// <summary>Null for the kinds that have no name.</summary>
    internal NamedEvent? Name(KestAnalyticsServerInterface kind, int valueInt, string valueStr, float valueFloat)
    {
        // Failed and finished levels count as well as started ones. After a start of "Cave", a
        // purchase carries last_level_name "Cave".
        if (kind is Event_LevelStart or Event_LevelFinish or Event_LevelFail) lastLevel = valueStr;
        var id = Numbers.Text(valueInt);
        var number = Numbers.Text(valueFloat);
        // Banner, item, currency and achievement kinds have no entry and give null, so the caller
        // must handle that.
        return kind switch
        {
            Event_LevelStart => new("level_start", ("level_name", valueStr), ("level_id", id)),
            Event_LevelFinish => new("level_finish", ("level_name", valueStr), ("level_id", id), ("score", number)),
            Event_LevelFail => new("level_fail", ("level_name", valueStr), ("level_id", id), ("progress", number)),
            Event_PurchaseRequest => Purchase("purchase_request", valueStr),
            Event_PurchaseSuccess => Purchase("purchase_finish", valueStr, Price(valueStr, number)),
            Event_PurchaseFail => Purchase("purchase_fail", valueStr),
            Event_Ads_Interstitial_Request => AdRequest(interstitial),
            Event_Ads_Interstitial_Show => Ad(interstitial, "show", valueStr),
            Event_Ads_Interstitial_Click => Ad(interstitial, "click", valueStr),
            Event_Ads_Interstitial_LoadFail => Ad(interstitial, "load_fail", valueStr),
            Event_Ads_RewardedVideo_Request => AdRequest(video),
            Event_Ads_RewardedVideo_Show => Ad(video, "show", valueStr),
            Event_Ads_RewardedVideo_Click => Ad(video, "click", valueStr),
            Event_Ads_RewardedVideo_LoadFail => Ad(video, "load_fail", valueStr),
            Event_Ads_RewardedVideo_VideoReward => Ad(video, "reward", valueStr),
            Event_Ads_RewardedVideo_ShowFail => Ad(video, "show_fail", valueStr),
            Event_Tutorial_Start => new("tutorial_start", ("tutorial_name", valueStr), ("tutorial_id", id)),
            Event_Tutorial_Step => new("tutorial_step", ("tutorial_step_name", valueStr), ("tutorial_step_id", id)),
            Event_Tutorial_Finish => new("tutorial_finish", ("tutorial_name", valueStr), ("tutorial_id", id)),
            Event_Login => new("login"),
            Event_Logout => new("logout"),
            _ => null,
        };
    }

    /// <summary>
    /// The price fields are spliced in between product and level; requests and failures pass none.
    /// </summary>
    private NamedEvent Purchase(string name, string product, params (string, string)[] price) =>
        new(name, [("product_id", product), .. price, ("last_level_name", lastLevel)]);

    /// <summary>
    /// The store's price and currency are preferred. For a product without store data the event's
    /// own number is used, and no currency is sent.
    /// </summary>
    private static (string, string)[] Price(string product, string otherwise) => KestAppTool.IAPGetProductMeta(product) is { } meta
        ? [("price", meta.price.ToString(Numbers.culture)), ("currency_code", meta.isoCurrencyCode)]
        : [("price", otherwise)];

    /// <summary>
    /// No bridge has been chosen at the time of a request, so ads_name is missing here.
    /// </summary>
    private static NamedEvent AdRequest(string type) => new("ads_event", ("ads_type", type), ("ads_event", "request"));

    /// <summary>
    /// A click on a video from the bridge "A" becomes ads_event with ads_type "rewarded_video",
    /// ads_event "click" and ads_name "A".
    /// </summary>
    private static NamedEvent Ad(string type, string what, string bridge) =>
        new("ads_event", ("ads_type", type), ("ads_event", what), ("ads_name", bridge));
}
