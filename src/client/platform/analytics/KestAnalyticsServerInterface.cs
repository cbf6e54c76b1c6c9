/*
 * Names what can happen in the game, so that each bridge can translate it into its own service's
 * terms; the int, text and float sent along get their meaning from the kind.
 */
namespace Game;

/// <summary>The kinds of event that every analytics bridge knows.</summary>
public enum KestAnalyticsServerInterface
{
    Event_LevelStart, Event_LevelFinish, Event_LevelFail,
    Event_PurchaseRequest, Event_PurchaseSuccess, Event_PurchaseFail,
    Event_Ads_Banner_Request, Event_Ads_Banner_Show, Event_Ads_Banner_Click, Event_Ads_Banner_LoadFail,
    Event_Ads_Interstitial_Request, Event_Ads_Interstitial_Show, Event_Ads_Interstitial_Click, Event_Ads_Interstitial_LoadFail,
    Event_Ads_RewardedVideo_Request, Event_Ads_RewardedVideo_Show, Event_Ads_RewardedVideo_Click, Event_Ads_RewardedVideo_LoadFail,
    Event_Ads_RewardedVideo_VideoReward, Event_Ads_RewardedVideo_ShowFail,
    /// <summary>
    /// AnalyticsVocabulary has no names for the kinds in this line, nor for the banner kinds.
    /// </summary>
    Event_Item_Use, Event_Item_Add, Event_Currency_Use, Event_Currency_Add, Event_Unlock_achievement,
    Event_Tutorial_Start, Event_Tutorial_Step, Event_Tutorial_Finish,
    Event_Login, Event_Logout,
}
