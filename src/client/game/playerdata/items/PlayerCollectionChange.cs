/*
 * Tells DataPlayerCollectionList which collectable to change and by how much.
 */
namespace Game;

/// <summary>An amount of one collectable.</summary>
public record struct PlayerCollectionChange(string name, int amount)
{
    public static PlayerCollectionChange None => new("", 0);

    /// <summary>
    /// Holds for a default value too, whose name is null.
    /// </summary>
    public readonly bool isNone => amount < 1 || string.IsNullOrEmpty(name);
}
