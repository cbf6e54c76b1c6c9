namespace Game;

/// <summary>Which units of a build list can take which role; each has a main one and a second one.</summary>
internal sealed class UnitRoles
{
    private readonly List<int>[] main = MakeLists();
    private readonly List<int>[] second = MakeLists();

    /// <summary>The units that have the role either way, once each.</summary>
    private readonly List<int>[] both = MakeLists();

    private readonly List<int> all = [];

    private static List<int>[] MakeLists() => [.. Enumerable.Range(0, QXUnitConfigDefine.PositionCount).Select(_ => new List<int>())];

    internal void Add(int index, string unitName)
    {
        var config = QXUnitConfigDefine.Get(unitName) ?? new QXUnitConfig();
        all.Add(index);
        main[(int)config.position].Add(index);
        second[(int)config.position2].Add(index);
        both[(int)config.position].Add(index);
        if (config.position2 != config.position) both[(int)config.position2].Add(index);
    }

    internal bool isEmpty => all.Count == 0;
    internal bool Has(QXUnitPosition role) => both[(int)role].Count > 0;
    internal bool HasMain(QXUnitPosition role) => main[(int)role].Count > 0;

    /// <summary>A unit whose main role it is, else one with it as second role; -1 when there is none.</summary>
    internal int Get(QXUnitPosition role) => main[(int)role].Count > 0 ? Pick(main[(int)role]) : Pick(second[(int)role]);

    internal int GetFromAll(QXUnitPosition role) => Pick(both[(int)role]);
    internal int GetAny() => Pick(all);

    private static int Pick(List<int> from) => from.Count > 0 ? KestRandom.OneInArray(from) : -1;
}
