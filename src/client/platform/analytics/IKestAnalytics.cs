namespace Game;

/// <summary>The bridge to one service that counts what players do.</summary>
public interface IKestAnalytics : IKestBridge
{
    /// <summary>The index is the bridge's place among those of the channel.</summary>
    void Init(KestChlCfg cfg, int index);

    void Event(KestAnalyticsServerInterface interfaceType, int valueInt, string valueStr, float valueFloat);
    void Event(string name, KestAnalyticsParameter[] parameters);
    void Event(string name);
    void Event(string name, string parameterName, long parameterValue);
    void Event(string name, string parameterName, string parameterValue);
    void Event(string name, string parameterName, double parameterValue);
    void SetNewInstall();

    /// <summary>Each bridge gives the four texts a meaning of its own.</summary>
    void Call(string p1, string p2, string p3, string p4);
}
