namespace Game;

/// <summary>What the display level leaves out of a battle.</summary>
public static class DisplayEffectDetailOption
{
    /// <summary>Up to which level the effects that belong to models are made.</summary>
    public static int childEffectCreateLevel { get; private set; } = 2;

    /// <summary>2 shows every hit, 1 some of them, 0 none.</summary>
    public static int hitEffectCreateLevel { get; private set; } = 2;

    public static bool shieldHitOnEffect { get; private set; } = true;
    public static bool shieldBrokenEffect { get; private set; } = true;
    public static bool flameEffect { get; private set; } = true;

    public static void Apply(DisplayEffectLevel level)
    {
        if (level > DisplayEffectLevel.PowerSaving) return;
        childEffectCreateLevel = hitEffectCreateLevel = Math.Max(2 - (int)level, 0);
        shieldHitOnEffect = flameEffect = level <= DisplayEffectLevel.Middle;
        shieldBrokenEffect = level == DisplayEffectLevel.High;
    }
}
