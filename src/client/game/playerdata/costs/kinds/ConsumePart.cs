namespace Game;

/// <summary>One part that the player picks among those that meet a demand.</summary>
public class ConsumePart : ConsumeBase
{
    private const int anyStars = 999999;

    private ConsumeLock? consumeLock;

    /// <summary>The part that was paid, and the id under which it comes back.</summary>
    private (DataPart part, int id)? paid;

    public DataPart? picked { get; private set; }

    /// <summary>Finds the parts that can be picked; a copy has none.</summary>
    public PartFilter? partFilter { get; private set; }

    /// <summary>The kind that is asked for; the finer one counts if both are given.</summary>
    public PartRType randomType { get; private set; } = PartRType._Error;

    public PartSub subType { get; private set; }

    /// <summary>The stars that the part has at least.</summary>
    public int star { get; private set; } = -1;

    public override RewardClazz clazz => RewardClazz.Part;
    public override bool isPicked => picked is not null;
    public override bool hasPickable => partFilter?.Has() ?? false;

    public override string checkFailMsg => KestLocalization.FormatSceneType("Msg", "PartNoEnough", name);
    public override string nameText => desc;
    public override string longDesc => desc;

    public override string desc => QXUtils.TextColor(demandText + starText, qualityColor);

    public override string stateText =>
        isPicked ? nameText : $"{KestLocalization.Get(hasPickable ? "ConsumePickable" : "ConsumeNoSuitable")}\n{nameText}";

    private string demandText => name != "" ? PartText(name) : $"{KestLocalization.Get("Quality", $"i{quality}")} {kindText}";
    private string starText => star > 0 ? $" +{star}" : "";

    private string kindText =>
        asksForRandomType ? KestLocalization.Get("PartRType", $"{randomType}") : KestLocalization.Get("PartSub", $"{subType}");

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

    /// <summary>Picks a part, and reserves it against the other costs of the action. One that doesn't fit changes nothing.</summary>
    public override void Pick(object candidate)
    {
        if (candidate is not DataPart part || !CheckType(part))
        {
            KestLog.Warning("ConsumePart.Pick: pick with error type");
            return;
        }
        Unpick();
        consumeLock?.AddParts(part.id);
        Show(part);
    }

    public override void Unpick()
    {
        if (picked is not null) consumeLock?.RemovePart(picked.id);
        Reset();
    }

    /// <summary>Forgets the pick; its reservation stays.</summary>
    public override void Reset() => Show(null);

    public override bool AS_ApplyCost(Json req, string costType)
    {
        if (picked is null)
        {
            EngineLog.Error("ConsumePart.AS_ApplyCost: no pick");
            return false;
        }
        var id = picked.id;
        if (!QXWorldData.parts.AS_Cost(picked, req, costType)) return false;
        paid = (picked, id);
        picked = null;
        return true;
    }

    public override void ASRollback()
    {
        if (paid is var (part, id)) QXWorldData.parts.ASRollback_Cost(part, id);
        paid = null;
    }

    public override IConsume Copy()
    {
        var copy = new ConsumePart { star = star, randomType = randomType, subType = subType };
        copy.Set(name, amount, quality, null);
        copy.Reset();
        return copy;
    }

    private void Show(DataPart? pick)
    {
        picked = pick;
        if ((pick?.name ?? name) is { Length: > 0 } part) image = GoodsIcons.Part(part);
        else image = subType == PartSub._Error ? GoodsIcons.AnyPart(randomType) : GoodsIcons.Common($"PartSubType/{subType}");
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
