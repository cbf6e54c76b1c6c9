namespace Game;

/// <summary>Darts from one drawn point to the next, keeps some way short of its target and fires at it.</summary>
public sealed class QXUnitAI_MiniFighter : QXUnitAI_Summoned
{
    /// <summary>The lengths of a dart towards a target that is far away, or without one.</summary>
    private const float shortest = 300, longest = 600;

    /// <summary>The fighter hovers between these distances from its target.</summary>
    private const float nearest = 400, farthest = 600;

    /// <summary>Off the lanes a dart ends between these distances from the straight way.</summary>
    private const int leastAside = 100, mostAside = 300;

    /// <summary>A point that it would reach in so many frames counts as reached.</summary>
    private const float framesAhead = 5;

    private Vector2 _point, _dir;

    public override bool CmdUpdate_FreeAttack(Cmd cmd, bool firstIn) => CmdUpdate_QXMove(cmd, firstIn);

    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        CmdUpdate_Stop(cmd, firstIn);
        var fires = m_AttackTargetUnit != null && MathF.Abs(unit.position.y - m_AttackTargetUnit.position.y) < attackDistance;
        unit.AimTarget(fires ? m_AttackTargetUnit : null);
        unit.FireIf(fires);
        return true;
    }

    public override bool CmdUpdate_Stop(Cmd cmd, bool firstIn)
    {
        var speed = unit.engine.moveSpeedBuffed;
        var reach = Time.smoothStep * framesAhead * speed;
        if (firstIn || KestDir2D.DistanceLessThan(sceneObject.position, _point, reach)) CalcPoint();
        PlaceOnField((Vector2)sceneObject.position + _dir * (speed * Time.step));
        return true;
    }

    /// <summary>Chooses the next point and turns to it.</summary>
    public void CalcPoint()
    {
        _point = QXBattle.isBattleQX ? PointOnLane() : PointInTheOpen();
        _dir = (_point - (Vector2)sceneObject.position).normalized;
        sceneObject.up = _dir;
    }

    private Vector2 PointOnLane()
    {
        const float halfWidth = QXConst.battleQXmoveChannelHalfWidth;
        var gap = SearchLane() is { } target ? (target.position.y - unit.position.y) * forward : float.PositiveInfinity;
        var x = QXConst.battleQXmoveChannelPosX[channel] + EngineRandom.Range(-halfWidth, halfWidth);
        return new Vector2(x, unit.position.y + forward * DrawLength(gap));
    }

    private Vector2 PointInTheOpen()
    {
        m_AttackTargetUnit = DetectTarget(m_AttackTargetUnit, QXConst.battleAllSearchDis);
        Vector2 way = m_AttackTargetUnit != null ? m_AttackTargetUnit.position - unit.position : unit.up;
        var gap = m_AttackTargetUnit != null ? way.length : float.PositiveInfinity;
        var side = EngineRandom.Range(0, 2) == 1 ? 1 : -1;
        var ahead = way.normalized;
        var length = DrawLength(gap);
        var aside = side * EngineRandom.Range(leastAside, mostAside);
        return (Vector2)unit.position + ahead * length + new Vector2(ahead.y, -ahead.x) * aside;
    }

    private static float DrawLength(float gap) =>
        gap < farthest ? gap - EngineRandom.Range(nearest, farthest) : EngineRandom.Range(shortest, longest);
}
