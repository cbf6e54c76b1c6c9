namespace Game;

/// <summary>The clock of this machine, which its user can set at will; rules go by <see cref="KestNetworkTime.time"/>.</summary>
public static class DeviceClock
{
    static DeviceClock() => Engine.OnReset(() => shift = default);

    public static DateTime now => DateTime.Now + shift;

    /// <summary>Lets tests turn the clock.</summary>
    internal static TimeSpan shift { get; set; }
}
