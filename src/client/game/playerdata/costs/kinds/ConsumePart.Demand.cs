namespace Game;

/// <content>Which parts will do: those of a name, or else of a kind, and always of one quality and with enough stars.</content>
public partial class ConsumePart
{
    private const int anyStars = 999999;

    /// <summary>The kind that is asked for; the finer one counts if both are given.</summary>
    public PartRType randomType { get; private set; } = PartRType._Error;

    public PartSub subType { get; private set; }

    /// <summary>The stars that the part has at least.</summary>
    public int star { get; private set; } = -1;

    private bool asksForRandomType => subType == PartSub._Error && randomType != PartRType._Error;

    /// <param name="bindPart">The part that the cost is paid for; the entry may ask for one like it.</param>
    /// <param name="consumeLock">Shared by the costs of one action.</param>
    public ConsumePart Init(InfoConsume info, DataPart? bindPart, ConsumeLock? consumeLock)
    {
        this.consumeLock = consumeLock;
        Set(info.name, 1, info.quality, null);
        (randomType, subType) = (info.partRType, info.partSub);
        star = info.partStar;
        if (bindPart is not null) Bind(info, bindPart);
        star = Math.Max(star, 0);
        if (quality < 0) quality = PartDefine.GetDefaultQuality(name);
        partFilter = MakeFilter();
        Reset();
        return this;
    }

    /// <summary>Whether name, kind and quality fit; stars, locks and whether it is built in are the filter's matter.</summary>
    public bool CheckType(DataPart part)
    {
        if (part.quality != quality) return false;
        if (name != "") return part.name == name;
        if (asksForRandomType) return PartRTypeHelper.SubToRandomType(part.sub) == randomType;
        return subType == PartSub._Error || part.sub == subType;
    }

    private void Bind(InfoConsume info, DataPart part)
    {
        if (randomType == PartRType.__Bind__) randomType = PartRTypeHelper.SubToRandomType(part.sub);
        if (subType == PartSub.__Bind__) subType = part.sub;
        name = Meant(info.name, part, out var meantQuality, out var meantStar);
        if (quality < 0) quality = meantQuality >= 0 ? meantQuality : part.quality;
        if (info.hasStarRelative) star = part.star + info.partStarRelative;
        else if (!info.hasStar) star = meantStar;
    }

    /// <summary>
    /// The part that a name of a table means for the part that is paid for; quality and stars are -1 where it tells none.
    /// </summary>
    private static string Meant(string name, DataPart part, out int quality, out int star)
    {
        quality = star = -1;
        if (GoodsRules.After("__StarUp#", name) is not { } table) return InfoPartStarUpCost.TargetOf(name, part.name, ref quality);
        InfoPartStarUpCost.Get(table, part.name, part.star, out var target, out quality, out star);
        return target;
    }

    private PartFilter MakeFilter()
    {
        var filter = new PartFilter().SetOnlyNoInstall(true).SetUserFlagLock(false, false).SetLock(consumeLock);
        filter.SetQuality(quality).SetStar(star, anyStars);
        if (name != "") return filter.SetName(name);
        return asksForRandomType ? filter.SetPartRType(randomType) : filter.SetPartSub(subType);
    }
}
