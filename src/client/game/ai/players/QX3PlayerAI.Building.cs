namespace Game;

/// <content>
/// What it builds, with its own points and with the bonus that it gets from time to time, and when it casts. What builds returns how many
/// units it has ordered, paid or not.
/// </content>
public sealed partial class QX3PlayerAI
{
    private const float never = 99999;

    /// <summary>Seconds of battle before the base's skill may come.</summary>
    private const float skillTime = 20;

    /// <summary>Seconds between two helps for lanes in danger while it is poor.</summary>
    private const float helpInterval = 45;

    private float _cheatTimer;
    private float _cheatCycle = 90;
    private int _cheatBuildPoint;

    /// <summary>How often the bonus that is due has been put off.</summary>
    private int _cheatDelay;

    private float _cheatAtRiskTimer = 30;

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

    /// <summary>Rolls the next bonus; on higher levels it is larger, but each roll can be the last.</summary>
    private void _SetNextCheatBuild()
    {
        _cheatDelay = 0;
        (_cheatTimer, _cheatBuildPoint) = DrawBonus();
        _cheatCycle = _cheatTimer;
    }

    private (float seconds, int points) DrawBonus()
    {
        if (cheatLevel == 0) return (KestRandom.GaussianDistribution(30, 1), 8);
        if (cheatLevel > 0 && Toss()) return (KestRandom.GaussianDistribution(56 - cheatLevel, 1), 3 * cheatLevel + 12);
        return (never, 0);
    }

    private void _Update_Cheat()
    {
        if (_cheatTimer >= 0) return;
        if (HeldLanes() >= 2 && PutOffOrHalve()) return;
        if (advantage > ahead && PutOffOrHalve()) return;
        _cheatDelay = 0;
        var hasRoom = building.point + _cheatBuildPoint <= building.maxPoint;
        if (hasRoom && KestRandom.ChooseInTwoWithPercent(33))
        {
            building.AddPoint(_cheatBuildPoint);
            _SetNextRushBuild(-_cheatBuildPoint);
            _SetNextCheatBuild();
        }
        SendBonus(_cheatBuildPoint, analysis.leastAdv);
        _SetNextCheatBuild();
    }

    /// <summary>While it does well its bonus is put off by half a cycle, and the next time halved. True when it was put off.</summary>
    private bool PutOffOrHalve()
    {
        if (_cheatDelay > 0)
        {
            _cheatBuildPoint /= 2;
            return false;
        }
        _cheatDelay++;
        _cheatTimer = _cheatCycle * 0.5f;
        return true;
    }

    private static int HeldLanes()
    {
        var held = 0;
        for (var lane = 0; lane < QXConst.battleQXMoveChannelCount; lane++)
            if (IsMine(lane)) held++;
        return held;
    }

    private void SendBonus(int point, int lane)
    {
        var isSplit = point >= 21 && Toss();
        building.point += point;
        _BuildGroup(isSplit ? point / 2 : point, lane);
        if (isSplit) _BuildGroup(point - point / 2, NextLane(lane));
    }

    private void DefendPoorly()
    {
        if (_cheatAtRiskTimer > 0 || cheatLevel < 0) return;
        foreach (var lane in analysis.riskChl)
        {
            var surplus = analysis.Surplus(lane);
            var bonus = 0.1f * cheatLevel;
            _BuildGroup(KestRandom.Range(RoundUp(bonus + 0.8f * surplus), RoundUp(bonus + 1.2f * surplus)), lane);
        }
        _cheatAtRiskTimer = KestRandom.GaussianDistribution(helpInterval, 1);
    }

    private static int RoundUp(float value) => Numbers.Truncate(MathF.Ceiling(value));

    /// <summary>Casts where the enemy is strongest, while the battle is open and it has ships on all lanes.</summary>
    private void _Update_UseSkill()
    {
        if (skill is null || QXBattle.gameTimer < skillTime || !IsSkillWorthIt(KestRandom.Range(10, 20))) return;
        if (skill.GetSkillState() != SkillState.Ready || building.skillPoint <= skill.skillPoint || analysis.mostEnemyPoint < 0) return;
        skill.castChannel = analysis.mostEnemyPoint;
        if (skill.Cast()) building.skillPoint -= skill.skillPoint;
    }

    private bool IsSkillWorthIt(int leastForce)
    {
        if (advantage > ahead) return false;
        var lead = 0;
        for (var lane = 0; lane < QXConst.battleQXMoveChannelCount; lane++)
        {
            if (analysis.myData[lane].point < leastForce) return false;
            lead -= analysis.Surplus(lane);
        }
        var needsHelp = analysis.adv[analysis.leastAdv] <= 0 || analysis.Surplus(analysis.leastAdv) > 0;
        return lead < 10 && needsHelp;
    }
}
