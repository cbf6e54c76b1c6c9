namespace Game;

/// <summary>Does nothing by its touch, but bursts into an area attack.</summary>
public class MissileAOE : Missile
{
    protected override void OnContactBegin(Contact contact) => collided = true;

    protected override void SelfDestory()
    {
        Burst();
        Free();
    }

    protected void Burst()
    {
        EffectManager.CreateHitEffect(hitEffect, faction, model.color, sceneObject.position, null);
        BulletManager.CreateAOE(attackInfo.aoeEffect, sceneObject.position, attackInfo, myUnit!, faction, playerId);
    }
}
