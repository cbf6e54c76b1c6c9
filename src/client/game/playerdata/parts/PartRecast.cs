namespace Game;

/// <summary>Gives an immortal part new affixes, and may raise its quality for a second part and a kit. Scripts bring the odds.</summary>
public class PartRecast(DataPart partQ10, bool isUp)
{
    public DataPart partQ10 = partQ10;

    /// <summary>The part that a raise uses up.</summary>
    public DataPart? partQ6;

    public bool isUp = isUp;

    static PartRecast() => Engine.OnReset(() => onReloadPartView = null);

    /// <summary>The armory and the unit editor listen while they are the current page, and show the part as it has become.</summary>
    public static event Action? onReloadPartView;

    /// <summary>Shows the part as it has become; null before, and when the raise couldn't be paid.</summary>
    public IReward? result { get; private set; }

    /// <summary>A part whose affixes are all of one category gets those of the other one, unless it is raised.</summary>
    public int targetCate => isUp ? PartRandom.anyAffixes : Categories() switch
    {
        [InfoAffix.Category.Pre] => PartRandom.onlySuffixes,
        [InfoAffix.Category.Post] => PartRandom.onlyPrefixes,
        _ => PartRandom.anyAffixes,
    };

    /// <summary>Rolls affixes for it, and changes nothing; see <see cref="PartRandom.CreateImmortal"/>.</summary>
    public List<InfoAffix> GenerateRandomAffix(float[] prob, int[] maxCount, int count) =>
        PartRandom.CreateImmortal(partQ10.name, count, prob, maxCount, targetCate).ConvertAll(id => InfoAffix.Get(id)!);

    public void Recast(InfoAffix[] affixes)
    {
        result = null;
        var costs = isUp ? CostsOfRaise() : [];
        // The part changes before the costs are taken, so they have to be sure by now.
        if (!costs.CheckBalanceOrPicked(out var lack))
        {
            KestLog.Error($"PartRecast.Recast: {lack}");
            return;
        }
        var record = new Json();
        partQ10.AS_Recast(record, affixes, isUp);
        DataAPI.ForgeImmortality_Q10Recast(record, isUp, [], costs);
        if (partQ10.isInstalled) TellShip();
        result = new RewardPart().Init_Data(new InfoPartData(partQ10)).CreateData();
    }

    private void TellShip()
    {
        QXWorldData.customUnits.CheckScoreDirtyWhenPartChange([partQ10]);
        if (QXWorldData.player.sourceList?.GetPart(partQ10) is not { } part) return;
        part.TakeRecast();
        part.unit!.Recalc();
    }

    public void ReLoadPartView() => onReloadPartView?.Invoke();

    private InfoAffix.Category[] Categories() =>
        [.. partQ10.affixIds.Select(InfoAffix.Get).OfType<InfoAffix>().Select(affix => affix.cate).Distinct()];

    private ConsumeList CostsOfRaise()
    {
        var demand = new InfoConsume { clazz = RewardClazz.Part, name = partQ6?.name ?? "", quality = partQ6?.quality ?? 0 };
        var part = new ConsumePart().Init(demand, null, null);
        if (partQ6 is { isInList: true } && partQ6 != partQ10) part.Pick(partQ6);
        return [part, new ConsumePlayerItem(PlayerItemName.Q10PartCreater, 1)];
    }
}
