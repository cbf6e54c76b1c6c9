namespace Game;

/// <content>What it builds; each returns how many units it has ordered, paid or not.</content>
public sealed partial class QX3PlayerAI
{
    private bool _HasUnit(QXUnitPosition position, bool onlyMainPosition) =>
        onlyMainPosition ? roles.HasMain(position) : roles.Has(position);

    /// <summary>As many of one kind as it can pay.</summary>
    private int _BuildUnitMax(QXUnitPosition position, int channel)
    {
        var unit = UnitFor(position);
        return unit < 0 ? 0 : Build(unit, channel, building.MaxBuildCount(unit));
    }

    private int _BuildUnit(QXUnitPosition position, int channel, int countMin, int countMax) =>
        Build(UnitFor(position), channel, countMax == -1 ? countMin : KestRandom.Range(countMin, countMax + 1));

    /// <summary>What a budget pays, or with a second one any number between the two.</summary>
    private int _BuildUnitPoints(QXUnitPosition position, int channel, int point, int pointMax)
    {
        var unit = UnitFor(position);
        var count = CountFor(point, unit);
        return Build(unit, channel, pointMax < 0 ? count : KestRandom.Range(count, CountFor(pointMax, unit) + 1));
    }

    private int _RandomBuildUnitMax(int point, int channel)
    {
        var unit = roles.GetAny();
        return Build(unit, channel, CountFor(point, unit));
    }

    /// <summary>A group of mixed roles.</summary>
    private int _BuildGroup(int point, int chl)
    {
        var built = SendSupport(point, chl, out var spent);
        point -= spent;
        var main = roles.GetFromAll(QXUnitPosition.Main);
        var tank = roles.GetFromAll(QXUnitPosition.Tank);
        var carry = roles.GetFromAll(QXUnitPosition.Carry);
        var kinds = (main < 0 ? 0 : 1) + (tank < 0 ? 0 : 1) + (carry < 0 ? 0 : 1);
        if (kinds == 0) return _RandomBuildUnitMax(point, chl);
        // Now and then one of three roles is left out, so that groups differ.
        var missing = kinds == 3 && KestRandom.ChooseInTwoWithPercent(40) ? KestRandom.Range(0, 3) : -1;
        var share = point / kinds + 1;
        if (missing != 0) built += SendShare(main, chl, share);
        if (missing != 1) built += SendShare(carry, chl, share);
        if (missing != 2) built += SendShare(tank, chl, share);
        return built;
    }

    /// <summary>Up to half of the budget goes into helpers.</summary>
    private int SendSupport(int point, int chl, out int spent)
    {
        spent = 0;
        var unit = roles.GetFromAll(QXUnitPosition.Support);
        if (unit < 0 || building.unitBuildPoint[unit] > point / 2) return 0;
        var cost = Math.Max(building.unitBuildPoint[unit], 1);
        var least = point switch
        {
            >= 13 => 2,
            > 5 => 1,
            _ => 0,
        };
        var built = Build(unit, chl, KestRandom.Range(least, point / 2 / cost + 1));
        spent = built * cost;
        return built;
    }

    private int SendShare(int unit, int chl, int share) =>
        unit < 0 ? 0 : Build(unit, chl, share / Math.Max(building.unitBuildPoint[unit], 1));

    /// <summary>Any unit when none has the role.</summary>
    private int UnitFor(QXUnitPosition position) => roles.Get(position) is >= 0 and var unit ? unit : roles.GetAny();

    private int CountFor(int point, int unit) => unit >= 0 && building.unitBuildPoint[unit] is > 0 and var cost ? point / cost : 0;
    private int Build(int unit, int channel, int count) => building.CreateUnit(unit, channel, count, 0);
}
