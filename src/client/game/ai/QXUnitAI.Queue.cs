namespace Game;

/// <content>The queue of commands, of which the first one runs.</content>
public partial class QXUnitAI
{
    /// <summary>A queue as long as this takes no more commands of the kind that is running.</summary>
    private const int fullQueue = 101;

    private readonly Dictionary<int, CmdUpdate> m_CmdList = [];
    private readonly Queue<Cmd> m_CmdQueue = [];
    private readonly Cmd holdCmd = new(Hold, 0);

    /// <summary>Commands that have ended, to be filled anew.</summary>
    private readonly Queue<Cmd> spareCmds = [];

    /// <summary>The command whose handler is at work, which may end it and push others.</summary>
    private Cmd? runningCmd;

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
}
