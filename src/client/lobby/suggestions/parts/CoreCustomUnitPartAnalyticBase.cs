namespace Game;

/// <summary>Looks through the warehouse for parts that would fill or improve the slots of one custom unit.</summary>
public class CoreCustomUnitPartAnalyticBase
{
    /// <summary>The order in which findings are told.</summary>
    public static readonly IReadOnlyList<PartSub> resultTypeList =
    [
        PartSub.WeaponHeavy, PartSub.WeaponLight, PartSub.ShieldGen, PartSub.ArmorLeft, PartSub.ArmorRight, PartSub.ArmorBack,
        PartSub.ModuleSkill, PartSub.ModuleNormal,
    ];

    public readonly CustomUnit unit;

    private readonly ILookup<PartSub, CoreCustomUnitPartAnalyticSlotInfo> slotPartInfos;

    /// <summary>The ids of the parts that have been suggested, to this unit or to others.</summary>
    private readonly HashSet<int> _usedParts;

    public CoreCustomUnitPartAnalyticBase(CustomUnit unit, HashSet<int> usedParts)
    {
        this.unit = unit;
        _usedParts = usedParts;
        var hull = unit.rootPart!;
        // A part in a slot that is still locked would be gone when the unit is next built.
        slotPartInfos = hull.sceneObject.GetAllInChildren<Slot>()
            .Where(slot => slot.IsUnlock(hull.star, hull.levelBase))
            .ToLookup(slot => slot.slotEnable, slot => new CoreCustomUnitPartAnalyticSlotInfo(unit, slot));
    }

    public int customUnitId => unit.customUnitId;

    public void _Reset()
    {
        foreach (var info in slotPartInfos.SelectMany(ofKind => ofKind)) info.Reset();
    }

    /// <summary>Appends the slots that got a suggestion. A suggestion that a better one displaces keeps its part and its power.</summary>
    public bool Analyze(List<CoreCustomUnitPartAnalyticSlotInfo> suggestResult, bool useNewPartOnly)
    {
        _Reset();
        var promisedPower = 0;
        foreach (var part in QXWorldData.parts.all.Values)
        {
            if (part.isInstalled || (useNewPartOnly && !part.isNew) || part.isLock || _usedParts.Contains(part.id)) continue;
            if (!Part.InstallCheck(part, unit, promisedPower, QXWorldData.playerBase.level, star: 0) || !Offer(part)) continue;
            _usedParts.Add(part.id);
            promisedPower += part.powerCost;
        }
        var before = suggestResult.Count;
        suggestResult.AddRange(resultTypeList.SelectMany(kind => slotPartInfos[kind]).Where(info => info.hasSuggest));
        return suggestResult.Count > before;
    }

    private bool Offer(DataPart part) =>
        slotPartInfos[part.sub].Any(info => info.CheckSuggest_Empty(part))
        || slotPartInfos[part.sub].Any(info => info.CheckSuggest_Better(part));
}
