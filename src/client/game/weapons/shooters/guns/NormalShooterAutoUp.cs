namespace Game;

/// <summary>Fires in one direction of the world, however the unit turns.</summary>
public class NormalShooterAutoUp : NormalShooter
{
    [Authored] public Vector3 upDirSpecified;

    protected override void OnStep()
    {
        base.OnStep();
        foreach (var point in _firePoints) point.up = upDirSpecified;
    }
}
