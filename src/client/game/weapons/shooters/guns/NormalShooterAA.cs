namespace Game;

/// <summary>Fires from one fire point after the other, straight at its target.</summary>
public class NormalShooterAA : WeaponNormalAA
{
    public override int attackCount => 1;

    protected override bool FireImp()
    {
        if (nextPoint.Living() is { } point && DirectionTo(lockedTarget, point) is { } direction) ShootNext(Scatter(direction));
        return true;
    }

    /// <summary>How the shot strays from its target.</summary>
    protected virtual Vector3 Scatter(Vector3 direction) => direction;
}
