namespace Game;

/// <summary>Values that the entry server sets for the scripts of all clients.</summary>
public static class GlobalVariable
{
    static GlobalVariable() => Engine.OnReset(() => data = null);

    /// <summary>Null until a server has sent some.</summary>
    public static Json? data { get; set; }

    /// <summary>Takes over the object "variable", if there is one.</summary>
    public static void Load(Json? clientConfig) => data = clientConfig?["variable"]?.Clone() ?? data;

    /// <summary>The values as JSON; an object without fields while there are none.</summary>
    public static string JsonStr() => (data ?? []).ToString();
}
