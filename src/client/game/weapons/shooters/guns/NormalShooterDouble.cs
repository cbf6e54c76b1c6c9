namespace Game;

/// <summary>Fires from two fire points at once: the next one and the one across.</summary>
public class NormalShooterDouble : NormalShooter
{
    public override int attackCount => 2;

    protected override bool FireImp()
    {
        if (nextPoint.Living() is { } point) ShootNext(point.up, withAcross: true);
        else PlayFireSound();
        return true;
    }
}
