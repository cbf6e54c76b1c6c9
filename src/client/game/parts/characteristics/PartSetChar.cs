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

    public void Add(string partName, int star)
    {
        set[partName] = Math.Max(star, set.GetValueOrDefault(partName, star));
        totalStar = set.Values.Sum();
    }

    /// <summary>The bonuses for the parts of the set.</summary>
    public void LoadSelf(Part part, CharacteristicsList charList) => Load(part, charList, CharScope.Self);

    /// <summary>The bonuses for all parts of the unit.</summary>
    public void LoadGlobal(Part part, CharacteristicsList charList) => Load(part, charList, CharScope.Global);

    private void Load(Part part, CharacteristicsList charList, CharScope scope)
    {
        foreach (var bonus in infoPartSet.charList)
            if (bonus.scope == scope && set.Count >= bonus.count && CharAppliable.ApplyCheck(part, bonus.name, bonus.target))
                charList.Add(CharOf(bonus));
    }

    private Characteristic CharOf(PartSetCountChar bonus) =>
        new(this, bonus.name, bonus.valueBase, bonus.valueLevelUp, 0, 1, bonus.scope, key, quality, bonus.target, false);

    /// <summary>Lists all bonuses of the set, also those that aren't reached.</summary>
    public void ToInfoText(Part part, PartInfoCollector infoText)
    {
        var block = new CharInfoBlock
        {
            key = key,
            quality = quality,
            providerQuality = quality,
            partSetCountInstall = set.Count,
            partSetCountTotal = infoPartSet.totalCount,
            partSetTotalStar = totalStar,
        };
        foreach (var bonus in infoPartSet.charList)
        {
            block.chars.Add(CharOf(bonus));
            block.partSetCharCount.Add(bonus.count);
            var state = CharAppliable.ApplyCheck(part, bonus.name, bonus.target) ? CharInfoBlock.inForce : CharInfoBlock.notBorne;
            block.partSetCharState.Add(set.Count < bonus.count ? CharInfoBlock.tooFewParts : state);
        }
        infoText.charList.Add(block);
    }

    private string key => "PartSet." + infoPartSet.name;

    public int GetLevel() => totalStar + 1;
    public int GetStar() => 0;
    public int GetPotential() => 0;
    public string GetCharProviderName() => GetNameText(infoPartSet.name);
    public int GetQuality() => 0;

    internal static string GetNameText(string setName) =>
        KestLocalization.FormatType("CharRemark", "PartSet", KestLocalization.GetCore("PartSet", setName));
}
