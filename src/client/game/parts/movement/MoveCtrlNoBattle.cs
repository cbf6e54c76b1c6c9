namespace Game;

/// <summary>For ships on show, which turn with their side flames burning.</summary>
public sealed class MoveCtrlNoBattle : MainFrame.MoveCtrl
{
    public override void OnUpdate(MainFrame hull)
    {
        hull.Rest();
        if (HasWay(hull, out var way))
        {
            if (Turn(hull, way))
            {
                Drive(hull, way);
                return;
            }
            hull.flameCtrl.Stop(FlameCtrl.MAIN);
            hull.flameCtrl.Start(FlameCtrl.LEFT);
            hull.flameCtrl.Start(FlameCtrl.RIGHT);
        }
        else if (hull.moveToDestPos.z <= 0)
        {
            hull.flameCtrl.Stop(FlameCtrl.MAIN);
            if (hull.m_FaceToDir.z > 0 && hull.rotateCDTimer <= 0) TurnOnTheSpot(hull);
        }
    }

    /// <summary>From the angle of its object: outside a battle nothing keeps that of the unit up to date.</summary>
    protected override bool Turn(MainFrame hull, Vector3 way) =>
        hull.rotateCDTimer <= 0 && KestDir2D.RotateToDir(way, hull.m_myUnit!.sceneObject, hull.engine.rotateSpeedBuffed);

    private void TurnOnTheSpot(MainFrame hull)
    {
        var isThere = Turn(hull, hull.m_FaceToDir);
        foreach (var side in (ReadOnlySpan<int>)[FlameCtrl.LEFT, FlameCtrl.RIGHT])
            if (isThere) hull.flameCtrl.Stop(side);
            else hull.flameCtrl.Start(side);
    }
}
