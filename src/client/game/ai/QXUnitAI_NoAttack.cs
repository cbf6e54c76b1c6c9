namespace Game;

/// <summary>Stops for what it meets, and neither aims nor fires.</summary>
public sealed class QXUnitAI_NoAttack : QXUnitAI
{
    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn) => StopOrGoOn(SearchLane() != null);
}
