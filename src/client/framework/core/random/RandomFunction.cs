namespace Game;

/// <summary>The generators that random draws can come from.</summary>
public enum RandomFunction
{
    EngineRandom = 0,
    HostRandom = 1,
    MersenneTwister = 2,
}
