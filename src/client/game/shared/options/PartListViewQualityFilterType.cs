namespace Game;

/// <summary>Which qualities the lists of parts show.</summary>
public enum PartListViewQualityFilterType
{
    Common0, Superior1, Excellent2, Epic3, Legendary6, Set8, Unique9, Artifact7, Immortal10 = 10, ImmortalSet11, Special = 14, All,
}
