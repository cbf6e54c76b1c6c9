namespace Game;

/// <summary>What gives characteristics: their values follow its level, star and quality.</summary>
public interface ICharProvider
{
    int GetLevel();
    int GetStar();
    int GetPotential();

    /// <summary>The localized name of the source, for texts.</summary>
    string GetCharProviderName();

    int GetQuality();
}
