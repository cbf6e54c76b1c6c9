namespace Game;

/// <summary>The server's clock, by which all rules with dates go; without a server it is the device's.</summary>
public static class KestNetworkTime
{
    static KestNetworkTime() => Engine.OnReset(() => onHeart = null);

    /// <summary>Hears the answer to each heartbeat.</summary>
    public static Action<Json>? onHeart { get; set; }

    public static bool isStateOK => true;
    public static DateTime time => DateTime.Now;

    /// <summary>The second of the local day at which the server's day begins.</summary>
    public static double serverZoneDiffCircleRefresh => 0;
}
