namespace Game;

/// <summary>Is only there to be seen.</summary>
public class MissileViewOnly : Missile
{
    protected override void OnContactBegin(Contact contact) => collided = true;
    protected override void SelfDestory() => Free();
}
