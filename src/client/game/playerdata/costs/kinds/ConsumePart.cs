namespace Game;

/// <summary>One part that the player picks among those that meet a demand.</summary>
public partial class ConsumePart : ConsumeBase
{
    private ConsumeLock? consumeLock;

    /// <summary>The part that was paid, and the id under which it comes back.</summary>
    private (DataPart part, int id)? paid;

    public DataPart? picked { get; private set; }

    /// <summary>Finds the parts that can be picked; a copy has none.</summary>
    public PartFilter? partFilter { get; private set; }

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
}
