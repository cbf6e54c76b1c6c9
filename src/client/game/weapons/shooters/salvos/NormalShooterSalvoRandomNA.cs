namespace Game;

/// <summary>Fires a random salvo whether or not the unit faces its target.</summary>
public class NormalShooterSalvoRandomNA : NormalShooterSalvoRandom
{
    protected override void _Update_Simple() => LockUnaimed();
}
