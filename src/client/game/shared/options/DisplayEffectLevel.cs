namespace Game;

/// <summary>How much the display shows of effects.</summary>
public enum DisplayEffectLevel
{
    High, Middle, Low, PowerSaving,
}
