/*
 * Gives analytics bridges their defaults and a set of static helpers for parameters. The short
 * forms of Event wrap their value in a KestAnalyticsParameter and call the form with an array, so
 * a bridge that overrides that one form receives them all. The form that takes a kind stands apart
 * and has to be overridden separately. Log puts logName before each line, which shows whose line
 * it is.
 */
namespace Game;

/// <summary>The analytics bridge without a service: events go into the log. Others override the two main forms of an event.</summary>
public class KestAnalyticsBase : IKestAnalytics
{
    public virtual bool isInitOK => true;

    /// <summary>What stands in brackets before the bridge's lines in the log.</summary>
    protected virtual string logName => "KestAnalytics";

    public virtual void Init(KestChlCfg cfg, int index) { }
    public virtual void Free() { }
    public virtual void SetNewInstall() { }
    /// <summary>
    /// A bridge that supports no such call still has to override this, or each use logs an error.
    /// </summary>
    public virtual void Call(string p1, string p2, string p3, string p4) => EngineLog.Error("Call must be implemented");

    public virtual void Event(KestAnalyticsServerInterface interfaceType, int valueInt, string valueStr, float valueFloat) =>
        Log($"Event: {interfaceType}: Int={valueInt}, Str={valueStr}, Float={Numbers.Text(valueFloat)}");

    public virtual void Event(string name, KestAnalyticsParameter[] parameters) => Log($"Event: {name}: {ParametersToString(parameters)}");

    /// <summary>
    /// An event without parameters arrives as an empty array, not as null.
    /// </summary>
    public virtual void Event(string name) => Event(name, []);
    public virtual void Event(string name, string parameterName, long parameterValue) => Event(name, [new(parameterName, parameterValue)]);
    public virtual void Event(string name, string parameterName, string parameterValue) =>
        Event(name, [new(parameterName, parameterValue)]);
    public virtual void Event(string name, string parameterName, double parameterValue) =>
        Event(name, [new(parameterName, parameterValue)]);

    /// <summary>
    /// The three getters don't look at the parameter's type. A text parameter read as a long gives
    /// 0, the field's initial value, and not the default; that is only for a name not found.
    /// </summary>
    public static string ParametersGetStr(KestAnalyticsParameter[]? parameters, string key, string defaultValue) =>
        Find(parameters, key)?.valueString ?? defaultValue;

    public static long ParametersGetLong(KestAnalyticsParameter[]? parameters, string key, long defaultValue) =>
        Find(parameters, key)?.valueLong ?? defaultValue;

    public static double ParametersGetDouble(KestAnalyticsParameter[]? parameters, string key, double defaultValue) =>
        Find(parameters, key)?.valueDouble ?? defaultValue;

    /// <summary>
    /// A missing dictionary and a missing key both give the default, but an empty text that is
    /// present is kept.
    /// </summary>
    public static string GetValue(Dictionary<string, string>? values, string key, string defaultValue) =>
        values?.GetValueOrDefault(key) ?? defaultValue;

    public static string ParametersToString(KestAnalyticsParameter[] parameters) => string.Join(", ", parameters.AsEnumerable());

    public static string DictionaryToString(Dictionary<string, string> values) =>
        string.Join(", ", values.Select(entry => $"{entry.Key}={entry.Value}"));

    protected void Log(string line) => EngineLog.Info($"[{logName}] {line}");

    /// <summary>
    /// The first parameter of that name wins, and names are compared with regard to case.
    /// </summary>
    private static KestAnalyticsParameter? Find(KestAnalyticsParameter[]? parameters, string key) =>
        parameters?.FirstOrDefault(parameter => parameter.name == key);
}
