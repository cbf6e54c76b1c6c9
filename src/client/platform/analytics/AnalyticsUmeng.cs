/*
 * Passes events to a class on the device's side, calling its methods by name through Phone. Init
 * starts that class and sets _init only if neither call gave an error; until then Tell drops
 * whatever it gets. An event given by kind takes two ways: Notify makes the special call for
 * levels and successful payments, and the vocabulary's name and fields go out through Send. Events
 * given by name go straight to Send.
 */
using static Game.KestAnalyticsServerInterface;

namespace Game;

/// <summary>Hands events to the outside analytics service on the device's side; where that is absent they are dropped.</summary>
public sealed class AnalyticsUmeng : KestAnalyticsBase
{
    public const string sdkClass = "com.tarnwick.lib.analytics.AnalyticsSdk";

    private const int appStoreSource = 1;

    private readonly AnalyticsVocabulary vocabulary = new();
    private bool _init;

    protected override string logName => nameof(AnalyticsUmeng);

    public override void Init(KestChlCfg cfg, int index)
    {
        // Only a successful start blocks a repeat; after a failure Init may be called again.
        if (_init) return;
        var parameters = cfg.analyticsParamsList[index];
        // The second call is made only if the first returned no error, so the first error is the
        // one kept.
        var error = Phone.ErrorOf(sdkClass, "setLogEnabled", false)
            ?? Phone.ErrorOf(sdkClass, "start", GetValue(parameters, "appKey", ""), GetValue(parameters, "channelId", ""));
        _init = error is null;
        Log(_init ? $"Init OK, {DeviceInfo()}" : $"Init fail: {error}");
    }

    public override void Event(string name, KestAnalyticsParameter[] parameters) =>
        Send(new NamedEvent(name, [.. parameters.Select(parameter => (parameter.name, parameter.ToValueString()))]));

    public override void Event(KestAnalyticsServerInterface interfaceType, int valueInt, string valueStr, float valueFloat)
    {
        // Login and logout do have names in the vocabulary, so they must be stopped before it is
        // asked.
        if (interfaceType is Event_Login or Event_Logout) return;
        // A level start therefore goes out twice, as the call startLevel and as the event
        // level_start.
        Notify(interfaceType, valueStr, valueFloat);
        if (vocabulary.Name(interfaceType, valueInt, valueStr, valueFloat) is { } named) Send(named);
        else Log($"Event: {interfaceType} is NOT supported. ");
    }

    /// <summary>Levels and payments also have calls of their own.</summary>
    private void Notify(KestAnalyticsServerInterface kind, string subject, float price)
    {
        switch (kind)
        {
            case Event_LevelStart:
                Tell("startLevel", subject);
                break;
            case Event_LevelFinish:
                Tell("finishLevel", subject);
                break;
            case Event_LevelFail:
                Tell("failLevel", subject);
                break;
            case Event_PurchaseSuccess:
                // An unknown product is reported with the listed price 0; the event's own price
                // goes along as the last argument.
                var listedPrice = KestAppTool.IAPGetProductMeta(subject)?.price ?? 0;
                Tell("pay", listedPrice, appStoreSource, subject, 1, price);
                break;
        }
    }

    private void Send(NamedEvent named)
    {
        var attributes = new Dictionary<string, string>();
        // Assigning by key lets the last of two equal names win, where Add would throw.
        foreach (var (name, value) in named.fields) attributes[name] = value;
        Tell("event", named.name, attributes);
    }

    private void Tell(string method, params object?[] arguments)
    {
        if (_init && Phone.ErrorOf(sdkClass, method, arguments) is { } error) Log($"{method} fail: {error}");
    }

    private static string DeviceInfo()
    {
        // The text only fills a log line, so a failure here must not disturb an Init that has
        // succeeded.
        try
        {
            return $"DeviceInfo={Phone.Ask<string>(sdkClass, "getDeviceInfo")}";
        }
        catch (Exception)
        {
            return "but GetDeviceInfo exception";
        }
    }
}
