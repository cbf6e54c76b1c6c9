/*
 * Turns contacts into attacks without ending the bullet here, so one flight can strike several
 * units.
 */
namespace Game;

/// <summary>Flies through its targets and hits each of them once.</summary>
public class BulletPenetrate : Bullet
{
    private readonly AttackUtils.AttackRangeFilter m_Filter = new();

    public override void OnInit(Vector3 position, Vector3 direction, Unit fromUnit, int playerId, AttackInfo attackInfo)
    {
        base.OnInit(position, direction, fromUnit, playerId, attackInfo);
        // The bullet is used again, and targets remembered from its last flight would be passed
        // over in this one.
        m_Filter.Clear();
    }

    protected override void OnContactBegin(Contact contact)
    {
        if (!isFree && targetPick.From(contact) && m_Filter.Test(targetPick))
            attackInfo.AttackOn(targetPick, sceneObject.position, myUnit, hitEffect, faction, null);
    }
}
