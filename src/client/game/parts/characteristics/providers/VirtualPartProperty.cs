namespace Game;

/// <summary>Stands in for the part of a skill that has none, as those of bases and mission events.</summary>
public sealed class VirtualPartProperty : IPartProperty, ICharProvider
{
    public VirtualPartProperty(int level, int star)
    {
        this.level = level;
        this.star = star;
        charList = new CharacteristicsList(this);
    }

    public int star { get; set; }
    public int level { get; set; }
    public int quality { get; set; }
    public Part? part => null;
    public CharacteristicsList charList { get; set; }

    public int GetLevel() => level;
    public int GetStar() => star;
    public int GetPotential() => 0;
    public string GetCharProviderName() => "";
    public int GetQuality() => 0;

    /// <summary>Takes over what the player's pilots give to the units of this name.</summary>
    public void ApplyGlobalChar(PlayerData player, string name)
    {
        foreach (var characteristic in player.globalChars.FindUnitNameChars(name)) charList.ApplyFromOther(characteristic);
    }
}
