namespace Game;

/// <summary>Base of what steers assembled units: it only drives and turns them, as their weapons choose their own targets.</summary>
public abstract class SuperUnitAI : QXUnitAI
{
    /// <summary>Seconds between two looks at a target that is kept.</summary>
    private const float keepInterval = 0.15f;

    /// <summary>Up to here behind its start line it marches on, whatever it meets.</summary>
    private const float startArea = 100;

    private static readonly Func<Unit, bool> isNoMini = unit => unit.defenceType != DefenceType.Mini;

    /// <summary>In a free attack it may turn round and chase.</summary>
    public bool enableRotateBack;

    protected override bool isBoss => unit.playerId != 0;

    /// <summary>How far a target may go before it looks for another.</summary>
    protected virtual float keepDistance => attackDistance;

    protected bool isStarting => IsBackOf(0, startArea - QXBattle.battleStartPosY);

    /// <summary>
    /// The ship may turn round once it is at the middle of the field, the battle has lasted a while, or all enemies are behind it.
    /// </summary>
    protected virtual bool isFreeToTurn => IsFrontOfRelativeDistance(-100) || QXBattle.gameTimer > 45 || _IsAllEnemyBack();

    public override void Init(Unit enemyBase, int player, int chl, Unit? summoner)
    {
        enableRotateBack = false;
        base.Init(enemyBase, player, chl, summoner);
    }

    public override void UnitAttack(Unit target)
    {
        unit.targetLocked = null;
        Halt();
    }

    public override bool CmdUpdate_FreeAttack(Cmd cmd, bool firstIn)
    {
        enableRotateBack |= isFreeToTurn;
        m_AttackTargetUnit = _SuperDetectTarget(m_AttackTargetUnit, QXConst.battleAllSearchDis, keepDistance);
        if (m_AttackTargetUnit != null) Pursue(m_AttackTargetUnit);
        else UnitIdle();
        return true;
    }

    private void Pursue(Unit target)
    {
        var isNear = KestDir2D.DistanceLessThan(unit.position, target.position, attackDistance);
        if (!isNear) UnitMoveTo(enableRotateBack ? target.position : laneEnd);
        else if (enableRotateBack) Face(target);
        else UnitAttack(target);
    }

    /// <summary>Stops and turns to a target.</summary>
    protected void Face(Unit target)
    {
        UnitAttack(target);
        unit.FaceTo(KestMath.Z((target.position - unit.position).normalized, 1));
    }

    /// <summary>The nearest enemy on any lane, small craft left out.</summary>
    protected Unit? _SuperDetectTarget(Unit? curTarget, float searchRange, float keepRange)
    {
        if (curTarget != null && curTarget.isAlive)
        {
            if (_detectTimer > 0) return curTarget;
            if (IsInReach(curTarget, keepRange))
            {
                _detectTimer = keepInterval;
                return curTarget;
            }
        }
        return UnitManager.GetNearestUnit(unit, 1 - unit.playerId, searchRange, false, isNoMini);
    }

    private bool _IsAllEnemyBack()
    {
        for (var node = enemies?.First; node is not null; node = node.Next)
            if (IsOnField(node.Value) && !IsBehind(node.Value.unit.position.y)) return false;
        return true;
    }
}
