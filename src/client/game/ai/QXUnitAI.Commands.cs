namespace Game;

/// <content>The queue of commands, what the built-in ones do in each frame, and the orders that the unit gets from them.</content>
public partial class QXUnitAI
{
    /// <summary>A unit that needs longer than this to drive in stops avoiding the others.</summary>
    private const float longestDriveIn = 5;

    /// <summary>Seconds in which a unit that flies into a fleet battle slows down to its usual speed.</summary>
    private const float flyInTime = 3;

    /// <summary>A queue as long as this takes no more commands of the kind that is running.</summary>
    private const int fullQueue = 101;

    private readonly Dictionary<int, CmdUpdate> m_CmdList = [];
    private readonly Queue<Cmd> m_CmdQueue = [];
    private readonly Cmd holdCmd = new(Hold, 0);

    /// <summary>Commands that have ended, to be filled anew.</summary>
    private readonly Queue<Cmd> spareCmds = [];

    /// <summary>The command whose handler is at work, which may end it and push others.</summary>
    private Cmd? runningCmd;

    /// <summary>A unit whose weapon attacks doesn't change its mind.</summary>
    protected bool isBusy => isOtherUnit || (_weapon != null && _weapon.isInAttacking);

    /// <summary>Straight ahead to the enemy's base.</summary>
    protected Vector3 laneEnd => new(unit.sceneObject.position.x, moveEndPosY);

    /// <summary>1 for who travels up the field, -1 for who travels down.</summary>
    protected int forward => moveEndPosY > 0 ? 1 : -1;

    protected override void OnStep()
    {
        _detectTimer = Math.Max(0, _detectTimer - Time.step);
        if (m_CmdQueue.TryPeek(out var cmd)) Run(cmd);
        else CmdUpdate_Hold(holdCmd, TakeChange());
    }

    private void Run(Cmd cmd)
    {
        if (!m_CmdList.TryGetValue(cmd.cmdType, out var update))
        {
            KestLog.Error($"{GetType().Name} of {unit.unitName} has no command {cmd.cmdType}");
            EndCmd();
            return;
        }
        runningCmd = cmd;
        if (!update(cmd, TakeChange()) || !cmd.Update(Time.step)) EndCmd();
        runningCmd = null;
    }

    private bool TakeChange()
    {
        var isFirst = m_CmdChange;
        m_CmdChange = false;
        return isFirst;
    }

    public void ClearCmd()
    {
        while (m_CmdQueue.TryDequeue(out var cmd)) spareCmds.Enqueue(cmd);
    }

    public void PushCmd(int cmd, float duration) => Push(cmd, duration, default, null);
    public void PushCmd(int cmd, Vector3 targetPos, float duration) => Push(cmd, duration, targetPos, null);
    public void PushCmd(int cmd, Unit target) => Push(cmd, 0, default, target);

    private void Push(int cmdType, float duration, Vector3 targetPos, Unit? target)
    {
        if (m_CmdQueue.Count >= fullQueue && PeekCmd() == cmdType) return;
        var cmd = spareCmds.TryPeek(out var spare) && spare != runningCmd ? spareCmds.Dequeue() : new Cmd(cmdType, duration);
        cmd.Renew(cmdType, duration);
        (cmd.targetPos, cmd.tragetUnit) = (targetPos, target);
        m_CmdQueue.Enqueue(cmd);
    }

    public void EndCmd()
    {
        if (!m_CmdQueue.TryDequeue(out var cmd)) return;
        spareCmds.Enqueue(cmd);
        m_CmdChange = true;
    }

    /// <summary>The code of the command that runs.</summary>
    public int PeekCmd() => PeekCmd2()?.cmdType ?? InvalidCmd;

    public Cmd? PeekCmd2() => m_CmdQueue.TryPeek(out var cmd) ? cmd : null;

    /// <summary>Gives a command of a subclass its handler, or replaces one.</summary>
    public void RegCmd(int cmd, CmdUpdate func) => m_CmdList[cmd] = func;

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

    public virtual void UnitAttack(Unit target) => Engage(target, advances: false);

    public virtual void UnitMoveTo(Vector3 destPos) => DriveTo(destPos);

    /// <summary>Waits, and turns to a direction whose z is above 0.</summary>
    public virtual void UnitIdle(Vector3 faceDir)
    {
        UnitIdle();
        if (faceDir.z > 0) unit.AimTo(faceDir);
    }

    public virtual void UnitIdle()
    {
        Halt();
        Disengage();
    }

    private void DriveTo(Vector3 destPos)
    {
        Disengage();
        unit.MoveTo(KestMath.Z(destPos, 1));
    }

    /// <summary>Stops the unit and leaves its weapons as they are.</summary>
    protected void Halt() => unit.MoveTo(default);

    protected void Advance() => AdvanceTo(moveEndPosY);
    protected void AdvanceTo(float y) => unit.MoveTo(new Vector3(unit.sceneObject.position.x, y, 1));

    /// <summary>Stops and fires at a target; without one it waits or goes on.</summary>
    protected void Engage(Unit? target, bool advances)
    {
        LockOn(target);
        unit.FireIf(target != null);
        if (target == null && advances) Advance();
        else Halt();
    }

    /// <summary>
    /// Stands, and fires wherever its weapons point or holds its fire. Returns true, so that a command can go on with it.
    /// </summary>
    protected bool StandAndFire(bool fires)
    {
        Halt();
        unit.FireIf(fires);
        return true;
    }

    /// <summary>Stands or advances, and leaves its weapons as they are. Returns true, so that a command can go on with it.</summary>
    protected bool StopOrGoOn(bool stops)
    {
        if (stops) Halt();
        else Advance();
        return true;
    }

    protected void LockOn(Unit? target)
    {
        unit.targetLocked = target;
        unit.AimTarget(target);
    }

    /// <summary>Forgets its target and stops firing.</summary>
    protected void Disengage()
    {
        LockOn(null);
        unit.Fire(FireControl.Release);
    }

    private static float Square(float value) => value * value;

    /// <summary>Runs a command for one frame; false when it is finished.</summary>
    public delegate bool CmdUpdate(Cmd cmd, bool firstIn);

    /// <summary>One command in the queue.</summary>
    public sealed class Cmd(int cmdType, float duration)
    {
        public int cmdType { get; private set; } = cmdType;

        public Unit? tragetUnit;
        public Vector3 targetPos;

        /// <summary>0 or less: until the command ends by itself.</summary>
        public float duration { get; private set; } = duration;

        /// <summary>Seconds that it has run.</summary>
        public float timer;

        /// <summary>Lets time pass; false when its duration is over.</summary>
        public bool Update(float time)
        {
            timer += time;
            return duration <= 0 || timer < duration;
        }

        internal void Renew(int newType, float newDuration)
        {
            (cmdType, duration) = (newType, newDuration);
            timer = 0;
        }
    }
}
