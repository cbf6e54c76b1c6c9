namespace Game;

/// <summary>What the entry server sets for all clients.</summary>
public static class GlobalSystem
{
    static GlobalSystem()
    {
        SetDefaults();
        Engine.OnReset(SetDefaults);
    }

    /// <summary>Whether to look at the end of each reply with the player's data for the server's last mark.</summary>
    public static bool dataPullSentinelCheck { get; set; }

    public static int dataPushMaxCount { get; set; }

    /// <summary>From which mission on things can be bought.</summary>
    public static int iapOpenMission { get; set; }

    /// <summary>Whether scripts may run as bytecode.</summary>
    public static bool luaEnableBitCode { get; set; }

    /// <summary>All that the server has set, for scripts.</summary>
    public static Json? raw { get; set; }

    /// <summary>Takes over what the object "system" sets; the rest stays as it is.</summary>
    public static void Load(Json? clientConfig)
    {
        if (clientConfig?["system"] is not { } system) return;
        dataPullSentinelCheck = KestJSONObjectReader.ReadBool(system, nameof(dataPullSentinelCheck), dataPullSentinelCheck);
        dataPushMaxCount = KestJSONObjectReader.ReadInt(system, nameof(dataPushMaxCount), dataPushMaxCount);
        iapOpenMission = KestJSONObjectReader.ReadInt(system, nameof(iapOpenMission), iapOpenMission);
        luaEnableBitCode = KestJSONObjectReader.ReadBool(system, nameof(luaEnableBitCode), luaEnableBitCode);
        raw = system.Clone();
    }

    private static void SetDefaults()
    {
        dataPullSentinelCheck = false;
        dataPushMaxCount = 60;
        iapOpenMission = 0;
        luaEnableBitCode = true;
        raw = null;
    }
}
