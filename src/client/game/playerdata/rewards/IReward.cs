namespace Game;

/// <summary>Something that the player is given.</summary>
public interface IReward
{
    /// <summary>Its amount and name in the player's language.</summary>
    string desc { get; }

    Color qualityColor { get; }
}
