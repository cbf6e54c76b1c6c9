namespace Game;

/// <summary>One part set on a unit: how many of its parts are there, and the bonuses that this gives.</summary>
public sealed class PartSetChar : ICharProvider
{
    public readonly InfoPartSet infoPartSet;
    public readonly int quality;

    /// <summary>The parts of the set by name, each with its highest star.</summary>
    public readonly Dictionary<string, int> set = [];

    public int totalStar;

    public PartSetChar(InfoPartSet infoPartSet, int quality, string? partName, int star)
    {
        this.infoPartSet = infoPartSet;
        this.quality = quality;
        if (partName is not null) set.Add(partName, star);
    }

    public void Add(string partName, int star) => throw new NotImplementedException();
    public void LoadSelf(Part part, CharacteristicsList charList) => throw new NotImplementedException();
    public void LoadGlobal(Part part, CharacteristicsList charList) => throw new NotImplementedException();
    public void ToInfoText(Part part, PartInfoCollector infoText) => throw new NotImplementedException();

    public int GetLevel() => totalStar + 1;
    public int GetStar() => 0;
    public int GetPotential() => 0;
    public string GetCharProviderName() => throw new NotImplementedException();
    public int GetQuality() => 0;
}
