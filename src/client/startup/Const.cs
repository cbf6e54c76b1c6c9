namespace Game;

/// <summary>The game's constants.</summary>
public static partial class Const
{
    public const int CAST_HIT_CACHE_COUNT = 256;

    /// <summary>The name of an effect that shows nothing.</summary>
    public const string NONE_EFFECT = "NONE";

    /// <summary>Where objects wait that aren't in use.</summary>
    public static readonly Vector3 FAR_AWAY = new(99999, 99999);
}
