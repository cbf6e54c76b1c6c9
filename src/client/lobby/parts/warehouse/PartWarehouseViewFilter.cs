namespace Game;

/// <summary>Finds the parts of a warehouse: those that its opener allows, narrowed by the type buttons and the filter bar.</summary>
public class PartWarehouseViewFilter
{
    /// <summary>An opener who asks for one of these has decided the kind of part himself.</summary>
    private const PartFilterType kindCriteria =
        PartFilterType.PartSub | PartFilterType.PartRType | PartFilterType.SlotLayer | PartFilterType.Name;

    public readonly PartFilter orignPartFilter;
    public readonly bool enableChangeType;

    public PartWarehouseViewFilter(PartFilter partFilter, PartRType partRType)
    {
        orignPartFilter = partFilter;
        enableChangeType = EnableChange(kindCriteria);
        ChangeType(partRType);
    }

    /// <summary>The error stands for all types.</summary>
    public PartRType partRType { get; private set; } = PartRType._Error;

    public void ChangeType(PartRType partRType)
    {
        if (enableChangeType) this.partRType = partRType;
    }

    public bool EnableChange(PartFilterType filterType) => (orignPartFilter.type & filterType) == 0;

    public List<DataPart> GetParts()
    {
        if (!enableChangeType) return orignPartFilter.Get();
        var parts = PartListViewSubFilterListPanel.Narrow(orignPartFilter.Copy().SetPartRType(partRType)).Get();
        // The bar may narrow the opener's qualities, but never offer others.
        if (!EnableChange(PartFilterType.Quality)) parts.RemoveAll(part => !orignPartFilter.quality.Contains(part.quality));
        return parts;
    }
}
