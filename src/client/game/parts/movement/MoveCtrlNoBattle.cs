namespace Game;

/// <summary>For ships on show, which turn with their side flames burning.</summary>
public sealed class MoveCtrlNoBattle : MainFrame.MoveCtrl
{
    public override void OnUpdate(MainFrame hull)
    {
        Rest(hull);
        if (HasWay(hull, out var way))
        {
            if (hull.RotateToDir(way))
            {
                Drive(hull, way);
                return;
            }
            hull.m_FlameCtrl.Stop(FlameCtrl.MAIN);
            hull.m_FlameCtrl.Start(FlameCtrl.LEFT);
            hull.m_FlameCtrl.Start(FlameCtrl.RIGHT);
        }
        else if (hull.moveToDestPos.z <= 0)
        {
            hull.m_FlameCtrl.Stop(FlameCtrl.MAIN);
            if (hull.m_FaceToDir.z > 0) TurnOnTheSpot(hull);
        }
    }

    private static void TurnOnTheSpot(MainFrame hull)
    {
        var isThere = hull.RotateToDir(hull.m_FaceToDir);
        foreach (var side in (ReadOnlySpan<int>)[FlameCtrl.LEFT, FlameCtrl.RIGHT])
            if (isThere) hull.m_FlameCtrl.Stop(side);
            else hull.m_FlameCtrl.Start(side);
    }
}
