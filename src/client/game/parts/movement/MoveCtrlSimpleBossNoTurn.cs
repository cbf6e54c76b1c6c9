namespace Game;

/// <summary>Drives in any direction and never turns.</summary>
public sealed class MoveCtrlSimpleBossNoTurn : MainFrame.MoveCtrl
{
    protected override bool Turn(MainFrame hull, Vector3 way) => true;
    protected override void Aim(MainFrame hull) => HandOverTarget(hull);
}
