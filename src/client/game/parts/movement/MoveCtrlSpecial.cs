namespace Game;

/// <summary>Is moved by others; its flame burns when ordinary ones are shut down.</summary>
public sealed class MoveCtrlSpecial : MainFrame.MoveCtrl
{
    public override void OnUpdate(MainFrame hull)
    {
        if (hull.moveToDestPos.z < 0) hull.flameCtrl.Start(FlameCtrl.MAIN);
        else hull.flameCtrl.Stop(FlameCtrl.MAIN);
        HandOverTarget(hull);
    }

    public override void OnUpdateStop(MainFrame hull)
    {
        hull.flameCtrl.Stop(FlameCtrl.MAIN);
        HandOverTarget(hull);
    }
}
