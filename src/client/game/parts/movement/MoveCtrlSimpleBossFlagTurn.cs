namespace Game;

/// <summary>Drives in any direction, and turns only while it is told to.</summary>
public sealed class MoveCtrlSimpleBossFlagTurn : MainFrame.MoveCtrl
{
    public bool turnFlag;

    public override void OnTurnEnable(MainFrame hull, bool yes) => turnFlag = yes;
    protected override bool Turn(MainFrame hull, Vector3 way) => !turnFlag || hull.RotateToDir(way);

    protected override void Aim(MainFrame hull)
    {
        if (HandOverTarget(hull) && turnFlag) hull.RotateToTarget();
    }
}
