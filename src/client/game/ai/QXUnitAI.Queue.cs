namespace Game;

/// <content>The queue of commands, of which the first one runs.</content>
public partial class QXUnitAI
{
    /// <summary>A queue as long as this takes no more commands of the kind that is running.</summary>
    private const int fullQueue = 101;

    private readonly Dictionary<int, CmdUpdate> m_CmdList = [];
    private readonly Queue<Cmd> m_CmdQueue = [];
    private readonly Cmd holdCmd = new(Hold, 0);

    /// <summary>Runs a command for one frame; false when it is finished.</summary>
    public delegate bool CmdUpdate(Cmd cmd, bool firstIn);

    /// <summary>One command in the queue.</summary>
    public sealed class Cmd(int cmdType, float duration)
    {
        public readonly int cmdType = cmdType;
        public Unit? tragetUnit;
        public Vector3 targetPos;

        /// <summary>0 or less: until the command ends by itself.</summary>
        public readonly float duration = duration;

        /// <summary>Seconds that it has run.</summary>
        public float timer;

        /// <summary>Lets time pass; false when its duration is over.</summary>
        public bool Update(float time)
        {
            timer += time;
            return duration <= 0 || timer < duration;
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
        if (!update(cmd, TakeChange()) || !cmd.Update(Time.step)) EndCmd();
    }

    private bool TakeChange()
    {
        var isFirst = m_CmdChange;
        m_CmdChange = false;
        return isFirst;
    }

    public void ClearCmd() => m_CmdQueue.Clear();
    public void PushCmd(int cmd, float duration) => Push(new Cmd(cmd, duration));
    public void PushCmd(int cmd, Vector3 targetPos, float duration) => Push(new Cmd(cmd, duration) { targetPos = targetPos });
    public void PushCmd(int cmd, Unit target) => Push(new Cmd(cmd, 0) { tragetUnit = target });

    private void Push(Cmd cmd)
    {
        if (m_CmdQueue.Count < fullQueue || PeekCmd() != cmd.cmdType) m_CmdQueue.Enqueue(cmd);
    }

    public void EndCmd()
    {
        if (m_CmdQueue.TryDequeue(out _)) m_CmdChange = true;
    }

    /// <summary>The code of the command that runs.</summary>
    public int PeekCmd() => PeekCmd2()?.cmdType ?? InvalidCmd;

    public Cmd? PeekCmd2() => m_CmdQueue.TryPeek(out var cmd) ? cmd : null;

    /// <summary>Gives a command of a subclass its handler, or replaces one.</summary>
    public void RegCmd(int cmd, CmdUpdate func) => m_CmdList[cmd] = func;
}
