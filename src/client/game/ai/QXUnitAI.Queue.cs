namespace Game;

public partial class QXUnitAI
{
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
    }

    public void ClearCmd() => throw new NotImplementedException();
    public void PushCmd(int cmd, float duration) => throw new NotImplementedException();
    public void PushCmd(int cmd, Vector3 targetPos, float duration) => throw new NotImplementedException();
    public void PushCmd(int cmd, Unit target) => throw new NotImplementedException();
    public void EndCmd() => throw new NotImplementedException();

    /// <summary>The code of the command that runs.</summary>
    public int PeekCmd() => PeekCmd2()?.cmdType ?? InvalidCmd;

    public Cmd? PeekCmd2() => throw new NotImplementedException();
    public void RegCmd(int cmd, CmdUpdate func) => throw new NotImplementedException();
}
