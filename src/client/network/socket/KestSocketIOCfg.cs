namespace KestNetworkSocketIO;

/// <summary>Where a socket connects to and how patient it is; all times are seconds.</summary>
public sealed record KestSocketIOCfg
{
    public string url = "";
    public float reconnectDelay = 5;
    public float ackExpirationTime = 18;
    public float pingInterval = 25;
    public float pingTimeout = 60;

    /// <summary>0 or less keeps the connection however long the game is hidden.</summary>
    public float inBackgroundDisconnectTime = 180;

    public void Load(string key, KestINIFile ini)
    {
        url = ini.Get($"{key}.URL");
        reconnectDelay = ini.GetFloat($"{key}.ReconnectDelay", 10);
        ackExpirationTime = ini.GetFloat($"{key}.AckExpirationTime", 15);
        pingInterval = ini.GetFloat($"{key}.PingInterval", 5);
        pingTimeout = ini.GetFloat($"{key}.PingTimeout", 15);
        // This one key has no dot.
        inBackgroundDisconnectTime = ini.GetFloat($"{key}SocketIOInBackgroundDisconnectTime", 180);
    }

    public void Load(string key, string filePathInRes)
    {
        var ini = new KestINIFile();
        ini.LoadResource(filePathInRes);
        Load(key, ini);
    }

    public override string ToString() => string.Create(Numbers.culture,
        $"reconnectDelay={reconnectDelay},ackExpirationTime={ackExpirationTime},pingInterval={pingInterval},"
        + $"pingTimeout={pingTimeout},inBackgroundDisconnectTime={inBackgroundDisconnectTime}");
}
