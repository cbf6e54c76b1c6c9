namespace Game;

public partial class QXUnitAI
{
    protected virtual bool CmdUpdate_Hold(Cmd cmd, bool firstIn) => throw new NotImplementedException();
    protected virtual bool CmdUpdate_FreeAttack(Cmd cmd, bool firstIn) => throw new NotImplementedException();
    protected virtual bool CmdUpdate_Stop(Cmd cmd, bool firstIn) => throw new NotImplementedException();
    protected virtual bool CmdUpdate_QXMove(Cmd cmd, bool firstIn) => throw new NotImplementedException();
    protected virtual bool CmdUpdate_QXEnter(Cmd cmd, bool firstIn) => throw new NotImplementedException();
    protected virtual bool CmdUpdate_Enter(Cmd cmd, bool firstIn) => throw new NotImplementedException();
    protected virtual bool CmdUpdate_Move(Cmd cmd, bool firstIn) => throw new NotImplementedException();
    protected virtual bool CmdUpdate_MoveForward(Cmd cmd, bool firstIn) => throw new NotImplementedException();
    protected virtual bool CmdUpdate_QXCruiseEnter(Cmd cmd, bool firstIn) => throw new NotImplementedException();

    public virtual void UnitAttack(Unit target) => throw new NotImplementedException();
    public virtual void UnitMoveTo(Vector3 destPos) => throw new NotImplementedException();
    public virtual void UnitIdle(Vector3 faceDir) => throw new NotImplementedException();
    public virtual void UnitIdle() => throw new NotImplementedException();
}
