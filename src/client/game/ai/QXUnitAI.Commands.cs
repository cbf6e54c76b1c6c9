namespace Game;

/// <content>What the built-in commands do in each frame.</content>
public partial class QXUnitAI
{
    /// <summary>A unit that needs longer than this to drive in stops avoiding the others.</summary>
    private const float longestDriveIn = 5;

    /// <summary>Seconds in which a unit that flies into a fleet battle slows down to its usual speed.</summary>
    private const float flyInTime = 3;

    /// <summary>A unit whose weapon attacks doesn't change its mind.</summary>
    protected bool isBusy => isOtherUnit || (_weapon != null && _weapon.isInAttacking);

    private void RegCommands()
    {
        foreach (var code in (ReadOnlySpan<int>)[InvalidCmd, Stop, InitStop, CreateStop, WaitStart]) RegCmd(code, CmdUpdate_Stop);
        RegCmd(Hold, CmdUpdate_Hold);
        RegCmd(Move, CmdUpdate_Move);
        RegCmd(MoveForward, CmdUpdate_MoveForward);
        RegCmd(Enter, CmdUpdate_Enter);
        RegCmd(QXMove, CmdUpdate_QXMove);
        RegCmd(QXEnter, CmdUpdate_QXEnter);
        RegCmd(FreeAttack, CmdUpdate_FreeAttack);
        RegCmd(QXCruiseEnter, CmdUpdate_QXCruiseEnter);
    }

    public virtual bool CmdUpdate_Hold(Cmd cmd, bool firstIn)
    {
        if (isBusy) return true;
        if (SearchLane() is { } target) UnitAttack(target);
        else UnitIdle(cmd.targetPos);
        return true;
    }

    public virtual bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        if (isBusy) return true;
        if (SearchLane() is { } target) UnitAttack(target);
        else UnitMoveTo(laneEnd);
        return true;
    }

    public virtual bool CmdUpdate_FreeAttack(Cmd cmd, bool firstIn)
    {
        if (!isBusy) Hunt(DetectTarget(m_AttackTargetUnit, QXConst.battleAllSearchDis));
        return true;
    }

    public virtual bool CmdUpdate_Stop(Cmd cmd, bool firstIn)
    {
        UnitIdle();
        return true;
    }

    /// <summary>Drives in from the start line until it is wholly on the field.</summary>
    public virtual bool CmdUpdate_QXEnter(Cmd cmd, bool firstIn)
    {
        if (isOtherUnit) return false;
        if (firstIn)
        {
            isEntered = false;
            _inEnterTime = 0;
        }
        _inEnterTime += Time.step;
        var hull = unit.mainFrame!;
        var wayIn = unit.isVeryLarge ? 400 : 200;
        if (IsFrontOf(0, wayIn - unit.boundRadius - QXBattle.battleStartPosY))
        {
            if (!hull.IsBlockEnable()) hull.BlockEnable(true);
            return EndEntry();
        }
        DriveTo(laneEnd);
        if (_inEnterTime > longestDriveIn && hull.IsBlockEnable()) hull.BlockEnable(false);
        return true;
    }

    public virtual bool CmdUpdate_Enter(Cmd cmd, bool firstIn) => EndEntry();

    public virtual bool CmdUpdate_Move(Cmd cmd, bool firstIn)
    {
        DriveTo(cmd.targetPos);
        return true;
    }

    public virtual bool CmdUpdate_MoveForward(Cmd cmd, bool firstIn)
    {
        DriveTo(laneEnd);
        return true;
    }

    /// <summary>Comes in fast and slows down, so that it has gone about the distance in the command's y after three seconds.</summary>
    public virtual bool CmdUpdate_QXCruiseEnter(Cmd cmd, bool firstIn)
    {
        if (isOtherUnit) return false;
        var engine = unit.engine;
        var slowing = (cmd.targetPos.y - flyInTime * engine.moveSpeed) * 2 / (flyInTime * flyInTime);
        var firstSpeed = flyInTime * slowing + engine.moveSpeed;
        if (firstIn)
        {
            isEntered = false;
            _inEnterTime = 0;
        }
        _inEnterTime += Time.step;
        if (_inEnterTime > randomFactor * 0.5f + flyInTime)
        {
            engine.moveSpeedBuffAddSpecial = 0;
            return EndEntry();
        }
        var speed = Numbers.Truncate(firstSpeed - 1.1f * slowing * _inEnterTime);
        engine.moveSpeedBuffAddSpecial = Math.Max(speed - engine.moveSpeed, 0);
        DriveTo(laneEnd);
        return true;
    }

    private bool EndEntry()
    {
        unit.Valid();
        isEntered = true;
        return false;
    }

    /// <summary>Goes for a target wherever it is, and waits without one.</summary>
    protected void Hunt(Unit? target)
    {
        m_AttackTargetUnit = target;
        if (target == null) UnitIdle();
        else if (IsOutOfRange(target)) UnitMoveTo(target.position);
        else UnitAttack(target);
    }

    private bool IsOutOfRange(Unit target) =>
        KestDir2D.DistanceSqr(unit.position, target.position) > Square(Reach(target, attackDistance));
}
