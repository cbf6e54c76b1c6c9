namespace Game;

/// <summary>The server's clock, by which all rules with dates go; without a server it is the device's.</summary>
public static class KestNetworkTime
{
    static KestNetworkTime() => Engine.OnReset(() => (onHeart, disableVersionCheck) = (null, false));

    /// <summary>Hears the answer to each heartbeat.</summary>
    public static Action<Json>? onHeart { get; set; }

    public static bool isStateOK => true;
    public static DateTime time => DateTime.Now;

    /// <summary>The second of the local day at which the server's day begins.</summary>
    public static double serverZoneDiffCircleRefresh => 0;

    /// <summary>The server isn't to refuse an outdated client now.</summary>
    public static bool disableVersionCheck { get; set; }
}
