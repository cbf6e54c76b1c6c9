namespace Game;

/// <summary>Stands where it is and turns to its target.</summary>
public sealed class MoveCtrlFixed : MainFrame.MoveCtrl
{
    public override void OnUpdate(MainFrame hull)
    {
        hull.Rest();
        Aim(hull);
    }

    public override void OnUpdateStop(MainFrame hull)
    {
        hull.Rest();
        HandOverTarget(hull);
    }
}
