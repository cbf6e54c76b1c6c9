/*
 * Spreads analytics calls over the channel's bridges. AnalyticsInit makes the bridges once and
 * initialises them; the public methods wrap their arguments in a call that ToAnalytics makes on
 * each bridge in list order. Calls made before AnalyticsInit find an empty list and are lost, not
 * queued. The level and item helpers only put their arguments into the int, text and float of an
 * event given by kind.
 */
using static Game.KestAnalyticsServerInterface;

namespace Game;

/// <content>Every event goes to all analytics bridges of the channel; before they are made it is dropped.</content>
public static partial class KestAppTool
{
    private static List<IKestAnalytics>? _analyticsList;

    private static IReadOnlyList<IKestAnalytics> analytics => _analyticsList ?? [];

    public static void AnalyticsInit()
    {
        // The bridges are made once, but each call runs Init on all of them again, so a bridge has
        // to bear a repeated Init.
        _analyticsList ??= KestChlFactory.CreateAnalysis(cfg);
        // The index is also the place of the bridge's parameters in cfg.analyticsParamsList, so
        // the list must keep the order of the channel's file.
        for (var i = 0; i < _analyticsList.Count; i++) _analyticsList[i].Init(cfg, i);
    }

    /// <summary>
    /// Only bridges that exist now hear of it, so call this after AnalyticsInit and before the
    /// events that should carry the mark.
    /// </summary>
    public static void AnalyticsSetNewInstall() => ToAnalytics(bridge => bridge.SetNewInstall());
    public static void AnalyticsCall(string p1, string p2, string p3, string p4) => ToAnalytics(bridge => bridge.Call(p1, p2, p3, p4));

    public static KestAnalyticsParameter AnalyticsParam(string name, string value) => new(name, value);
    public static KestAnalyticsParameter AnalyticsParam(string name, long value) => new(name, value);
    public static KestAnalyticsParameter AnalyticsParam(string name, double value) => new(name, value);

    public static void AnalyticsEvent(string eventName) => ToAnalytics(bridge => bridge.Event(eventName));

    public static void AnalyticsEvent(string eventName, KestAnalyticsParameter[] parameters) =>
        ToAnalytics(bridge => bridge.Event(eventName, parameters));

    public static void AnalyticsEvent(string eventName, string parameterName, string parameterValue) =>
        ToAnalytics(bridge => bridge.Event(eventName, parameterName, parameterValue));

    public static void AnalyticsEvent(string eventName, string parameterName, long parameterValue) =>
        ToAnalytics(bridge => bridge.Event(eventName, parameterName, parameterValue));

    public static void AnalyticsEvent(string eventName, string parameterName, double parameterValue) =>
        ToAnalytics(bridge => bridge.Event(eventName, parameterName, parameterValue));

    /// <summary>
    /// Widened to long without loss, as bridges know only long, double and text.
    /// </summary>
    public static void AnalyticsEvent(string eventName, string parameterName, int parameterValue) =>
        AnalyticsEvent(eventName, parameterName, (long)parameterValue);

    /// <summary>
    /// Widening keeps the float's exact value, so 0.1f arrives as about 0.100000001.
    /// </summary>
    public static void AnalyticsEvent(string eventName, string parameterName, float parameterValue) =>
        AnalyticsEvent(eventName, parameterName, (double)parameterValue);

    public static void AnalyticsEvent(KestAnalyticsServerInterface interfaceType, int valueInt = 0, string valueStr = "",
        float valueFloat = 0) =>
        ToAnalytics(bridge => bridge.Event(interfaceType, valueInt, valueStr, valueFloat));

    public static void AnalyticsLevelStart(string levelName, int levelId) => AnalyticsEvent(Event_LevelStart, levelId, levelName);

    /// <summary>
    /// The score travels as the event's float, which the vocabulary names "score".
    /// </summary>
    public static void AnalyticsLevelFinish(string levelName, int levelId, float score = 0) =>
        AnalyticsEvent(Event_LevelFinish, levelId, levelName, score);

    /// <summary>
    /// The same float is named "progress" for a failed level.
    /// </summary>
    public static void AnalyticsLevelFail(string levelName, int levelId, float percent) =>
        AnalyticsEvent(Event_LevelFail, levelId, levelName, percent);

    public static void AnalyticsItemUse(string itemName, int count) => AnalyticsEvent(Event_Item_Use, count, itemName);

    /// <summary>
    /// The bridges are called one after another with nothing caught, so an exception from one keeps
    /// the call from those behind it.
    /// </summary>
    private static void ToAnalytics(Action<IKestAnalytics> call)
    {
        foreach (var bridge in analytics) call(bridge);
    }
}
