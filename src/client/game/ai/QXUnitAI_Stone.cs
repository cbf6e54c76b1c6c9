namespace Game;

/// <summary>Stays where it is put.</summary>
public sealed class QXUnitAI_Stone : QXUnitAI
{
    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn) => true;
}
