namespace Game;

/// <summary>Fires from one fire point after the other, whether or not the unit faces its target.</summary>
public class NormalShooterNA : WeaponNormalNA
{
    public override int attackCount => 1;

    protected override bool FireImp()
    {
        if (nextPoint.Living() is { } point) ShootNext(point.up);
        return true;
    }
}
