namespace Game;

/// <summary>Brings the options of display and sound into force.</summary>
public static partial class SystemOptionHelper
{
    public static DisplayEffectLevel displayEffectLevel { get; private set; }
    public static bool soundEnable { get; private set; } = true;
    public static bool musicEnable { get; private set; } = true;
}
