namespace Game;

/// <summary>Stands where it is and turns to its target.</summary>
public sealed class MoveCtrlFixed : MainFrame.MoveCtrl
{
    public override void OnUpdate(MainFrame hull)
    {
        Rest(hull);
        Aim(hull);
    }
}
