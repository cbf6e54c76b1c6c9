namespace Game;

/// <summary>Base of weapons that fire at a rate wherever they point.</summary>
public abstract class WeaponNormalNA : WeaponNormal
{
    protected override void _Update_Simple() => LockUnaimed();
}
