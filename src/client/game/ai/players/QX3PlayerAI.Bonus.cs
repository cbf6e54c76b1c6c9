namespace Game;

/// <content>The points that it gets for free from time to time, and the skill of its base.</content>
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

    /// <summary>Rolls the next bonus; on higher levels it is larger, but each roll can be the last.</summary>
    private void _SetNextCheatBuild()
    {
        _cheatDelay = 0;
        if (cheatLevel == 0) (_cheatTimer, _cheatBuildPoint) = (KestRandom.GaussianDistribution(30, 1), 8);
        else if (cheatLevel > 0 && Toss())
            (_cheatTimer, _cheatBuildPoint) = (KestRandom.GaussianDistribution(56 - cheatLevel, 1), 3 * cheatLevel + 12);
        else (_cheatTimer, _cheatBuildPoint) = (never, 0);
        _cheatCycle = _cheatTimer;
    }

    private void _Update_Cheat()
    {
        if (_cheatTimer >= 0) return;
        if (HeldLanes() >= 2 && PutOffOrHalve()) return;
        if (advantage > ahead && PutOffOrHalve()) return;
        _cheatDelay = 0;
        if (building.point + _cheatBuildPoint <= building.maxPoint && KestRandom.Range(0, 100) <= 32)
        {
            building.AddPoint(_cheatBuildPoint);
            _SetNextRushBuild(-_cheatBuildPoint);
            _SetNextCheatBuild();
        }
        SendBonus(_cheatBuildPoint, analysis.leastAdv);
        _SetNextCheatBuild();
    }

    /// <summary>Who does well gets his bonus half a cycle later, then only half of it.</summary>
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
        var surplus = 0;
        for (var lane = 0; lane < QXConst.battleQXMoveChannelCount; lane++)
        {
            if (analysis.myData[lane].point < leastForce) return false;
            surplus -= analysis.Surplus(lane);
        }
        return surplus < 10 && (analysis.adv[analysis.leastAdv] <= 0 || analysis.Surplus(analysis.leastAdv) > 0);
    }
}
