namespace Game;

/// <summary>Fires from one fire point after the other, each along its own direction.</summary>
public class NormalShooter : WeaponNormal
{
    public override int attackCount => 1;

    protected override bool FireImp()
    {
        if (nextPoint.Living() is { } point) ShootNext(point.up);
        return true;
    }
}
