namespace Game;

/// <summary>The rarity classes of generic units.</summary>
public enum UnitRarity
{
    Normal, Radiant, Elite, _All,
}
