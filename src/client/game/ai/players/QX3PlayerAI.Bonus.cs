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
